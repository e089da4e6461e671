import { inject, Service } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';

/** A record that takes longer leaves the passenger the sign-in window. */
const WAIT_MS = 15_000;

/** For whatever only a signed-in passenger may do. */
@Service()
export class SignInFirstService {
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);

  /** True once a record is there. A new account closes the window with success too, but has its address to confirm first. */
  async ask(): Promise<boolean> {
    if (await inTime(this.restore(), WAIT_MS).catch(() => false)) return true;
    // Nobody can sign in now, and whoever is signed in would take it for a loss.
    if (!this.internet.checkNetworkState()) {
      this.toaster.enabled({ content: 'other.needConnection' });
      return false;
    }
    return (await this.auth.openCredentials()) === true && this.users.isConnected();
  }

  /** True once the record is there: a passenger may be signed in, but without it since the app opened offline. */
  async restore(): Promise<boolean> {
    if (this.users.isConnected()) return true;
    try {
      const token = await this.auth.getToken();
      if (token.refresh_token && this.auth.decodeToken(token).email_verified) await this.users.getUser();
    } catch (error) {
      console.error(error); // the sign-in window is the other way
    }
    return this.users.isConnected();
  }
}
