const LOOPBACK = /^(localhost|.+\.localhost|127(\.\d+){3}|\[::1\])$/;

export const isOfThisMachine = (address: string) => URL.canParse(address) && LOOPBACK.test(new URL(address).hostname);

/** Headers that the app sends, and that the README asks real servers to accept. Browsers don't send a request with another one. */
const HEADERS = [
  'Authorization',
  'Authorization-mob',
  'Content-Type',
  'apollographql-client-name',
  'apollographql-client-version',
].join();

/** Allows requests from every local address, a phone's web view included, and from no other. */
export function corsHeaders(request: Request): Record<string, string> {
  const origin = request.headers.get('origin');
  if (!origin || !isOfThisMachine(origin)) return {};
  return {
    'access-control-allow-origin': origin,
    'access-control-allow-methods': 'GET, POST',
    'access-control-allow-headers': HEADERS,
    'access-control-max-age': '600',
    vary: 'Origin',
  };
}
