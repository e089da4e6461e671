import { decipher, encipher, fromBase64 } from '../../libs/core/foundation/encryption/envelope.ts';
import type { Settings } from './settings-of.ts';

type Encryption = Settings['encryption'];

/** "eyJ" begins whatever is an object, in base64. */
const isEnciphered = ({ passphrase }: Encryption): boolean => passphrase.startsWith('eyJ');

/** As the app wants it: the form takes both in plain words, or as they were enciphered before. */
export function seal(given: Encryption): Encryption {
  if (isEnciphered(given)) return given;
  const password = Buffer.from(given.password);
  return { password: password.toString('base64'), passphrase: encipher(given.passphrase, password) };
}

/** Every ticket would go without its stamp, or show another one than the inspector's device. */
export function findStampFault(given: Encryption): string[] {
  try {
    const phrase = isEnciphered(given) ? decipher(given.passphrase, fromBase64(given.password)) : given.passphrase;
    return phrase ? [] : ['encryption.passphrase is empty'];
  } catch {
    return ["encryption.passphrase can't be opened with encryption.password"];
  }
}
