import { Component, computed, inject, input, signal, viewChild, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationSkipped, Router } from '@angular/router';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { SCHEDULE_TABS } from './list-tabs';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { findShopService } from '@core/foundation/network/shop-link';
import { MobilitiesService } from '@core/map/filters/mobilities.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { LIST_TEXTS } from './list-texts';
import { ALL_MODES, SchedulesSelectableList } from './schedules-selectable-list.base';
import type { SelectableElement } from './selectable-favorites-list.base';
import { TimetableListComponent } from './timetable-list.component';

/** Page with all lines and stops of the network. Each row opens its timetable. */
@Component({
  selector: 'app-schedules',
  imports: [
    DsTabsCardingComponent,
    DsTabsComponent,
    HeaderPageClassicComponent,
    IonContent,
    TimetableListComponent,
    TranslatePipe,
  ],
  templateUrl: './schedules.page.html',
})
export class SchedulesPage extends SchedulesSelectableList implements OnInit {
  private readonly mobilities = inject(MobilitiesService);
  private readonly router = inject(Router);
  private readonly content = viewChild.required(IonContent);

  /** "Line" or "StopArea", from the page's address. */
  readonly tab = input<string>();

  protected readonly showHeaderSurtitle = inject(ConfigService).getConfig('schedules.header.surtitle');
  /** Grows with each new opening of the page, so that the list is drawn again. */
  protected readonly listing = signal(0);
  private opening?: string;
  protected readonly isLines = computed(() => this.kind() === AddressMapType.Line);
  protected readonly animation = computed(() => LIST_TEXTS[this.kind()].animation);

  constructor() {
    super();
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationSkipped) this.followMenu(event.url);
    });
  }

  ngOnInit(): void {
    this.setTabs(this.tabsOfAddress());
  }

  /**
   * Loads the list again when the page is opened again or the network has changed. When the passenger comes back to the page, the
   * list stays as it was, since Ionic keeps the page.
   */
  async ionViewWillEnter(): Promise<void> {
    const opening = `${this.pages.getOpeningId()} ${this.network()?.id}`;
    if (opening === this.opening) return;
    this.opening = opening;
    await this.begin();
  }

  /** Switches between lines and stops, and scrolls to the top of the new list. */
  override async returnCallBackTabs(tabs: TabDefinition[]): Promise<void> {
    await Promise.all([this.content().scrollToTop(), super.returnCallBackTabs(tabs)]);
  }

  /** Returns the filters: "all", then the network's means of transport. */
  async getFilterTabs(): Promise<TabDefinition[]> {
    const modes = (await this.mobilities.getFiltersNetwork())
      .filter(({ type }) => type === 'CommercialModeEntity')
      .map(({ source, label }) => ({
        id: source,
        text: label,
        ariaLabel: `mobilityType.${source}`,
        icon: IconEnum.MOBILITIES[source],
        active: false,
        isClickable: true,
      }));
    return [{ id: ALL_MODES, text: 'other.all', icon: null, active: true, isClickable: true }, ...modes.reverse()];
  }

  getServiceName(): string | undefined {
    return findShopService(this.network())?.name;
  }

  protected filter(tabs: TabDefinition[]): void {
    if (this.isDataLoaded()) void this.filterList(tabs);
  }

  protected open(element: SelectableElement): Promise<void> {
    return this.isLines() ? this.openDetailLine(element) : this.openDetailStop(element);
  }

  /** Starts the list of the kind in the address, without a search or filter. */
  private async begin(): Promise<void> {
    const filters = await this.getFilterTabs();
    if (this.arrayFilter().length) this.listing.update((count) => count + 1);
    this.searchForm.reset();
    this.setTabs(this.tabsOfAddress());
    void this.content().scrollToTop();
    await this.filterList(filters);
  }

  private tabsOfAddress(): TabDefinition[] {
    const isStops = this.tab() === AddressMapType.StopArea;
    return SCHEDULE_TABS.map((tab) => ({ ...tab, active: (tab.id === AddressMapType.StopArea) === isStops }));
  }

  /** Starts again when the menu leads to this page while it is open: the router skips such a navigation. */
  private followMenu(url: string): void {
    const isAsked = url === `/schedules/${this.tab()}` && this.router.currentNavigation()?.trigger === 'imperative';
    if (isAsked) void this.begin();
  }
}
