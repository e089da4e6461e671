/*
 * Turns a text into an envelope and back. Both directions derive the key from the password and the
 * envelope's salt, so a change to the hash or the key length makes existing envelopes unreadable.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const METHOD = 'AES-256-CBC';
/**
 * 256 bits / 8 = 32 bytes.
 */
const KEY_BYTES = Number(/\d+/.exec(METHOD)?.[0]) / 8;
const ITERATIONS = 999;

/**
 * `ciphertext` is in base64, `iv` and `salt` are in hexadecimal.
 */
interface Envelope {
  ciphertext: string;
  iv: string;
  salt: string;
  iterations: number;
}

/**
 * Encrypts a text. The result contains all that is needed to decrypt it (`Envelope`), except the password. Used by the build,
 * too.
 */
export function encipher(text: string, password: Uint8Array): string {
  // New for each call, so equal texts give different envelopes.
  const [iv, salt] = [randomBytes(16), randomBytes(64)];
  const ciphertext = toBase64(cbc(deriveKey(password, salt, ITERATIONS), iv).encrypt(utf8ToBytes(text)));
  const envelope: Envelope = { ciphertext, iv: bytesToHex(iv), salt: bytesToHex(salt), iterations: ITERATIONS };
  return toBase64(utf8ToBytes(JSON.stringify(envelope)));
}

export function decipher(text: string, password: Uint8Array): string {
  const { ciphertext, iv, salt, iterations } = JSON.parse(toText(fromBase64(text))) as Envelope;
  // A missing or zero count falls back to `ITERATIONS`; envelopes that rely on this need its value
  // to stay.
  const key = deriveKey(password, hexToBytes(salt), iterations > 0 ? Number(iterations) : ITERATIONS);
  return toText(cbc(key, hexToBytes(iv)).decrypt(fromBase64(ciphertext)));
}

const deriveKey = (password: Uint8Array, salt: Uint8Array, c: number): Uint8Array =>
  pbkdf2(sha512, password, salt, { c, dkLen: KEY_BYTES });

export const fromBase64 = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
/**
 * `fatal` makes invalid UTF-8 throw instead of yielding replacement characters.
 */
const toText = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);
