import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { isAt } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserChecksService } from '@core/identity/user/user-checks.service';
import { jackpotLink } from '@core/payment/wallet/jackpot-link';
import { walletLink } from '@core/shop/buy/shop-link';
import { ShopsService } from '@core/shop/order/shops.service';
import { successLink } from '@core/shop/result/result-links';
import type { KeptPayment, PaymentWish } from '@core/shop/order/kept-payments.service';
import { isLeft, type Outcome, type PaymentKind } from './payment-outcome';

const TEXTS: Record<Outcome, string> = {
  paid: 'payments.outcome.paid',
  refused: 'payments.outcome.refused',
  absent: 'payments.outcome.absent',
  waiting: 'payments.outcome.unknown',
  unknown: 'payments.outcome.unknown',
  unsent: 'other.needConnectionToPayment',
  underWay: 'payments.outcome.underWay',
  formerPaid: 'payments.outcome.formerPaid',
};

/** Tells passengers the outcome of a payment, in the same words for every kind. */
@Service()
export class PaymentNewsService {
  private readonly modals = inject(ModalService);
  private readonly location = inject(Location);
  private readonly pages = inject(PagesService);
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsService);
  private readonly checks = inject(UserChecksService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);

  /** Shows a message to a passenger who still has the sheet open in which they pay. */
  tell({ kind }: Pick<PaymentWish, 'kind'>, outcome: Outcome): void {
    this.toaster.enabled({ id: 'payment', content: this.write(kind, outcome), priority: 2, time: 8000 });
  }

  /** Shows a message to a passenger who is elsewhere in the app, with a button that leads to the payment. */
  tellElsewhere(payment: KeptPayment, outcome: Outcome): void {
    const { kind } = payment;
    // `checkDebts` shows a message of its own.
    if (kind === 'debt' && outcome === 'paid') return void this.checkDebts();
    if (this.isShown(kind, outcome)) return;
    const callback = () => void this.modals.closeAll().then(() => this.lead(payment, outcome));
    const text = kind === 'cart' && outcome !== 'paid' ? 'payments.waiting.open' : 'payments.outcome.see';
    const content = this.write(kind, outcome);
    this.toaster.enabled({ id: 'payment', priority: 2, time: 10_000, content, actions: [{ text, callback }] });
  }

  /** Opens what shows the outcome: the tickets, the cart, the unpaid journeys or the wallet. */
  async lead({ kind, order, shopId, service }: KeptPayment, outcome: Outcome): Promise<unknown> {
    const shop = findShopService(this.networks.current(), service?.id);
    if (kind === 'debt') return this.checks.showBaseDebtModal();
    if (kind !== 'cart') return this.pages.open(kind === 'purchase' && shop ? walletLink(shop.id) : jackpotLink, {});
    return outcome === 'paid' ? this.pages.open(successLink, { order, shopId, service }) : this.shops.openCart(shop);
  }

  /** Whether the passenger sees the outcome already: the wallet's page shows a top-up that waits. */
  private isShown(kind: PaymentKind, outcome: Outcome): boolean {
    return kind === 'top-up' && outcome === 'waiting' && isAt(jackpotLink, this.location.path());
  }

  private write(kind: PaymentKind, outcome: Outcome): string {
    const what = this.i18n.instant(`payments.outcome.${kind === 'transfer' ? 'transfer' : 'payment'}`);
    if (isLeft(kind, outcome)) return this.i18n.instant(`${kind === 'top-up' ? 'jackpot' : 'payments'}.waiting.title`);
    return this.i18n.instant(TEXTS[outcome], { what });
  }

  private checkDebts(): void {
    this.checks.getDebtAndCheck().catch((error: unknown) => console.error(error)); // the next start checks the debts again
  }
}
