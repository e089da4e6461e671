import { decipher, encipher, fromBase64 } from '../../libs/core/foundation/encryption/envelope.ts';
import type { Settings } from './settings-of.ts';

type Encryption = Settings['encryption'];

/** Whether the passphrase is encrypted already: it is then a JSON object in base64, which always begins with "eyJ". */
const isEnciphered = ({ passphrase }: Encryption): boolean => passphrase.startsWith('eyJ');

/** Encrypts password and passphrase for the app. The settings file may contain them in plain text or encrypted. */
export function seal(given: Encryption): Encryption {
  if (isEnciphered(given)) return given;
  const password = Buffer.from(given.password);
  return { password: password.toString('base64'), passphrase: encipher(given.passphrase, password) };
}

/**
 * Finds faults in the passphrase. With a wrong one, tickets would lack their stamp of the day, or show another one than the
 * inspector's device.
 */
export function findStampFault(given: Encryption): string[] {
  try {
    const phrase = isEnciphered(given) ? decipher(given.passphrase, fromBase64(given.password)) : given.passphrase;
    return phrase ? [] : ['encryption.passphrase is empty'];
  } catch {
    return ["encryption.passphrase can't be opened with encryption.password"];
  }
}
