import type { Backend } from './backend.ts';

export interface Visit {
  request: Request;
  url: URL;
  /** Values of the path's placeholders. */
  params: Record<string, string>;
  backend: Backend;
}

export interface Route {
  method: string;
  path: URLPattern;
  answer: (visit: Visit) => Response | Promise<Response>;
}

/** Makes a route. `path` is a URL pattern, such as "/profiles/:user/profile". */
export const route = (method: string, path: string, answer: Route['answer']): Route => ({
  method,
  path: new URLPattern({ pathname: path }),
  answer,
});

export async function follow(routes: Route[], request: Request, backend: Backend): Promise<Response> {
  const url = new URL(request.url);
  for (const { method, path, answer } of routes) {
    const match = method === request.method && path.exec({ pathname: url.pathname });
    if (!match) continue;
    const params = Object.fromEntries(
      Object.entries(match.pathname.groups).map(([name, value]) => [name, decodeURIComponent(value ?? '')]),
    );
    return answer({ request, url, params, backend });
  }
  return notFound();
}

export const notFound = () => new Response('Not found', { status: 404 });

export const picture = (svg: string) => new Response(svg, { headers: { 'content-type': 'image/svg+xml' } });

export const page = (title: string, body: string, status = 200) =>
  new Response(
    `<!doctype html><html lang="fr"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.4 system-ui;max-width:24rem;margin:3rem auto;padding:0 16px;color:#14203a;background:#fff5e6}
input,button{font:inherit;width:100%;box-sizing:border-box;margin:4px 0 12px;padding:12px;border-radius:14px;border:1px solid #8c7a5e}
button{background:#194894;color:#fff;border:0;border-radius:25px}</style><h1>${title}</h1>${body}</html>`,
    { status, headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

/** Escapes a text for HTML and SVG. */
export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
