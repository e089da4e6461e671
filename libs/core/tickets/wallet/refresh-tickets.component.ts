/*
 * Draws a refresh button and, except on iOS, a pull-down refresher as well. Both feed the same
 * output, and the parent does the loading: nothing here fetches tickets or ends the refresher's
 * animation. The platform is read once at creation, and decides both whether the refresher exists
 * and which label the button bears.
 */
import { Component, inject, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import type { RefresherCustomEvent } from '@ionic/angular';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { TranslatePipe } from '@ngx-translate/core';

/** Asks for the latest tickets when the passenger pulls the page down. On an iPhone, only the button does that. */
@Component({
  selector: 'app-refresh-tickets',
  imports: [IconComponent, IonRefresher, IonRefresherContent, TranslatePipe],
  template: `
    @if (canPull) {
      <ion-refresher slot="fixed" (ionRefresh)="refresh.emit($event)">
        <ion-refresher-content />
      </ion-refresher>
    }
    <button type="button" [attr.aria-busy]="isBusy() || null" (click)="refresh.emit(undefined)">
      @if (canPull) {
        <app-icon [icon]="iconEnum.FAR.faChevronDown" />
        {{ 'quenvo.core.shop.wallet.pullToRefresh' | translate }}
        <app-icon [icon]="iconEnum.FAR.faChevronDown" />
      } @else {
        {{ 'quenvo.core.shop.wallet.refresh' | translate }}
      }
    </button>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 16px;
      min-height: 44px;
      margin: 0 auto;
      padding: 0 16px;
      color: var(--soft);
      font-size: var(--t14);
    }
    button:not(:has(app-icon)) {
      color: var(--yd-primary);
      font-weight: 700;
    }
    [aria-busy] {
      opacity: 0.4;
    }
  `,
})
export class RefreshTicketsComponent {
  /**
   * False becomes null in the template, which removes aria-busy. The style matches the mere
   * presence of the attribute, so a value of "false" would dim the button too.
   */
  readonly isBusy = input(false);
  /**
   * After a pull, this carries the refresher's event, whose target the receiver has to complete.
   * After a click there is none, so it carries undefined.
   */
  readonly refresh = output<RefresherCustomEvent | undefined>();

  protected readonly iconEnum = IconEnum;
  protected readonly canPull = inject(DeviceService).getPlatformDevice() !== PlatformEnum.IOS;
}
