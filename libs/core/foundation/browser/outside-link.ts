const REFUSED = /^(javascript|data|vbscript|file|blob):/i;

/** Refuses addresses that would run or read something here instead of opening a page. */
export function isOpenable(address: string): boolean {
  // Browsers skip control characters and leading blanks when they read the scheme.
  const plain = address.replace(/[\u0000-\u0020]/g, '');
  return plain !== '' && !REFUSED.test(plain);
}

/** Whether nobody on the way can read what is sent there. A developer's own machine has no way. */
export function isEncrypted(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address); // iOS 16 lacks URL.canParse
    return protocol === 'https:' || (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname));
  } catch {
    return false;
  }
}
