import { Component, inject } from '@angular/core';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService, SHOP_LINK } from '@core/foundation/network/shop-link';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { walletLink } from '@core/shop/buy/shop-link';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { postSuccessLink } from './result-links';

const RETRIES = 10;
/** Milliseconds. */
const PAUSE = 500;

/** Waits for a ticket that is in use as soon as it is bought. */
@Component({
  selector: 'app-post-success',
  imports: [IonContent, TranslatePipe],
  template: `
    <ion-content>
      <div role="status">
        <img alt="" src="assets/images/payment/hp.gif" />
        <p>{{ 'payments.postPaymentWaiting' | translate }}</p>
      </div>
    </ion-content>
  `,
  styles: `
    div {
      display: grid;
      align-content: center;
      justify-items: center;
      min-height: 100%;
      padding: 0 var(--page-side);
      text-align: center;
    }
    p {
      margin-top: var(--s16);
    }
    img {
      width: 260px;
      height: 260px;
    }
  `,
})
export class PostSuccessPage {
  private readonly pages = inject(PagesService);
  private readonly networks = inject(NetworkService);
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly backButton = backButtonBlocker();

  async ionViewWillEnter(): Promise<void> {
    this.backButton.block();
    const { service, orderId } = this.pages.enter(postSuccessLink);
    if (!orderId) return;
    const shop = findShopService(this.networks.current(), service?.id)?.id ?? '';
    try {
      const tickets = await this.ticketing.fetchTicketFromLastOrderOrRetry(orderId, RETRIES, PAUSE, true);
      const ticket = tickets.find(({ ticketOrderLine }) => ticketOrderLine?.order.id === orderId);
      if (ticket) await this.modals.open(VALID, { ticket });
      await this.pages.open(walletLink(shop), {}, { replaceUrl: true });
    } catch (error) {
      console.error(error);
      this.toaster.enabled({ content: 'payments.postPaymentWaitingNotOK' });
      await this.pages.open(pageLink(SHOP_LINK + shop), {}, { replaceUrl: true });
    }
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }
}
