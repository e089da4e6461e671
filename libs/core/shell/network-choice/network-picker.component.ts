/*
 * Lists transport networks page by page, narrowed by level and search text, and changes to the one
 * that is tapped. The query is built from signals, so another tab or search text gives a new
 * query, and the loader turns a page number into an offset. A tap passes the network's id to the
 * switch service, together with a callback with which that service closes this sheet at the right
 * moment. If the change fails, a toast says so and the passenger can tap again.
 */
import { Component, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Sort } from '@core/api/schema.generated';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { DistanceFormatPipe } from '@core/design/display/distance-format.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { paged } from '@core/foundation/loading/loaded.base';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { NETWORK_LEVEL_TABS, NETWORK_SORT_TABS } from './network-tabs';
import { activeId } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { NetworkSwitchService } from './network-switch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findNetworks, type ListedNetwork } from './picked-networks';

/**
 * Both the number of rows in a request and the step between offsets, which have to agree or rows
 * would be skipped or repeated: page 2 starts at offset 100.
 */
const PAGE_SIZE = 50;
const SEARCH_PAUSE_MS = 300;

/** The list from which the passenger chooses a transport network. */
@Component({
  selector: 'app-network-picker',
  imports: [
    DistanceFormatPipe,
    DsTabsCardingComponent,
    DsTabsComponent,
    FormInputComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    ModalComponent,
    TranslatePipe,
  ],
  templateUrl: './network-picker.component.html',
  styleUrl: './network-picker.component.scss',
})
export class NetworkPickerComponent {
  private readonly networks = inject(NetworkService);
  private readonly switcher = inject(NetworkSwitchService);
  private readonly toaster = inject(ToasterService);
  private readonly sheet = thisSheet();

  /** Whether the passenger has a network already and changes to another. */
  readonly isSwitchingNetwork = input(false);

  protected readonly icons = IconEnum;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_ITI_TITLE;
  /** The position when the list opens. A later one would reorder the list under the passenger's finger. */
  protected readonly coords = inject(GeolocationService).currentPosition.value?.coords;
  protected readonly tabs = signal(NETWORK_LEVEL_TABS);
  /**
   * With a known position the list starts sorted by distance. The tabs are copied for this, so the
   * shared constant keeps its own default, which applies when there is no position.
   */
  protected readonly sortTabs = signal(
    this.coords ? NETWORK_SORT_TABS.map((tab) => ({ ...tab, active: tab.id === Sort.DISTANCE_ASC })) : NETWORK_SORT_TABS,
  );
  protected readonly filterForm = new FormGroup({ search: new FormControl('', { nonNullable: true }) });
  /**
   * The query reads this signal and not the form, since a form control's value isn't a signal and
   * its changes would go unnoticed.
   */
  protected readonly search = signal('');
  /**
   * `coord` holds the longitude first, then the latitude, and two nulls without a position. The
   * loaded rows also pass through `findNetworks` with the current text. `keepsOld` accepts former
   * rows only if sort and level are the same, thus when just the search text has changed: rows of
   * another level or in another order would mislead.
   */
  protected readonly networksList = paged(
    () => ({
      limit: PAGE_SIZE,
      sort: activeId(this.sortTabs()) as Sort,
      search: this.search(),
      coord: [this.coords?.longitude ?? null, this.coords?.latitude ?? null] as [number | null, number | null],
      osmLevel: activeId(this.tabs()) as number,
    }),
    async (page, query) => {
      // A missing answer is passed on as it is, since reading `networks` from it would throw.
      const answer = await this.networks.getAllNetworks({ ...query, offset: page * PAGE_SIZE });
      return answer && { rows: answer.networks, hasMore: answer.pagination.hasNextPage };
    },
    (networks) => findNetworks(networks, this.search()),
    { keepsOld: (former, { sort, osmLevel }) => former.sort === sort && former.osmLevel === osmLevel, pauseMs: SEARCH_PAUSE_MS },
  );
  /**
   * The network whose change is under way, or null if there is none.
   */
  protected readonly pickedNetworkId = signal<string | null>(null);

  /** Changes to the tapped network. If the passenger taps another one meanwhile, only the last tap counts. */
  protected async selectNetwork({ id }: ListedNetwork): Promise<void> {
    // A second tap on the same network doesn't start the change again.
    if (this.pickedNetworkId() === id) return;
    this.pickedNetworkId.set(id);
    // `pick` passes on an error only while its choice is still the latest, so an abandoned choice
    // brings up no toast.
    await this.switcher
      .pick(id, this.isSwitchingNetwork(), () => this.sheet.close())
      .catch((error: unknown) => {
        console.error(error);
        this.toaster.enabled({ content: 'errors.errorGraphQL' });
      });
    // After taps on A and then B, the end of A finds B here and leaves it. Only the end of B
    // resets the signal.
    if (this.pickedNetworkId() === id) this.pickedNetworkId.set(null);
  }
}
