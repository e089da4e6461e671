import { Component, computed, inject, model, output } from '@angular/core';
import { Router } from '@angular/router';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { OPEN_STREET_MAP_SOURCE } from '@core/foundation/network/services';
import { TranslatePipe } from '@ngx-translate/core';
import { PageMapService } from './layers/page-map.service';
import { PlannerModeService } from './planner-mode.service';

/** What a thumb can do at the foot of the map: one bar, or discs beside the detail of a chosen place. */
@Component({
  selector: 'app-map-actions',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './map-actions.component.html',
  styleUrl: './map-actions.component.scss',
})
export class MapActionsComponent {
  protected readonly page = inject(PageMapService);
  protected readonly planner = inject(PlannerModeService);
  private readonly modals = inject(ModalService);
  private readonly router = inject(Router);
  private readonly browser = inject(BrowserService);
  private readonly env = inject(EnvService);
  private readonly isHelpOutside = inject(ConfigService).getConfig('global.header.help.redirect_external');

  readonly isDetailMinified = model(false);
  readonly filtered = output();
  readonly closed = output();

  protected readonly iconEnum = IconEnum;
  private readonly selected = this.page.selectedAddress;
  protected readonly isLine = computed(() => this.selected()?.source === AddressMapSource.Line);
  protected readonly isStop = computed(() => this.selected()?.type === AddressMapType.StopArea);
  /** A header leads back by itself. */
  protected readonly isClosable = computed(() => this.selected()?.source !== AddressMapSource.StopArea);
  /** Nobody can be asked about a place of the open map. */
  protected readonly hasHelp = computed(() => this.selected()?.poiCategory?.source !== OPEN_STREET_MAP_SOURCE);

  protected locate(): void {
    this.page.map()?.centerToLocation();
  }

  protected async openHelp(): Promise<void> {
    if (this.isHelpOutside) return void this.browser.open(this.env.getEnv().customContactUrl);
    await this.modals.closeAll();
    await this.router.navigateByUrl('/help');
  }
}
