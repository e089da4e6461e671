import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findTravelLink } from '@core/foundation/network/shop-link';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { WalletImportComponent } from './wallet-import.component';

/** All tickets of the passenger, with a tab for each mobility service that they use. */
@Component({
  selector: 'app-wallet-page',
  imports: [
    CapitalizePipe,
    DsAccountPageTitleComponent,
    DsButtonComponent,
    DsTabsComponent,
    HeaderPageClassicComponent,
    IonContent,
    TranslatePipe,
    WalletImportComponent,
  ],
  templateUrl: './wallet.page.html',
  styleUrl: './wallet.page.scss',
})
export class WalletPage {
  private readonly config = inject(ConfigService);
  private readonly pages = inject(PagesService);
  private readonly services = inject(ServicesMaasService);
  private readonly record = inject(UserRecordService).current;
  private readonly passenger = thisPassenger();
  private readonly isFiltered = this.config.getConfig('global.wallet.filter-services');
  private readonly excluded = this.config.getConfig('wallet.titles.services.excluded');

  protected readonly iconEnum = IconEnum;
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_WALLET_EMPTY;
  protected readonly isUnderlined = this.config.getConfig('account.titles.underlined');
  protected readonly network = inject(NetworkService).current;
  protected readonly travelLink = computed(() => findTravelLink(this.network(), this.config.getConfig('global.have_mobility')));
  protected readonly entry = signal(0);

  /** A service also gets a tab if the passenger has tickets of it without using it: they may have been given one. */
  private readonly tickets = myTickets();
  private readonly servicesOfTickets = computed(() => [
    ...new Set((this.tickets.value() ?? []).map(({ service }) => service.id)),
  ]);
  /** The services that have a tab. Loaded again when the passenger's subscriptions become known, or change. */
  protected readonly listed = loaded(
    () => ({
      passenger: this.passenger(),
      network: this.network()?.id,
      subscriptions: this.record()?.serviceSubscriptions.map(({ service, state }) => [service.id, state]),
      tickets: this.servicesOfTickets(),
    }),
    () => this.initServices(),
    { keepsOld: (former, current) => former.passenger?.id === current.passenger?.id && former.network === current.network },
  );
  protected readonly isLoading = computed(() => [this.listed, this.tickets].some(({ state }) => state() === 'loading'));
  private readonly chosen = signal<TabDefinition['id'] | undefined>(undefined);
  protected readonly tabs = computed<TabDefinition[]>(() => {
    const services = this.listed.value() ?? [];
    const active = services.find(({ id }) => id === this.chosen()) ?? services[0];
    return services.map(({ id, name, icon }) => ({ id, icon, text: '', ariaLabel: name, active: id === active.id }));
  });
  protected readonly active = computed(() => activeId(this.tabs()));
  /** Ids of the tabs that were opened. Their tickets stay on the page when the passenger chooses another tab. */
  protected readonly seen = linkedSignal<TabDefinition['id'] | undefined, Set<unknown>>({
    source: this.active,
    computation: (id, former) => new Set(former?.value).add(id),
  });

  ionViewWillEnter(): void {
    this.entry.update((count) => count + 1);
  }

  protected callBackTabs(tabs: TabDefinition[]): void {
    this.chosen.set(activeId(tabs));
  }

  protected redirectTo(link: string): void {
    void this.pages.open(pageLink(link), {});
  }

  /**
   * Loads the services for the tabs. After a start without a connection, nothing is known of the passenger's subscriptions. All
   * services then get a tab, since the phone may have tickets of each.
   */
  private async initServices(): Promise<ServiceWithState[]> {
    if (!this.isFiltered) return this.services.getServices();
    const isUnknown = !!this.passenger() && !this.record();
    const services = await this.services.getServices(false);
    return services.filter(
      ({ id, state }) =>
        (isUnknown || state === ServiceSubscriptionState.ENABLED || this.servicesOfTickets().includes(id)) &&
        !this.excluded.some((text) => id.includes(text)),
    );
  }
}
