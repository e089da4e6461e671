const pathOf = (url: string): string | undefined => url.split(/:\/\/(.*)/s)[1]?.split('?')[0];

/** Returns the page to which a link from outside the app leads; null if it leads nowhere. */
export function readDeepLink(url: string): { commands: string[] } | null {
  const path = pathOf(url);
  return path === undefined ? null : { commands: path.split('/').filter(Boolean) };
}

/** Whether the link is the return from an outside payment page. */
export const isPaymentReturn = (url: string): boolean =>
  ['external-payments-success', 'external-payments-error'].includes(pathOf(url) ?? '');
