/*
 * Supplies the account card with the owner of the token, the passenger's record and two settings,
 * and handles its taps. Both credential buttons end in one method and differ only in the tab they
 * open. Links go through the menu's navigation service, which is the instance that the surrounding
 * menu provides, so that following one can close the menu.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import type { CredentialsTab } from '@core/identity/sign-in/credentials-tab';
import { AuthService } from '@core/identity/token/auth.service';
import { MenuNavigationService } from './menu-navigation.service';

/** The passenger's name with links to their account, or buttons to sign in and to register. */
@Component({
  selector: 'app-menu-account',
  imports: [DsButtonComponent, PictureProfileComponent, TranslatePipe],
  templateUrl: './menu-account.component.html',
  styleUrl: './menu-account.component.scss',
  host: { class: 'card' },
})
export class MenuAccountComponent {
  private readonly config = inject(ConfigService);
  private readonly networks = inject(NetworkService);
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(MenuNavigationService);

  protected readonly icons = IconEnum;
  protected readonly owner = inject(TokenStoreService).owner;
  /** Loaded after the sign-in, which may take a while or fail: without a record, the passenger may still be signed in. */
  protected readonly user = inject(UserRecordService).current;
  protected readonly isReversed = this.config.getConfig('main.menu.button.reverse');
  /**
   * Needs both the setting and a shop: without a loaded network, or with an empty `shops`, this is
   * false even if the setting is on.
   */
  protected readonly hasConsumption = computed(
    () => this.config.getConfig('main.menu.consumption') && !!this.networks.current()?.shops?.length,
  );

  constructor() {
    // Not awaited, since a constructor can't wait. `inject` has to be called here, within the
    // injection context.
    void inject(SignInFirstService).restore();
  }

  login(): Promise<void> {
    return this.openCredentials('login');
  }

  register(): Promise<void> {
    return this.openCredentials('register');
  }

  protected async goToAccount(link: string): Promise<void> {
    // Does nothing for a visitor. The connection isn't checked, so the page opens offline too.
    if (this.owner()) await this.navigation.goToPage({ link, needNetwork: false });
  }

  private async openCredentials(tab: CredentialsTab): Promise<void> {
    // Signing in needs the server, so without a connection the passenger gets a message instead of
    // the form.
    if (this.navigation.isOnline()) await this.auth.openCredentials(tab);
    else this.navigation.tellOffline();
  }
}
