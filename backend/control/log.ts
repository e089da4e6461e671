/**
 * Turns a request into a plain record for the log. GraphQL requests are named after their
 * operation, others after their path, with the search parameters as variables.
 */
export interface LogEntry {
  at: string;
  kind: 'graphql' | 'http';
  /** Name of the operation, or the path of any other request. */
  name: string;
  method: string;
  path: string;
  headers: Record<string, string>;
  variables: Record<string, unknown>;
  body: unknown;
}

interface Operation {
  operationName?: string;
  query?: string;
  variables?: Record<string, unknown>;
}

export async function describe(request: Request): Promise<LogEntry> {
  const { pathname: path, searchParams } = new URL(request.url);
  // A body can be read only once. Reading a clone leaves the original to the handler, but this
  // must happen before anything else reads it.
  const body = await readBody(request.clone());
  const common = {
    at: new Date().toISOString(),
    method: request.method,
    path,
    headers: Object.fromEntries(request.headers),
    body,
  };
  if (path !== '/graphql') return { ...common, kind: 'http', name: path, variables: Object.fromEntries(searchParams) };
  const { operationName, query = '', variables } = (body ?? {}) as Operation;
  // Without `operationName`, the name comes from the query text: `query getMe { id }` gives
  // `getMe`, an anonymous `{ id }` an empty name.
  const name = operationName ?? /(?:query|mutation)\s+(\w+)/.exec(query)?.[1] ?? '';
  return { ...common, kind: 'graphql', name, variables: variables ?? {} };
}

async function readBody(request: Request): Promise<unknown> {
  const type = request.headers.get('content-type') ?? '';
  if (/form/.test(type)) {
    const fields = [...(await request.formData())];
    // Of fields with the same name, the last one stays. Files are reduced to name, type and size.
    return Object.fromEntries(fields.map(([name, value]) => [name, typeof value === 'string' ? value : fileOf(value)]));
  }
  const text = await request.text();
  try {
    return /json/.test(type) ? JSON.parse(text) : text || null;
  } catch {
    return text; // invalid JSON is logged as it came
  }
}

const fileOf = ({ name, type, size }: File) => ({ name, type, size });
