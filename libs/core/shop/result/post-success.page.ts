import { Component, inject } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { walletLink } from '@core/shop/buy/shop-link';
import { OrderService } from '@core/shop/order/order.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { postSuccessLink } from './result-links';

const RETRIES = 10;
/** Milliseconds between two tries. */
const PAUSE = 500;
/** Milliseconds that the page waits at most: a passenger who meets an inspector needs the tickets that they have already. */
const PATIENCE = 5000;

/** Waits for a ticket that is in use as soon as it is bought, and opens it. If it doesn't come in time, the wallet opens. */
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
  private readonly orders = inject(OrderService);
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly backButton = backButtonBlocker();

  async ionViewWillEnter(): Promise<void> {
    this.backButton.block();
    const { service, orderId } = this.pages.enter(postSuccessLink);
    if (!orderId) return;
    const ticket = await this.findTicket(orderId);
    // If the sheet's file can't be loaded, a toast says so, and the wallet shows the ticket.
    if (ticket) await this.modals.open(VALID, { ticket }).catch((error: unknown) => console.error(error));
    else {
      this.orders.expectTickets(orderId);
      this.toaster.enabled({ content: 'payments.postPaymentWaitingNotOK' });
    }
    const shop = findShopService(this.networks.current(), service?.id);
    await this.pages.open(shop ? walletLink(shop.id) : pageLink('/home'), {}, { replaceUrl: true });
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  private async findTicket(orderId: string): Promise<Ticket | undefined> {
    const search = this.ticketing.fetchTicketFromLastOrderOrRetry(orderId, RETRIES, PAUSE, true);
    const tickets = await inTime(search, PATIENCE).catch((error: unknown) => console.error(error));
    return tickets?.find(({ ticketOrderLine }) => ticketOrderLine?.order.id === orderId);
  }
}
