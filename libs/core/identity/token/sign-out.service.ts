import { inject, Service } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from './auth.service';

/** Signs out when the passenger asks for it. */
@Service()
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /** False if the server can't be reached. A toast says so, and the passenger stays signed in. */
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
