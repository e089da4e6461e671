/*
 * Holds the state and the actions of the menu sheet. The token's owner, the connection, the
 * current network and the list of services are combined into one `situation`, by which entries are
 * shown, hidden or greyed out. The navigation service is provided here, so the account card and
 * the sections get the same instance as this component, bound to this sheet. The passenger's
 * record has a single task: its arrival makes the services load again, because the subscriptions
 * belong to the passenger.
 */
import { Component, computed, inject, resource } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NETWORK_PICKER } from '@core/shell/network-choice/network-picker.sheet';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { DeveloperModeService } from '@core/shell/developer/developer-mode.service';
import { MenuAccountComponent } from './menu-account.component';
import type { MenuSituation } from './menu-entry';
import { MenuNavigationService } from './menu-navigation.service';
import { MenuSectionsComponent } from './menu-sections.component';

/**
 * `kind` is what `getLegalUrlRedirect` takes to find the address, and `text` is the translation
 * key of the label.
 */
const LEGAL_LINKS = [
  { kind: 'rgpd', text: 'menu.dataPolicy' },
  { kind: 'cgu', text: 'menu.cgu' },
  { kind: 'cgv', text: 'menu.cgv' },
] as const;

/** The sheet behind the last tab: the account, links to the app's pages, and the sign-out. */
@Component({
  selector: 'app-menu',
  imports: [
    CapitalizePipe,
    DsButtonLightComponent,
    IconComponent,
    MenuAccountComponent,
    MenuSectionsComponent,
    ModalComponent,
    SpinnerComponent,
    TranslatePipe,
  ],
  templateUrl: './menu.component.html',
  styleUrl: './menu.component.scss',
  providers: [MenuNavigationService],
})
export class MenuComponent {
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet();
  private readonly browser = inject(BrowserService);
  private readonly owner = inject(TokenStoreService).owner;
  private readonly user = inject(UserRecordService).current;
  private readonly services = inject(ServicesMaasService);
  private readonly signOut = inject(SignOutService);
  private readonly navigation = inject(MenuNavigationService);
  private readonly developerMode = inject(DeveloperModeService);

  protected readonly icons = IconEnum;
  protected readonly env = inject(EnvService).getEnv();
  protected readonly currentNetwork = inject(NetworkService).current;
  protected readonly image = this.config.getConfig('main.menu.image_string');
  protected readonly imageClass = this.config.getConfig('main.menu.image_class');
  protected readonly canSwitchNetwork = this.config.getConfig('geolocation-switch-network-enabled');
  protected readonly hasTad = this.config.getConfig('main.menu.tad');
  protected readonly legalLinks = LEGAL_LINKS;
  /**
   * The answer comes asynchronously, so there is no value at first. Without `params` the loader
   * has nothing to react to and runs once for each menu opened.
   */
  protected readonly modeDevIsActivated = resource({ loader: () => this.developerMode.isOn() });
  /**
   * Depends on the token's owner and not on the record, so a passenger counts as signed in while
   * the record is still loading or if it failed to load.
   */
  protected readonly userIsConnected = computed(() => !!this.owner());

  /** The mobility services with the state of the passenger's subscriptions, loaded again once the passenger's record is there. */
  private readonly listed = resource({
    // The id is wrapped in an object on purpose. A resource whose `params` are `undefined` doesn't
    // load at all, and a visitor's id is `undefined`; the object lets the services load for
    // visitors too.
    params: () => ({ user: this.user()?.id }),
    loader: () => this.services.getServices(),
  });
  /**
   * `hasValue` has to be asked first, because reading the value of a failed resource throws. While
   * the services load, or after a failure, `servicesState` is empty and entries that need a
   * service are hidden. A service with the id "aubrane:mob" and the state ENABLED becomes `{
   * 'aubrane:mob': ENABLED }`.
   */
  protected readonly situation = computed<MenuSituation>(() => ({
    isConnected: this.userIsConnected(),
    isOnline: this.navigation.isOnline(),
    showSwiperShop: !!this.currentNetwork()?.shops?.length,
    servicesState: Object.fromEntries((this.listed.hasValue() ? this.listed.value() : []).map(({ id, state }) => [id, state])),
  }));

  protected async handleSwitchNetwork(): Promise<void> {
    // Awaited, so that the navigation and the closing of the menu are done before the list of
    // networks opens.
    await this.navigation.redirectTo('/home');
    await this.modals.ask(NETWORK_PICKER);
  }

  /**
   * Goes to `redirectTo` directly, as `openSettings` does, so the connection isn't checked on the
   * way.
   */
  protected openDeveloperTools(): Promise<void> {
    return this.navigation.redirectTo('/settings-dev');
  }

  protected openSettings(): Promise<void> {
    return this.navigation.redirectTo('/settings');
  }

  /**
   * Accepts `undefined` because `getLegalUrlRedirect` may return it when there is no address to
   * give.
   */
  protected openOutside(url: string | undefined): void {
    this.browser.open(url);
  }

  protected getLegalUrlRedirect(kind: string): string | undefined {
    return this.i18n.returnLegalUrlAccordingToLanguage(kind);
  }

  /** Signs out and closes the menu. A failed sign-out shows its own toast, and the menu stays open for another try. */
  protected readonly logout = busy(async () => {
    if (await this.signOut.signOut()) await this.sheet.close();
  });
  /**
   * Comes from `logout` itself, so no flag has to be set and reset by hand around the sign-out.
   */
  protected readonly pendingLogout = this.logout.isBusy;
}
