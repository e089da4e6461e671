/*
 * Turns a tap on the wallet or on a saved card into one `chosen` event, and passes the wish for a
 * new card on as `addCard`; it pays nothing itself. Two separate loads feed the template. The
 * cards drive the loading frame, and the wallet's button joins the list of saved cards once its
 * own value is there.
 */
import { Component, inject, output } from '@angular/core';
import { PricePipe } from '@core/design/display/price.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { PaymentCard } from '@core/foundation/passenger/user-state';
import { JackpotPaymentService } from '@core/payment/wallet/jackpot-payment.service';
import { TranslatePipe } from '@ngx-translate/core';
import { AddCreditCardComponent } from './add-credit-card.component';
import { CbPaymentService } from './cb-payment.service';
import type { CardModalResult } from './payment-method.sheet';
import { SavedCardsComponent } from './saved-cards.component';

/** Lets the passenger choose the wallet, a saved card or a new one. */
@Component({
  selector: 'app-card-choice',
  imports: [AddCreditCardComponent, IconComponent, LoadedComponent, PricePipe, SavedCardsComponent, TranslatePipe],
  template: `
    <p>{{ 'payments.subtitle' | translate }}</p>
    <app-loaded [of]="cards">
      <div places class="place is-loading"></div>
      <app-saved-cards [hasOther]="!!wallet.value()?.hasJackpot" (choose)="choiceCard($event)">
        @if (wallet.value(); as wallet) {
          <button type="button" (click)="choiceJackpot(wallet.balance.amount)">
            <img alt="" src="/libs/core/assets/images/payment/card-cagnotte.png" />
            <span class="select">
              <span>
                {{ 'jackpot.myJackpot' | translate }}
                <b>{{ wallet.balance.amount / 100 | price: wallet.balance.currencyCode }}</b>
              </span>
              <app-icon [icon]="iconEnum.FAR.faCheckCircle" />
              {{ 'payments.select' | translate }}
            </span>
          </button>
        }
      </app-saved-cards>
    </app-loaded>
    <app-add-credit-card (addCard)="addCard.emit()" />
  `,
  styleUrl: './card-choice.component.scss',
})
export class CardChoiceComponent {
  private readonly payment = inject(JackpotPaymentService);
  private readonly cardPayment = inject(CbPaymentService);

  readonly chosen = output<CardModalResult>();
  readonly addCard = output();

  protected readonly iconEnum = IconEnum;
  /**
   * This value goes to the loading frame as a whole, so the placeholder there depends on the cards
   * and not on the wallet.
   */
  protected readonly cards = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  /** Loaded apart from the cards, so that these show at once, and even if the wallet can't be loaded. */
  protected readonly wallet = loaded(thisPassenger(), async () => {
    // Both requests run at the same time, and the wallet has a value only when both succeed: one
    // rejection is enough to leave its button out.
    const [cards, { walletBalanceWithCurrency }] = await Promise.all([
      this.payment.isJackpotActivated(),
      this.payment.getJackpot(10, 0),
    ]);
    // The first answer is a list, so an empty one means `hasJackpot` is false. The amount counts
    // hundredths: 1250 reaches the price pipe as 12.5.
    return { hasJackpot: cards.length > 0, balance: walletBalanceWithCurrency };
  });

  protected choiceCard({ id }: PaymentCard): void {
    this.chosen.emit({ card: id });
  }

  /**
   * Takes the amount undivided, as the template passes it: a balance shown from 12.5 is emitted as
   * 1250.
   */
  protected choiceJackpot(walletBalance: number): void {
    this.chosen.emit({ jackpot: 'cagnotte', walletBalance });
  }
}
