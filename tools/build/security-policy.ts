/** Host from which the card provider's script has to be loaded. */
const CARD_PROVIDER = 'https://js.stripe.com';

/**
 * Content security policy, which keeps injected scripts from running. A header of the web server, not part of the page: the
 * phones use the same page, and older web views insert Capacitor's bridge as an inline script.
 */
export function securityPolicy(settings: { cardScript: string }): string {
  const cards = settings.cardScript ? new URL(settings.cardScript).origin : CARD_PROVIDER;
  // Only on a developer's machine: a release with such addresses is refused.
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
