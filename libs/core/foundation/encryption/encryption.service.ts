import { inject, Service } from '@angular/core';
import { cbc } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { SETTINGS } from '@core/foundation/environment/settings.token';

const METHOD = 'AES-256-CBC';
const KEY_BYTES = Number(/\d+/.exec(METHOD)?.[0]) / 8;
const ITERATIONS = 999;

interface Envelope {
  ciphertext: string;
  iv: string;
  salt: string;
  iterations: number;
}

/** Turns a value into a text that tells how to open it, and back, with the edition's password. */
@Service()
export class EncryptionService {
  private readonly password = fromBase64(inject(SETTINGS).encryption.password);

  /** Waits for an edition to come. */
  encrypt(value: unknown): string {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    const [iv, salt] = [randomBytes(16), randomBytes(64)];
    const ciphertext = toBase64(cbc(this.deriveKey(salt, ITERATIONS), iv).encrypt(utf8ToBytes(text)));
    const envelope: Envelope = { ciphertext, iv: bytesToHex(iv), salt: bytesToHex(salt), iterations: ITERATIONS };
    return toBase64(utf8ToBytes(JSON.stringify(envelope)));
  }

  decrypt(text: string): string {
    const { ciphertext, iv, salt, iterations } = JSON.parse(toText(fromBase64(text))) as Envelope;
    const key = this.deriveKey(hexToBytes(salt), iterations > 0 ? Number(iterations) : ITERATIONS);
    return toText(cbc(key, hexToBytes(iv)).decrypt(fromBase64(ciphertext)));
  }

  private deriveKey(salt: Uint8Array, c: number): Uint8Array {
    return pbkdf2(sha512, this.password, salt, { c, dkLen: KEY_BYTES });
  }
}

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const toText = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);
