const LOOPBACK = /^(localhost|.+\.localhost|127(\.\d+){3}|\[::1\])$/;

export const isOfThisMachine = (address: string) => URL.canParse(address) && LOOPBACK.test(new URL(address).hostname);

/** Allows requests from every local address, a phone's web view included, and from no other. */
export function corsHeaders(request: Request): Record<string, string> {
  const origin = request.headers.get('origin');
  if (!origin || !isOfThisMachine(origin)) return {};
  return {
    'access-control-allow-origin': origin,
    'access-control-allow-methods': 'GET, POST',
    'access-control-allow-headers': request.headers.get('access-control-request-headers') ?? '',
    'access-control-max-age': '600',
    vary: 'Origin',
  };
}
