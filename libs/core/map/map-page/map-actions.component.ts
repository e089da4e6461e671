import { Component, computed, inject, model, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ContactService } from '@core/shell/help/contact.service';
import { TranslatePipe } from '@ngx-translate/core';
import { PageMapService } from './layers/page-map.service';
import { PlannerModeService } from './planner-mode.service';

/** The buttons at the foot of the map: a bar, or round buttons above the details of a chosen place. */
@Component({
  selector: 'app-map-actions',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './map-actions.component.html',
  styleUrl: './map-actions.component.scss',
})
export class MapActionsComponent {
  protected readonly page = inject(PageMapService);
  protected readonly planner = inject(PlannerModeService);
  protected readonly contact = inject(ContactService);
  private readonly geolocation = inject(GeolocationService);
  private readonly toaster = inject(ToasterService);

  readonly isDetailMinified = model(false);
  readonly filtered = output();
  readonly closed = output();

  protected readonly iconEnum = IconEnum;
  private readonly selected = this.page.selectedAddress;
  protected readonly isLine = computed(() => this.selected()?.source === AddressMapSource.Line);
  protected readonly isStop = computed(() => this.selected()?.type === AddressMapType.StopArea);
  /** Whether there is a button to close the details. A stop has a back button in its header instead. */
  protected readonly isClosable = computed(() => this.selected()?.source !== AddressMapSource.StopArea);
  /**
   * Whether there is a button for help. Mobility services answer questions about their stations. Places from OpenStreetMap belong
   * to no service.
   */
  protected readonly hasHelp = computed(() => this.selected()?.poiCategory?.source !== OPEN_STREET_MAP_SOURCE);

  /**
   * Moves the map to the passenger. If the app has no position, asks the phone for it; a toast explains why the map shows the
   * network's centre.
   */
  protected locate(): void {
    if (!this.geolocation.currentPosition.value) {
      this.toaster.enabled({ content: 'interactiveMap.activeGeolocation' });
      void this.geolocation.watchPosition();
    }
    this.page.map()?.centerToLocation();
  }
}
