import { inject, Service } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';

/** Asks a visitor to sign in before something that only a passenger may do. */
@Service()
export class SignInFirstService {
  private readonly owner = inject(TokenStoreService).owner;
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /**
   * True once a passenger is signed in, though their record may still be on its way. False for a new account, whose address has
   * to be confirmed first.
   */
  async ask(): Promise<boolean> {
    if (this.owner()) {
      void this.restore();
      return true;
    }
    // Nobody can sign in now.
    if (!this.internet.checkNetworkState()) {
      this.toaster.enabled({ content: 'other.needConnection' });
      return false;
    }
    await this.auth.openCredentials();
    return !!this.owner();
  }

  /** Asks again for a record that could not be had at the start, or gets lost just now. */
  async restore(): Promise<void> {
    if (!this.owner()) return;
    await this.users
      .getReady()
      .catch(() => (this.owner() ? this.users.getReady() : null)) // signed out meanwhile
      .catch((error: unknown) => console.error(error));
  }
}
