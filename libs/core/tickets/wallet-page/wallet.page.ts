import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { CapitalizePipe } from '@core/design/display/capitalize.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { LoadedComponent } from '@core/design/lists/loaded.component';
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
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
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
    LoadedComponent,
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
  private readonly list = inject(MyTicketsService).list;
  private readonly isFiltered = this.config.getConfig('global.wallet.filter-services');
  private readonly excluded = this.config.getConfig('wallet.titles.services.excluded');

  protected readonly iconEnum = IconEnum;
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_WALLET_EMPTY;
  protected readonly isUnderlined = this.config.getConfig('account.titles.underlined');
  protected readonly network = inject(NetworkService).current;
  protected readonly travelLink = computed(() => findTravelLink(this.network(), this.config.getConfig('global.have_mobility')));
  protected readonly entry = signal(0);

  /** The network's services. Loaded again when the passenger's subscriptions become known, or change. */
  private readonly all = loaded(
    () => ({
      passenger: this.passenger(),
      network: this.network()?.id,
      subscriptions: this.record()?.serviceSubscriptions.map(({ service, state }) => [service.id, state]),
    }),
    () => this.initServices(),
    { keepsOld: (former, current) => former.passenger?.id === current.passenger?.id && former.network === current.network },
  );
  /** The services that have a tab: those that the passenger uses or has a ticket of, since they may have been given one. */
  protected readonly listed = computed(() =>
    this.all.value()?.filter(({ id, isUsed }) => isUsed || this.list()?.some(({ service }) => service.id === id)),
  );
  /** Loaded only while no service has a tab: the wallet in a tab loads the tickets itself. */
  protected readonly tickets = myTickets(() => this.listed()?.length === 0);
  protected readonly isLoading = computed(() => [this.all, this.tickets].some(({ state }) => state() === 'loading'));
  private readonly chosen = signal<TabDefinition['id'] | undefined>(undefined);
  protected readonly tabs = computed<TabDefinition[]>(() => {
    const services = this.listed() ?? [];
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
   * Loads the network's services, and whether the passenger uses each. After a start without a connection, nothing is known of their
   * subscriptions: they may use all.
   */
  private async initServices(): Promise<(ServiceWithState & { isUsed: boolean })[]> {
    const isUnknown = !this.isFiltered || (!!this.passenger() && !this.record());
    const services = await this.services.getServices(!this.isFiltered);
    return services
      .filter(({ id }) => !this.isFiltered || !this.excluded.some((text) => id.includes(text)))
      .map((service) => ({ ...service, isUsed: isUnknown || service.state === ServiceSubscriptionState.ENABLED }));
  }
}
