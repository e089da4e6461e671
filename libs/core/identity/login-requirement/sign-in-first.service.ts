import { inject, Service } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';

/** Asks a visitor to sign in before an action that needs an account. */
@Service()
export class SignInFirstService {
  private readonly owner = inject(TokenStoreService).owner;
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /**
   * Returns whether a passenger is signed in. Their record may still be loading. False after a registration, since the e-mail
   * address has to be confirmed first.
   */
  async ask(): Promise<boolean> {
    if (this.owner()) {
      void this.restore();
      return true;
    }
    // Nobody can sign in without a connection.
    if (!this.internet.checkNetworkState()) {
      this.toaster.enabled({ content: 'other.needConnection' });
      return false;
    }
    await this.auth.openCredentials();
    return !!this.owner();
  }

  /** Loads the passenger's record if it is missing. Tries a second time after a failure. */
  async restore(): Promise<void> {
    if (!this.owner()) return;
    await this.users
      .getReady()
      .catch(() => (this.owner() ? this.users.getReady() : null)) // null: signed out meanwhile
      .catch((error: unknown) => console.error(error));
  }
}
