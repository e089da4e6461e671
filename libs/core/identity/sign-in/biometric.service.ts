import { inject, Service } from '@angular/core';
import type { Credentials, NativeBiometricPlugin } from '@capgo/capacitor-native-biometric';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

/** Stores the last sign-in on the phone, protected by fingerprint or face. */
@Service()
export class BiometricService {
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);

  /**
   * Stores a sign-in, after deleting the former one. Android asks for a fingerprint here too: if the passenger refuses, the
   * sign-in of the passenger before them must not stay.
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
      // The passenger refused, or the phone has no secure storage. They can still sign in with the password.
    }
  }

  /** Deletes the stored sign-in. Called after its account was deleted. */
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

  /** Returns the stored sign-in, after the phone has checked fingerprint or face. Null if that fails. */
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

  /** Whether the phone can check fingerprint or face. In a browser, the plugin would say yes. */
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
