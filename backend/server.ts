/*
 * Runs a local HTTP backend whose answers can be delayed, replaced or broken off on demand. Each
 * incoming message becomes a web `Request`, goes through `answer`, and its `Response` is written
 * back to the Node socket. Control paths are handled first; the rest go through the shared
 * `Backend`, whose `control` decides how an answer is disturbed. Run directly, the module starts a
 * server itself.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { Backend } from './backend.ts';
import { corsHeaders } from './cors.ts';
import { answerGraphql } from './gateway.ts';
import { follow } from './route.ts';
import { controlRoutes, routes } from './routes.ts';

export interface Running {
  url: string;
  close: () => Promise<void>;
}

/** Starts a backend that listens on the loopback interface only. Port 0 takes any free port. */
export async function startBackend(port = 0): Promise<Running> {
  const backend = new Backend();
  const server = createServer((incoming, outgoing) => {
    // The catch sits before the writing step, so a failed read or handler still ends in a written
    // 500. A null answer passes through as null.
    void readRequest(incoming)
      .then((request) => answer(request, backend))
      .catch((error: unknown) => {
        console.error(error);
        return new Response('The backend failed', { status: 500 });
      })
      .then(async (response) => {
        if (!response) return incoming.socket.destroy();
        outgoing.writeHead(response.status, Object.fromEntries(response.headers));
        return outgoing.end(Buffer.from(await response.arrayBuffer()));
      });
  });
  await new Promise<void>((ready, failed) => server.once('error', failed).listen(port, '127.0.0.1', ready));
  // With port 0 the real number is known only after listening, so it is read back from the server.
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed());
        // Open connections, idle or busy, would hold back the callback of `close`, so they are
        // ended here.
        server.closeAllConnections();
      }),
  };
}

async function readRequest(incoming: IncomingMessage): Promise<Request> {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk as Buffer);
  // `Request` refuses a GET or HEAD with a body, so an empty one is passed as null.
  return new Request(`http://${incoming.headers.host}${incoming.url}`, {
    method: incoming.method,
    headers: Object.entries(incoming.headers).map(([name, value]) => [name, String(value)] as [string, string]),
    body: chunks.length ? Buffer.concat(chunks) : null,
  });
}

/**
 * Answers a request. Null breaks the connection without an answer: while `down` is set, and for a request that a test has marked
 * by `isLost`.
 */
async function answer(request: Request, backend: Backend): Promise<Response | null> {
  const { pathname } = new URL(request.url);
  const cors = corsHeaders(request);
  if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: cors });
  if (pathname.startsWith('/control/')) return withHeaders(await follow(controlRoutes, request, backend), cors);

  const { name, kind } = await backend.control.write(request);
  // Control paths were answered above, so they still respond while `down` is set.
  if (backend.control.down && /^\/(graphql$|auth\/)/.test(pathname)) return null;

  const next = backend.control.take(name);
  const forced = next?.error !== undefined || next?.status !== undefined;
  const begin = () => backend.control.begin(next?.workMs ?? 0);
  const work = async () => {
    if (kind === 'graphql') return answerGraphql(request, backend, begin);
    await begin();
    return follow(routes, request, backend);
  };
  // The work runs on unawaited, so its effects remain although its result is dropped and its
  // errors are just logged.
  if (next?.isCut) void work().catch((error: unknown) => console.error(error));
  if (next?.isCut && !forced) {
    // The connection breaks inside the answer: if it broke before, the browser would repeat the request by itself.
    return new Response(null, { headers: { ...cors, 'content-length': '1', connection: 'close' } });
  }
  // A forced answer replaces the work, which then runs only if `isCut` started it. Without a
  // status, a forced error goes out as 200.
  const response = forced
    ? Response.json(kind === 'graphql' ? { errors: [{ message: next.error }] } : { error: next.error }, { status: next.status })
    : await work();
  // Both delays add up, 200 and 300 giving 500 ms, and follow the work, so its effects precede the
  // answer.
  const delayMs = (next?.delayMs ?? 0) + backend.control.delayMs;
  if (delayMs) await pause(delayMs);
  await backend.control.untilLetGo(name);
  if (next?.isLost) return null;
  return withHeaders(response, cors);
}

function withHeaders(response: Response, headers: Record<string, string>): Response {
  const all = new Headers(response.headers);
  for (const [name, value] of Object.entries(headers)) all.set(name, value);
  return new Response(response.body, { status: response.status, headers: all });
}

if (import.meta.main) {
  const port = Number(process.env['PORT'] ?? 4300);
  startBackend(port).then(
    ({ url }) => console.log(`Backend: ${url}`),
    (error: NodeJS.ErrnoException) => {
      console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: set PORT to another one.` : error.message);
      process.exitCode = 1;
    },
  );
}
