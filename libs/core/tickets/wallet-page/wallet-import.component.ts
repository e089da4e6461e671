import { Component, inject, input, viewChild } from '@angular/core';
import type { Service } from '@core/foundation/network/network';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { WalletComponent } from '@core/tickets/wallet/wallet.component';
import { WalletHostDirective } from './wallet-host.directive';

/** Shows the tickets of a mobility service: in a component of its service module, or else in the core's wallet. */
@Component({
  selector: 'app-wallet-import',
  imports: [WalletHostDirective],
  template: `<ng-template [appWalletHost]="service()" />`,
})
export class WalletImportComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(WalletHostDirective);

  readonly service = input.required<Service>();
  readonly switchTab = input<() => void>();
  readonly offlineMode = input<boolean>();
  /** Changes at each visit of the page, so that the tickets are loaded again. */
  readonly entry = input(0);

  constructor() {
    fillSlot(this.anchor, () => this.findWallet(), {
      service: this.service,
      switchTab: this.switchTab,
      offlineMode: this.offlineMode,
      entry: this.entry,
    });
  }

  private findWallet() {
    return this.modules.findComponent(this.service().id, SharedComponentSlot.WALLET_ACCOUNT) ?? WalletComponent;
  }
}
