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

  async setCredentials(username: string, password: string): Promise<void> {
    if (!this.device.isNative) return;
    const entry = { username, password, server: this.getServer() };
    // A phone without a safe still signs in with the password.
    await this.ask((store) => store.setCredentials(entry)).catch(() => console.error('The credentials could not be kept'));
  }

  /** Once that account is gone. The safe may hold another passenger's sign-in, which stays. */
  async forget(username: string): Promise<void> {
    if (!this.device.isNative) return;
    const entry = await this.read().catch(() => null);
    if (entry?.username.toLowerCase() !== username.toLowerCase()) return;
    await this.ask((store) => store.deleteCredentials({ server: this.getServer() })).catch((error: unknown) =>
      console.error(error),
    );
  }

  async hasCredentials(): Promise<boolean> {
    return this.read().then(
      () => true,
      () => false,
    );
  }

  /** The stored sign-in, once the phone has recognised its owner. */
  async checkCredential(): Promise<Credentials | null> {
    if (!(await this.isAvailable())) return null;
    if (!(await this.hasCredentials())) {
      this.toaster.enabled({ content: 'account.auth.biometric.errorFirstLogin' });
      return null;
    }
    try {
      const credentials = await this.read();
      const title = this.i18n.instant('account.auth.biometric.title');
      const description = this.i18n.instant('account.auth.biometric.description');
      await this.ask((store) => store.verifyIdentity({ title, description }));
      return credentials;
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

  private read(): Promise<Credentials> {
    return this.ask((store) => store.getCredentials({ server: this.getServer() }));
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
