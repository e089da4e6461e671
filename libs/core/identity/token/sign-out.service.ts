import { inject, Service } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from './auth.service';

/** A sign-out that the passenger asks for. */
@Service()
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /** False when the server can't be asked: the passenger is told, and stays signed in. */
  async signOut(): Promise<boolean> {
    try {
      await this.auth.logout();
      return true;
    } catch (error) {
      console.error(error);
      const isOffline = !this.internet.checkNetworkState();
      this.toaster.enabled({ content: isOffline ? 'other.needConnection' : 'errors.errorGraphQL' });
      return false;
    }
  }
}
