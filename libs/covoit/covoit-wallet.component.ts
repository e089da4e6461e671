/*
 * Puts a heading above the general wallet and passes the inputs on to it. The wallet sits in a
 * deferred block, so the heading doesn't wait for its code.
 */
import { Component, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { arrived } from '@core/foundation/loading/arrived.base';
import type { Service } from '@core/foundation/network/network';
import { WalletComponent } from '@core/tickets/wallet/wallet.component';
import { TranslatePipe } from '@ngx-translate/core';

/** The passenger's car-pooling tickets, which a driver checks. */
@Component({
  selector: 'app-covoit-wallet',
  imports: [IconComponent, TranslatePipe, WalletComponent],
  template: `
    <p><app-icon [icon]="icon" /> {{ 'covoit.wallet' | translate }}</p>
    @defer (when isWalletThere()) {
      <app-wallet [service]="service()" [offlineMode]="!!offlineMode()" [entry]="entry()" />
    }
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      gap: var(--s12);
      margin: var(--s12) 0;
    }
    app-icon {
      color: var(--yd-covoit);
      font-size: 32px;
    }
  `,
})
export class CovoitWalletComponent {
  readonly service = input<Service>();
  /**
   * Undefined counts as false: the template turns it into a boolean for the wallet.
   */
  readonly offlineMode = input<boolean>();
  /** Changes at each visit of the page, so that the wallet knows of a return. */
  readonly entry = input(0);

  /**
   * Must import the same module as the deferred block uses, since the block opens on this signal.
   * WalletComponent may be used only inside that block, or Angular would load it together with
   * this component.
   */
  protected readonly isWalletThere = arrived(() => import('@core/tickets/wallet/wallet.component'));
  protected readonly icon = IconEnum.SERVICES['COVOIT'];
}
