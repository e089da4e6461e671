/** Where a link that opens the app leads; null when it leads nowhere. */
export function readDeepLink(url: string): { commands: string[]; state?: { service: { id: string } } } | null {
  const [, target] = url.split(/:\/\/(.*)/s);
  if (target === undefined) return null;
  const path = target.split('?')[0];
  const page = PAYMENT_RETURNS[path];
  if (!page) return { commands: path.split('/').filter(Boolean) };
  const serviceId = /[?&]serviceId=([^&]*)/.exec(url)?.[1];
  return serviceId ? { commands: [page], state: { service: { id: serviceId } } } : null;
}

/** The paths with which outside payment pages send the passenger back. */
const PAYMENT_RETURNS: Partial<Record<string, string>> = {
  'external-payments-success': 'success',
  'external-payments-error': 'failed',
};
