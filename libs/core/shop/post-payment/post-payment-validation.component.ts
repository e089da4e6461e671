/*
 * Lets a passenger buy one product straight from a sheet. The means of payment are loaded first
 * and decide which method is preselected and whether the swipe is enabled. A swipe runs the checks
 * of the chosen method, which either lead to the purchase or put a question in a toast; an answer
 * to that toast may start the same purchase later. The end of a payment reports it, opens the
 * result page if it is paid, and closes the sheet. A flag and a timer keep track of the open or
 * planned question, so that it doesn't outlive the sheet.
 */
import { Component, computed, DestroyRef, effect, inject, input, signal, untracked, viewChild, type OnInit } from '@angular/core';
import type { QuantityEnum } from '@core/design/cards/quantity-enum';
import { DsQuantityComponent } from '@core/design/cards/quantity.component';
import { DatePostPaymentPipe } from '@core/design/display/date-post-payment.pipe';
import { PricePipe } from '@core/design/display/price.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CARD_MODAL } from '@core/payment/card/payment-method.sheet';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { PaymentCheckComponent } from '@core/payment/outcome/payment-check.component';
import { boundsOf, stepQuantity } from '@core/shop/product/step-quantity';
import { postSuccessLink } from '@core/shop/result/result-links';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';
import { DirectPurchaseService, type DirectMethod, type PaymentMeans } from './direct-purchase.service';

const { ADD_TO_CART, REMOVE_FROM_CART, ADD_PAYMENT_INFO, PURCHASE } = AnalyticsEvents.ECOMMERCE;

/**
 * How long the hint about an inactive wallet stays, in milliseconds. The question that follows it
 * waits for this time too.
 */
const HINT_MS = 5000;
/** A little longer than a toast takes to leave the screen, in milliseconds. */
const LEAVING_MS = 500;

/** Sheet for a purchase without the cart: the number of passengers, and payment from the wallet at once or by card next month. */
@Component({
  selector: 'app-validation',
  imports: [
    DatePostPaymentPipe,
    DsQuantityComponent,
    IonToggle,
    LoadedComponent,
    ModalComponent,
    PaymentCheckComponent,
    PricePipe,
    SwipeToActionComponent,
    TranslatePipe,
  ],
  templateUrl: './post-payment-validation.component.html',
  styleUrls: ['../product/sheet-parts.scss', './post-payment-validation.component.scss'],
  providers: [DirectPurchaseService],
})
export class PostPaymentValidationComponent implements OnInit {
  private readonly purchases = inject(DirectPurchaseService);
  private readonly cards = inject(CbPaymentService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly pages = inject(PagesService);
  private readonly modals = inject(ModalService);
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  private readonly sheet = thisSheet();
  private readonly swipe = viewChild.required(SwipeToActionComponent);

  readonly product = input.required<ProductVariant>();
  readonly service = input.required<Service>();

  protected readonly quantityProduct = signal(1);
  protected readonly isWalletPayment = signal(false);
  /**
   * Loaded for the price of one passenger. Whether the wallet covers more passengers is worked out
   * again in isCovered.
   */
  protected readonly means = loaded(thisPassenger(), () => this.purchases.loadMeans(this.product().priceWithTax));

  private readonly fields = computed(() => this.product().product.customFields);
  protected readonly bounds = computed(() => ({ ...boundsOf(this.fields()), min: this.fields()?.minPassengers ?? 1 }));
  /** In minor units. */
  protected readonly total = computed(() => this.product().priceWithTax * this.quantityProduct());
  /** Whether a card was saved since the sheet opened. */
  private readonly hasNewCard = signal(false);
  /**
   * Also true while the means are still loading, so the swipe stays disabled for a card until one
   * is known.
   */
  private readonly userHasNoCardYet = computed(() => !this.hasNewCard() && !this.means.value()?.hasCard);
  /**
   * Follows the quantity. With a balance of 500 and a price of 160, three passengers (480) are
   * covered and four (640) are not. An unknown balance counts as 0.
   */
  private readonly isCovered = computed(() => (this.means.value()?.balance ?? 0) >= this.total());
  /**
   * A purchase started from a toast runs without onEnd, so the swipe has to be blocked here.
   * During a purchase started by the swipe, onEnd is busy as well and the swipe isn't disabled for
   * that reason. Both fields are assigned further down, which works because a computed runs only
   * when it is read.
   */
  protected readonly disableSwiper = computed(() => {
    const isBuyingByAnswer = this.createOrder.isBusy() && !this.onEnd.isBusy();
    return isBuyingByAnswer || !(this.isWalletPayment() ? this.isCovered() : !this.userHasNoCardYet());
  });

  /** Whether a toast asks a question about this purchase. The toast is removed when the sheet closes. */
  private isAsking = false;
  /**
   * Timer of a card question that waits for a hint to go. It is cleared when the passenger
   * switches the method or the sheet closes, or the question would appear without its reason.
   */
  private question?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      const means = this.means.value();
      // Untracked, so that only new means lead to a suggestion. Otherwise the product read in
      // suggest would become a dependency too.
      if (means) untracked(() => this.suggest(means));
    });
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.question);
      // Removes the toast only if it is this sheet's question. Another message, such as a failed
      // payment, stays visible after the sheet has closed.
      if (this.isAsking) this.toaster.disable();
      this.eventAnalytics(REMOVE_FROM_CART, false);
    });
  }

  /**
   * The event reads the product, a required input, which has no value yet in the constructor.
   */
  ngOnInit(): void {
    this.eventAnalytics(ADD_TO_CART);
  }

  protected changeQuantity(step: QuantityEnum): void {
    this.quantityProduct.update((quantity) => {
      const next = stepQuantity(quantity, step, this.fields());
      // The lower bound is applied to steps down only. With a minimum of 2, a step from 2 to 1
      // gives 2 again.
      return next < quantity ? Math.max(next, this.bounds().min) : next;
    });
  }

  /**
   * The old question and its timer go first, because a toast shown before disable would be removed
   * with them. An uncovered wallet stays selected after the refusal; it is disableSwiper that
   * prevents the payment.
   */
  protected setToggle(isWallet: boolean): void {
    clearTimeout(this.question);
    this.isWalletPayment.set(isWallet);
    this.toaster.disable();
    this.isAsking = false;
    if (isWallet && !this.isCovered()) this.refuse('quenvo.core.modal.validation.needWallet');
    if (!isWallet && this.userHasNoCardYet()) this.displayAddCardToaster();
  }

  /** Buys the product after a swipe. If nothing is sent and the sheet stays open, the passenger can swipe again. */
  protected readonly onEnd = busy(async () => {
    // A failed card check ends up as undefined, like an open question, so the swipe is released
    // below and can be repeated.
    const method = await this.findMethod().catch((error: unknown) => {
      console.error(error);
      this.toaster.enabled({ content: 'other.checkConnection' });
    });
    if (method) await this.createOrder(method);
    else this.swipe().release();
  });

  /** Undefined without a connection, or if the passenger has to answer a question first. */
  private async findMethod(): Promise<DirectMethod | undefined> {
    if (!this.internet.checkNetworkState()) {
      this.toaster.enabled({ content: 'other.needConnectionToPayment' });
      return undefined;
    }
    if (this.isWalletPayment()) return 'wallet';
    // An expired card can't pay, so "no" closes the sheet. A card that fails the next check can
    // still be used: there "no" goes on with the purchase.
    if (await this.cards.isCardExpired()) {
      this.ask('expired-card', 'payments.cardExpiredToasterRedirect', this.seeCards, this.close);
      return undefined;
    }
    if (await this.cards.checkIfCardCanPurchase()) return 'post-payment';
    this.ask('expired-card', 'payments.cardWillExpireToaster', this.seeCards, () => this.createOrder('post-payment'));
    return undefined;
  }

  /**
   * Runs either inside onEnd or from the answer to a toast, so it releases the swipe itself if
   * nothing was sent.
   */
  protected readonly createOrder = busy(async (method: DirectMethod) => {
    const [product, service] = [this.product(), this.service()];
    // Handles three outcomes: true opens the result page, false shows an error, and undefined
    // shows no error, because the payment may have gone through. The sheet closes after each of
    // them.
    const end = async (isPaid?: boolean, orderId = '') => {
      if (isPaid) {
        this.eventAnalytics(ADD_PAYMENT_INFO, true, method);
        this.eventAnalytics(PURCHASE);
        await this.pages.open(postSuccessLink, { service, orderId });
      } else {
        this.eventAnalytics(REMOVE_FROM_CART, false);
        if (isPaid === false) this.toaster.enabled({ content: 'errors.errorPayment' });
      }
      await this.sheet.close();
    };
    const isSent = await this.purchases.buy(this.sheet, end, { product, quantity: this.quantityProduct(), method, service });
    if (!isSent && this.sheet.isOpen()) this.swipe().release();
  });

  /** Chooses the wallet if it can pay. If there is no card either, asks for one. */
  private suggest({ balance = 0, hasWallet, hasCard }: PaymentMeans): void {
    if (hasWallet) this.isWalletPayment.set(true);
    // The wallet has enough money for one passenger but isn't activated. With a price of 160, a
    // balance of 500 and hasWallet false lead here; a balance of 100 doesn't.
    const isInactive = !hasWallet && balance >= this.product().priceWithTax;
    if (isInactive) this.refuse('quenvo.core.modal.validation.needWalletActivation', HINT_MS);
    if (hasCard || hasWallet) return;
    // The question comes once the hint has gone. Earlier, it would replace the hint at once.
    if (isInactive) this.question = setTimeout(() => this.displayAddCardToaster(), HINT_MS + LEAVING_MS);
    else this.displayAddCardToaster();
  }

  private displayAddCardToaster(): void {
    this.ask('manage-field', 'quenvo.core.modal.validation.needCb', this.addCard, this.close);
  }

  private readonly close = () => this.sheet.close();

  private readonly seeCards = async () => {
    await this.pages.open(pageLink('/account/payments'), {});
    await this.sheet.close();
  };

  /**
   * A dismissed card sheet gives no answer, which counts as no card, and this sheet closes as
   * well. The means aren't loaded again after a new card, so hasNewCard is what enables the swipe.
   */
  private readonly addCard = async () => {
    const { card, coming } = (await this.modals.ask(CARD_MODAL, { step: 'home' })) ?? {};
    if (!card && !coming) return this.sheet.close();
    await coming; // the card can't pay before it is in the list of saved cards
    this.hasNewCard.set(true);
  };

  /**
   * The callbacks must be in the order of the actions, "no" before "yes". The flag is cleared
   * before the answer is acted on: a purchase started here may show its own error and close the
   * sheet, and a flag still set would remove that error.
   */
  private ask(id: string, content: string, yes: () => Promise<unknown>, no: () => Promise<unknown>): void {
    const answer = (act: () => Promise<unknown>) => () => {
      this.isAsking = false;
      void act();
    };
    this.isAsking = true;
    this.toaster.enabled(
      {
        id,
        content,
        type: ToastType.CONFIRM,
        priority: 1,
        image: this.zibo.ZIBO_ASK,
        actions: [{ text: 'other.no' }, { text: 'other.yes' }],
      },
      [answer(no), answer(yes)],
    );
  }

  private refuse(content: string, time?: number): void {
    this.toaster.enabled({ content, time, image: this.zibo.ZIBO_NOT_OK });
  }

  /**
   * Turns minor units into a number with two decimals, such as 165 into 1.65. Without an item the
   * list is empty, and payment_type is left out unless a method is given.
   */
  private eventAnalytics(event: typeof ADD_TO_CART, withItem = true, payment_type?: DirectMethod): void {
    const { id: item_id, name: item_name, currencyCode, priceWithTax } = this.product();
    const value = Number((priceWithTax / 100).toFixed(2));
    const item = { item_id, item_name, quantity: this.quantityProduct(), price: value, item_category: 'post_paiement' };
    const purchase = { currency: currencyCode.toUpperCase(), value, items: withItem ? [item] : [] };
    void this.analytics.sendEvent(event, { ...purchase, ...(payment_type && { payment_type }) });
  }
}
