const pathOf = (url: string): string | undefined => url.split(/:\/\/(.*)/s)[1]?.split('?')[0];

/** Where a link that opens the app leads; null when it leads nowhere. */
export function readDeepLink(url: string): { commands: string[] } | null {
  const path = pathOf(url);
  return path === undefined ? null : { commands: path.split('/').filter(Boolean) };
}

/** An outside payment page sends the passenger back. */
export const isPaymentReturn = (url: string): boolean =>
  ['external-payments-success', 'external-payments-error'].includes(pathOf(url) ?? '');
