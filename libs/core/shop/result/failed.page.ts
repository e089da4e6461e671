/*
 * Tells the passenger that a payment failed and offers the way back to the shop. On entry it
 * blocks the back button and clears the order's state, and on leaving it frees the button again.
 * The way back depends on the service that the opener passed along with the link.
 */
import { Component, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService, SHOP_LINK } from '@core/foundation/network/shop-link';
import { ContactService } from '@core/shell/help/contact.service';
import { OrderService } from '@core/shop/order/order.service';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { failedLink } from './result-links';

/** Says that nothing was paid. The page also forgets the cart, so the next visit of the shop empties it. */
@Component({
  selector: 'app-failed',
  imports: [DsButtonComponent, IconComponent, IonContent, TranslatePipe],
  templateUrl: './failed.page.html',
  styleUrls: ['./result.scss', './failed.page.scss'],
})
export class FailedPage {
  private readonly pages = inject(PagesService);
  private readonly networks = inject(NetworkService);
  private readonly orders = inject(OrderService);
  private readonly backButton = backButtonBlocker();

  protected readonly contact = inject(ContactService);
  protected readonly iconEnum = IconEnum;
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo').ZIBO_KO;

  ionViewWillEnter(): void {
    this.backButton.block();
    // Not awaited, so the page appears without waiting for it. An error is logged here, as nothing
    // else would catch it.
    this.orders.setState(null).catch((error: unknown) => console.error(error));
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  protected async backToShop(): Promise<void> {
    const { service } = this.pages.enter(failedLink);
    // Looks the service up in the current network instead of relying on the id passed in. Without
    // a service, or if the network has no such shop, the link below leads to "/home".
    const shop = service && findShopService(this.networks.current(), service.id);
    await this.pages.open(pageLink(shop ? SHOP_LINK + shop.id : '/home'), {}, { replaceUrl: true });
  }
}
