import { inject, Service } from '@angular/core';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { decipher, encipher, fromBase64 } from './envelope';

/** Encrypts and decrypts texts with the edition's password. */
@Service()
export class EncryptionService {
  private readonly password = fromBase64(inject(SETTINGS).encryption.password);

  /** Kept for future editions; none uses it. */
  encrypt(value: unknown): string {
    return encipher(typeof value === 'object' ? JSON.stringify(value) : String(value), this.password);
  }

  decrypt(text: string): string {
    return decipher(text, this.password);
  }
}
