/*
 * Takes a paid order from the payment to its tickets. On entry it finds the order, has its
 * products converted, and loads the passenger's tickets until some belong to that order. The order
 * and the ticket list are signals, so the computed values, and with them the template, follow
 * whatever arrives, even after the page has stopped waiting. One time limit covers the whole wait.
 * After it the animation is set to finished, while the two loops go on until they succeed or the
 * page is left.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { cardsLink } from '@core/account/mobility-cards/card-links';
import { findCardLine } from '@core/account/mobility-cards/card-product';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { LoaderCircleComponent } from '@core/design/buttons/loader-circle.component';
import { TicketPaperComponent } from '@core/design/cards/ticket-paper.component';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService, SHOP_LINK } from '@core/foundation/network/shop-link';
import { KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { walletLink } from '@core/shop/buy/shop-link';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import { getTicketInformation, TicketState } from '@core/tickets/rules/ticket-state';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { successLink } from './result-links';

/**
 * The animation runs from LOADING to FINISHED. It passes through TICKET_RECEIVED only if tickets
 * came within the time limit.
 */
enum SuccessStepAnimation {
  LOADING = 'LOADING',
  TICKET_RECEIVED = 'TICKET_RECEIVED',
  FINISHED = 'FINISHED',
}

/** Milliseconds after which the passenger can leave the page: one who meets an inspector needs the tickets that they have already. */
const PATIENCE = 5000;
/** Milliseconds between two tries. */
const PAUSE = 1000;
/**
 * Milliseconds that TICKET_RECEIVED stays on the screen before FINISHED replaces it.
 */
const TIME_TO_READ = 2300;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The page after a payment. Has the tickets made, and leads to them. */
@Component({
  selector: 'app-success',
  imports: [
    DsButtonComponent,
    IconComponent,
    IonContent,
    LoaderCircleComponent,
    RichTextComponent,
    SelectTranslationPipe,
    TicketPaperComponent,
    TranslatePipe,
  ],
  templateUrl: './success.page.html',
  styleUrls: ['./result.scss', './success.page.scss'],
})
export class SuccessPage {
  private readonly config = inject(ConfigService);
  private readonly pages = inject(PagesService);
  private readonly networks = inject(NetworkService);
  private readonly orders = inject(OrderService);
  private readonly ticketing = inject(TicketingService);
  private readonly tickets = inject(MyTicketsService).list;
  private readonly kept = inject(KeptPaymentsService);
  private readonly backButton = backButtonBlocker();

  protected readonly iconEnum = IconEnum;
  protected readonly steps = SuccessStepAnimation;
  protected readonly zibo = this.config.getConfig('global.image.zibo').ZIBO_JUMP;
  protected readonly hasSubtitle = this.config.getConfig('ticket.purchase.subtitle.show');
  protected readonly stepAnimation = signal(SuccessStepAnimation.LOADING);
  protected readonly order = signal<Order | undefined>(undefined);
  /** The tickets of this order. */
  private readonly stackTickets = computed(() => {
    // The ticket list may still be undefined, which counts as no tickets. The match is by order
    // id, so older tickets in the list don't count.
    const id = this.order()?.id;
    return this.tickets()?.filter(({ ticketOrderLine }) => ticketOrderLine?.order.id === id) ?? [];
  });
  protected readonly hasTickets = computed(() => this.stackTickets().length > 0);
  /** Whether only a mobility card was bought. No ticket comes of it. */
  protected readonly isCard = computed(
    () => this.order()?.lines.length === 1 && !!findCardLine(this.order() ?? null, this.networks.current()),
  );
  protected readonly isFinished = computed(() => this.stepAnimation() === SuccessStepAnimation.FINISHED);
  /**
   * Requires an order of a single line, because the activation takes just the first ticket. That
   * ticket must also still be UNCOMPOSTED.
   */
  protected readonly canValidateAfterPurchase = computed(() => {
    const [ticket] = this.stackTickets();
    return (
      this.isFinished() &&
      this.order()?.lines.length === 1 &&
      !!ticket &&
      getTicketInformation(ticket).state === TicketState.UNCOMPOSTED
    );
  });
  /**
   * The service as found in the current network, or undefined if it isn't there. It decides where
   * the passenger goes next.
   */
  private service?: { id: string };

  async ionViewWillEnter(): Promise<void> {
    this.backButton.block();
    // Resets the animation, since Ionic can keep a page's instance and enter it again.
    this.stepAnimation.set(SuccessStepAnimation.LOADING);
    const { service, order } = this.pages.enter(successLink);
    const isShown = this.pages.followPage();
    this.service = findShopService(this.networks.current(), service?.id);
    this.order.set(order);
    // Started once and used in both races below, so the limit counts from the entry. If finding
    // the order takes 2 seconds, the tickets have 3 left.
    const outOfPatience = wait(PATIENCE).then(() => undefined);
    // An order passed by the opener is used at once. Otherwise the paid order is searched for, and
    // undefined means that none was found in time.
    const paid = order ?? (await Promise.race([this.orders.findPaidOrder(), outOfPatience]));
    if (!paid) return this.goToShop();
    this.order.set(paid);
    // Not awaited here: the conversion has to run while the tickets are being loaded, because they
    // come of it. It catches its own errors, so it can go on unattended after the race.
    const made = this.makeTickets(paid, isShown);
    // For a card the conversion itself is the end of the wait, since a search for tickets would
    // use up the whole limit. Losing the race doesn't stop the loops.
    await Promise.race([this.isCard() ? made : this.findTickets(isShown), outOfPatience]);
    if (this.hasTickets()) {
      this.stepAnimation.set(SuccessStepAnimation.TICKET_RECEIVED);
      await wait(TIME_TO_READ);
    }
    // The passenger may have left during the waits above. Without the check, this old run could
    // end the animation of a later visit.
    if (isShown()) this.stepAnimation.set(SuccessStepAnimation.FINISHED);
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  protected async goToWallet(withActivation = false): Promise<void> {
    // A card isn't in the wallet, so its buyer goes to the cards instead.
    if (this.isCard()) return void (await this.pages.open(cardsLink, {}, { replaceUrl: true }));
    // The ticket's id goes into the wallet link only if activation is asked for. Otherwise, or
    // without a ticket, it is undefined.
    const [ticket] = withActivation ? this.stackTickets() : [];
    const link = this.service ? walletLink(this.service.id, ticket?.id) : pageLink('/');
    await this.pages.open(link, {}, { replaceUrl: true });
  }

  private async goToShop(): Promise<void> {
    await this.pages.open(pageLink(this.service ? SHOP_LINK + this.service.id : '/home'), {}, { replaceUrl: true });
  }

  /** Has the tickets made. Tries again until it works or the page is left: then `PaymentOutcomeService` has them made. */
  private async makeTickets(order: Order, isShown: () => boolean): Promise<void> {
    while (isShown()) {
      try {
        const lines = await this.orders.convertProductToItem(order);
        // Keeps the order's id, by which its tickets are matched, and replaces just the lines with
        // the converted ones.
        this.order.set({ ...order, lines });
        // Comes after the conversion, so that a payment whose tickets aren't made yet stays on
        // record.
        return await this.kept.forget(order.id);
      } catch (error) {
        console.error(error);
        await wait(PAUSE);
      }
    }
  }

  /**
   * Loads the tickets until those of the order are there. The passenger can leave the page earlier, but on it they see when the
   * tickets have come.
   */
  private async findTickets(isShown: () => boolean): Promise<void> {
    while (isShown() && !this.hasTickets()) {
      // A failed load is logged and doesn't end the loop, so a short loss of the network costs one
      // try.
      await inTime(this.ticketing.getTickets()).catch((error: unknown) => console.error(error));
      // Looks again before pausing, so that the loop ends at once when the load has brought the
      // tickets.
      if (!this.hasTickets()) await wait(PAUSE);
    }
  }
}
