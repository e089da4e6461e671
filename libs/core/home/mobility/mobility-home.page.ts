/*
 * Shows the network's mobility services in a carousel, with titles and tabs that follow the card
 * in view. The list is loaded again when the passenger, network, subscription states or `version`
 * change. To bring a service into view, code sets `wantedId`, and an effect selects its card once
 * both the list and the carousel exist. Ionic's hooks drive the rest: entering handles the errand
 * the page was opened with, and the back button is blocked while the page is open.
 */
import { Component, computed, effect, type ElementRef, inject, signal, untracked, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { servicesLink, type CardErrand } from '@core/account/mobility-cards/card-links';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug } from '@core/foundation/network/services';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { inputsOf } from '@core/foundation/service-modules/fill-slot.base';
import { MobilityCardComponent } from '@core/foundation/service-modules/mobility-card.component';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { CardCarouselComponent } from '@core/home/cards/card-carousel.component';
import { FavoritesSwitchComponent } from '@core/home/shop-widget/favorites-switch.component';
import { activationSheet } from '@core/identity/subscriptions/activation.sheet';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FavoritesMobilitiesService } from './favorites-mobilities.service';
import { STATE_LOOKS } from './state-look';

const { ENABLED } = ServiceSubscriptionState;

/** Index of the last step in the activation sheet. */
const ACTIVATION_STEP = 2;

/** Page with all mobility services of the network, and whether the passenger has activated them. */
@Component({
  selector: 'app-home',
  imports: [
    CardCarouselComponent,
    FavoritesSwitchComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    MobilityCardComponent,
    NoDataComponent,
    TranslatePipe,
  ],
  templateUrl: './mobility-home.page.html',
  styleUrl: './mobility-home.page.scss',
})
export class MobilityHomePage {
  private readonly config = inject(ConfigService);
  private readonly env = inject(EnvService).getEnv();
  private readonly maas = inject(ServicesMaasService);
  private readonly favorites = inject(FavoritesMobilitiesService);
  private readonly users = inject(UserService);
  private readonly modules = inject(SharedComponentService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);
  private readonly network = inject(NetworkService).current;
  protected readonly passenger = thisPassenger();

  protected readonly iconEnum = IconEnum;
  protected readonly looks = STATE_LOOKS;
  protected readonly places = [1, 2, 3, 4, 5, 6, 7];
  protected readonly titlesUnderlined = this.config.getConfig('mobilities.titles.underlined');
  protected readonly tabsUsesServicesColor = this.config.getConfig('mobilities.tabs.services.color');
  protected readonly specificImageClass = this.config.getConfig('service-maas.page.img.class');
  private readonly isMultiNetworkApp = this.config.getConfig('multi-network-app');
  protected readonly favoriteSystemIsActivated = this.favorites.isFavoriteServiceEnabled();
  protected readonly isToggleChecked = signal(false);

  /** Grows when a favourite changes, so that the services are loaded again. */
  private readonly version = signal(0);
  /**
   * The source names what a reload depends on; `version` covers favourites, which the other values
   * don't show. The former list may stay during a reload only for the same network and passenger,
   * so that nobody sees the services or states of another.
   */
  protected readonly services = loaded(
    () => {
      const states = this.users.current()?.serviceSubscriptions.map(({ id, state }) => [id, state]);
      return { passenger: this.passenger(), networkId: this.network()?.id, states, version: this.version() };
    },
    ({ passenger }) => this.ask(!!passenger),
    { keepsOld: (former, current) => former.networkId === current.networkId && former.passenger?.id === current.passenger?.id },
  );
  private readonly carousel = viewChild<CardCarouselComponent<ServiceWithState>>(CardCarouselComponent);
  /**
   * Index 0 stands in until the carousel is rendered, so the first title is the active one at the
   * start.
   */
  protected readonly activeIndex = computed(() => this.carousel()?.activeIndex() ?? 0);
  protected readonly active = computed(() => this.services.value()?.[this.activeIndex()]);
  private readonly titles = viewChild<ElementRef<HTMLElement>>('titles');
  private readonly tabs = viewChild<ElementRef<HTMLElement>>('tabs');

  /** Id of a service to scroll to once the services are loaded. */
  private readonly wantedId = signal<string | undefined>(undefined);
  /**
   * The opening whose errand was last handled, which tells a return to the page from a new
   * opening.
   */
  private openingId?: number;
  private readonly backButton = backButtonBlocker();

  constructor() {
    // Sets the signal directly: `switchFavoriteSystem` would also flip the stored value. Until the
    // record is read, the switch shows off.
    void this.favorites.isActivated().then((isActivated) => this.isToggleChecked.set(isActivated));
    effect(() => {
      const [wantedId, services, carousel] = [this.wantedId(), this.services.value(), this.carousel()];
      // Gives -1 while the list is missing, nothing is wanted, or the id isn't in the list. In the
      // last case the id stays wanted and is tried again with the next list.
      const index = services?.findIndex(({ id }) => id === wantedId) ?? -1;
      if (index < 0 || !carousel) return;
      // Untracked, so that signals read inside `select` don't make this effect run again.
      untracked(() => carousel.select(index));
      // Cleared after use. Otherwise each later reload would pull the passenger back to this
      // service.
      this.wantedId.set(undefined);
    });
    effect(() => {
      const [strip, index] = [this.titles()?.nativeElement, this.activeIndex()];
      const [first, title] = [strip?.children[0], strip?.children[index]] as (HTMLElement | undefined)[];
      // Measured from the first title, so that the strip's own offset doesn't count: with the
      // first title at 16 and the active one at 216, the strip scrolls to 200. The method is
      // called only if it exists, as some test environments lack it.
      if (first && title) strip?.scrollTo?.({ left: title.offsetLeft - first.offsetLeft, behavior: 'smooth' });
      this.tabs()?.nativeElement.children[index]?.scrollIntoView({ behavior: 'smooth', inline: 'nearest', block: 'nearest' });
    });
  }

  /**
   * Ionic calls this at each entry, including a return from a page above, hence the check of the
   * opening id.
   */
  ionViewWillEnter(): void {
    this.handleRoutingState();
  }

  /**
   * Shows the service that the page was opened for. Only once per opening: when the passenger comes back to the page, the
   * activation must not open again.
   */
  private handleRoutingState(): void {
    const serviceState = this.pages.read(servicesLink);
    const openingId = this.pages.getOpeningId();
    // An opening without a service id isn't recorded, as there is nothing to repeat.
    if (!serviceState?.activatingServiceId || openingId === this.openingId) return;
    this.openingId = openingId;
    // The list may not be loaded yet; the effect in the constructor waits for it.
    this.wantedId.set(serviceState.activatingServiceId);
    if (serviceState.openModalOnWayBack) void this.openActivation(serviceState);
  }

  /**
   * Paired with `ionViewWillLeave`: without the release there, the block would outlast the page.
   */
  ionViewDidEnter(): void {
    this.backButton.block();
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  callBackTabs(position: number): void {
    this.carousel()?.select(position);
  }

  /**
   * Reloads only after a stored change. For a service that has to be activated first, `toggle`
   * returns false and the list stays.
   */
  async setMobilityFavorite(service: ServiceWithState): Promise<void> {
    if (await this.favorites.toggle(service)) this.version.update((number) => number + 1);
  }

  async switchFavoriteSystem(isChecked: boolean): Promise<void> {
    // The stored switch is flipped, not set. An event that repeats the current value would
    // therefore turn it the wrong way.
    if (isChecked === this.isToggleChecked()) return;
    this.isToggleChecked.set(isChecked);
    await this.favorites.activateFavoriteSystem();
    // Raised only after the write, so that the reload reads the new order.
    this.version.update((number) => number + 1);
    const [first] = await this.maas.getServices();
    // Brings the first service of the new order into view. With an empty list the id is undefined
    // and nothing is selected.
    this.wantedId.set(first?.id);
  }

  /**
   * Does nothing for a visitor if the target needs a login.
   */
  async redirectTo(path: string, needsLogin: boolean): Promise<void> {
    if (!needsLogin || this.passenger()) await this.router.navigateByUrl(path);
  }

  protected isEnabled = ({ state }: ServiceWithState): boolean => state === ENABLED;

  /**
   * Null leaves the colour to the stylesheet. An activated, selected `aubrane:citiz` gets
   * `var(--yd-citiz)` if the configuration allows own colours.
   */
  protected colorOf(service: ServiceWithState, isSelected: boolean): string | null {
    const hasOwn = this.tabsUsesServicesColor && isSelected && this.isEnabled(service);
    return hasOwn ? `var(--yd-${serviceSlug(service.id)})` : null;
  }

  protected pictureOf({ id }: ServiceWithState): string {
    // With one network, `aubrane:citiz` becomes the folder `aubrane/citiz`. In a multi-network
    // app, the part of the id before the first hyphen is followed by the environment's network id.
    const folder = this.isMultiNetworkApp ? `${id.split('-')[0]}/${this.env.networkID}` : id.replace(':', '/');
    return `${this.env.url_cdn_azure}services/${folder}/illustration.svg`;
  }

  /**
   * A visitor has no record to wait for and gets the list at once. For a passenger, a failed or
   * empty record gives null instead of a list.
   */
  private async ask(isPassenger: boolean): Promise<ServiceWithState[] | null> {
    // Without the passenger's record, all services would be shown as not activated.
    if (isPassenger && !(await this.users.getReady().catch(() => null))) return null;
    return this.maas.getServices();
  }

  private async openActivation({ activatingServiceId: id = '' }: CardErrand): Promise<void> {
    const component = this.modules.findComponent(id, SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT);
    // Without a registered sheet for the service, the page still scrolls to it but opens nothing.
    if (!component) return;
    const stateService = this.users.getServiceSubscriptionState(id);
    const given = { serviceId: id, withFooter: true, service: { id }, step: ACTIVATION_STEP, stateService };
    // `inputsOf` reduces the values to the inputs this component declares, since the sheets of
    // different services take different ones. The cast is needed because the component is known
    // only at run time.
    await this.modals.ask(activationSheet(component), inputsOf(component, given) as never);
  }
}
