import { inject, Service } from '@angular/core';
import type { Credentials, NativeBiometricPlugin } from '@capgo/capacitor-native-biometric';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

/** Keeps the last sign-in in the phone's own safe, behind a fingerprint or a face. */
@Service()
export class BiometricService {
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);

  /**
   * Deletes the former entry first. Android asks for a finger here too, and who refuses it must be left without an entry rather
   * than with that of the last passenger.
   */
  async setCredentials(username: string, password: string): Promise<void> {
    if (!this.device.isNative) return;
    const texts = this.getTexts('account.auth.biometric.keep');
    try {
      const { AccessControl, NativeBiometric: store } = await import('@capgo/capacitor-native-biometric');
      const server = this.getServer();
      await store.deleteCredentials({ server });
      await store.setCredentials({ username, password, server, accessControl: AccessControl.BIOMETRY_CURRENT_SET, ...texts });
    } catch {
      // They refused, or the phone has no safe: the password still signs in.
    }
  }

  /** Once that account is gone. */
  async forget(): Promise<void> {
    if (!this.device.isNative) return;
    await this.ask((store) => store.deleteCredentials({ server: this.getServer() })).catch((error: unknown) =>
      console.error(error),
    );
  }

  async hasCredentials(): Promise<boolean> {
    return this.ask((store) => store.isCredentialsSaved({ server: this.getServer() })).then(
      ({ isSaved }) => isSaved,
      () => false,
    );
  }

  /** The stored sign-in: the phone gives it only to its owner's finger or face. */
  async checkCredential(): Promise<Credentials | null> {
    if (!(await this.isAvailable())) return null;
    if (!(await this.hasCredentials())) {
      this.toaster.enabled({ content: 'account.auth.biometric.errorFirstLogin' });
      return null;
    }
    const description = this.i18n.instant('account.auth.biometric.description');
    const texts = { ...this.getTexts('account.auth.biometric.title'), description, reason: description };
    try {
      return await this.ask((store) => store.getSecureCredentials({ server: this.getServer(), ...texts }));
    } catch {
      this.toaster.enabled({ content: 'account.auth.biometric.error' });
      return null;
    }
  }

  /** In a browser the store pretends to be there. */
  private async isAvailable(): Promise<boolean> {
    if (!this.device.isNative) return false;
    return this.ask((store) => store.isAvailable()).then(
      ({ isAvailable }) => isAvailable,
      () => false,
    );
  }

  private getTexts(title: string): { title: string; negativeButtonText: string } {
    return { title: this.i18n.instant(title), negativeButtonText: this.i18n.instant('other.cancel') };
  }

  private async ask<T>(request: (store: NativeBiometricPlugin) => Promise<T>): Promise<T> {
    const { NativeBiometric } = await import('@capgo/capacitor-native-biometric');
    return request(NativeBiometric);
  }

  private getServer(): string {
    const { networkID, production } = this.env.getEnv();
    return `app-quenvo-${networkID}-${production ? 'prod' : 'dev'}`;
  }
}
