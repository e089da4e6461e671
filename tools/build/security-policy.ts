/** A card provider's script may only come from its own host. */
const CARD_PROVIDER = 'https://js.stripe.com';

/**
 * What the browser may load, as a header of the web server: a script that got in one day finds no way to run. It stands not in
 * the page, which phones share: their older web views get the bridge to the plugins as a script within the page.
 */
export function securityPolicy(settings: { cardScript: string }): string {
  const cards = settings.cardScript ? new URL(settings.cardScript).origin : CARD_PROVIDER;
  // Only on a developer's machine; a release is given none.
  const unencrypted = [...new Set(JSON.stringify(settings).match(/http:\/\/[^/"?{]+/g))];
  const outside = ['https:', ...unencrypted].join(' ');
  return [
    "default-src 'self'",
    `script-src 'self' ${cards}`,
    "style-src 'self' 'unsafe-inline'",
    `img-src 'self' data: blob: ${outside}`,
    "font-src 'self' data:",
    `connect-src 'self' data: blob: ${outside}`,
    `frame-src 'self' blob: ${outside}`,
    "worker-src 'self' blob:",
    "object-src 'none'",
    "base-uri 'self'",
    "form-action 'self'",
    "frame-ancestors 'self'",
  ].join('; ');
}
