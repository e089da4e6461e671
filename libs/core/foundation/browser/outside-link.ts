const REFUSED = /^(javascript|data|vbscript|file|blob):/i;

/** Whether an address leads out of the app. False for those that would run a script or read a file in the app itself. */
export function isOpenable(address: string): boolean {
  // Browsers skip control characters and leading blanks when they read the scheme.
  const plain = address.replace(/[\u0000-\u0020]/g, '');
  return plain !== '' && !REFUSED.test(plain);
}

/** Whether nobody on the way can read what is sent to the address. A server on the same machine needs no encryption. */
export function isEncrypted(address: string): boolean {
  try {
    const { protocol, hostname } = new URL(address); // iOS 16 lacks URL.canParse
    return protocol === 'https:' || (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname));
  } catch {
    return false;
  }
}
