/*
 * Opens payment sheets and runs wallet and card calls from a list of buttons, then prints what
 * each one resolves to. Buttons to sign in and out are always there; the rest appears once there
 * is a current user. A click passes the entry's `open` to `run`, which awaits it and writes the
 * result to `answer`. The deposit section writes to the same signal when its payment ends, so the
 * page shows the latest result of either.
 */
import { Component, inject, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalService } from '@core/foundation/modals/modal.service';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { CbPaymentService } from './card/cb-payment.service';
import { providerIdOf } from './card/card-picture';
import { CARD_MODAL } from './card/payment-method.sheet';
import { PaymentActionsComponent } from './checkout/payment-actions.component';
import { JACKPOT_CREDIT } from './wallet/jackpot-credit.sheet';
import { JackpotPaymentService } from './wallet/jackpot-payment.service';
import { JackpotStep } from './wallet/jackpot-step';

/** Shows what no screen opens. The account "complete@example.org" has cards and a wallet. */
@Component({
  selector: 'app-payment-demo',
  imports: [DsButtonComponent, PaymentActionsComponent],
  template: `
    <section>
      <h2>Signed in: {{ users.current()?.email ?? 'nobody' }}</h2>
      <app-ds-button text="Sign in" background="var(--yd-primary)" (clickElement)="auth.openCredentials()" />
      <app-ds-button text="Sign out" background="var(--yd-primary)" (clickElement)="signOut.signOut()" />
    </section>
    @if (users.current()) {
      <section>
        @for (entry of entries; track entry.text) {
          <app-ds-button background="var(--yd-primary)" [text]="entry.text" (clickElement)="run(entry.open)" />
        }
        <p role="status">{{ answer() }}</p>
      </section>
      <section>
        <h2>The cart as a deposit</h2>
        <app-payment-actions
          additionalCGVText="payments.addSubTitleDeposit"
          [orderIsDeposit]="true"
          (paymentEnd)="answer.set('Paid: ' + $event)"
        />
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: 12px;
      align-content: start;
    }
  `,
})
export class PaymentDemo {
  protected readonly auth = inject(AuthService);
  protected readonly signOut = inject(SignOutService);
  /**
   * `current()` decides in the template whether the entries and the deposit section are rendered.
   */
  protected readonly users = inject(UserService);
  private readonly modals = inject(ModalService);
  private readonly shops = inject(ShopsService);
  private readonly cards = inject(CbPaymentService);
  private readonly wallet = inject(JackpotPaymentService);

  /**
   * Holds one text at a time: a new answer replaces the former one.
   */
  protected readonly answer = signal('');
  /**
   * The template tracks the entries by `text`, so two entries must not share one. `open` is a
   * function, so that nothing is requested before the click.
   */
  protected readonly entries: { text: string; open: () => Promise<unknown> }[] = [
    { text: 'Choose a card or the wallet', open: () => this.modals.ask(CARD_MODAL, { step: 'choice' }) },
    { text: 'Add a card, or go on without', open: () => this.modals.ask(CARD_MODAL, { step: 'home', isOptionnal: true }) },
    { text: 'Add a card for a deposit', open: () => this.modals.ask(CARD_MODAL, { step: 'home', isDeposit: true }) },
    { text: 'Save a card that the provider knows', open: () => this.saveKnownCard() },
    {
      text: 'Fill the wallet by any means',
      open: () => this.modals.ask(JACKPOT_CREDIT, { step: JackpotStep.MEAN_PAYMENT_CHOICE_STEP }),
    },
    { text: 'Make the wallet the default way to pay', open: () => this.makeWalletDefault() },
  ];

  constructor() {
    // Loads the record of a passenger who is signed in already: nothing else on this page does.
    if (this.users.isConnected()) void this.users.getReady();
  }

  /**
   * A sheet that resolves to undefined is shown as "Answer: null", because
   * `JSON.stringify(undefined)` would give no JSON text. `??` leaves false as it is, so a declined
   * call reads "Answer: false".
   */
  protected async run(open: () => Promise<unknown>): Promise<void> {
    this.answer.set(`Answer: ${JSON.stringify((await open()) ?? null)}`);
  }

  /**
   * Loads the cards first and takes the first one of the list. The provider's id of that card goes
   * into the call together with the id of the current shop; `??` keeps the argument a string if
   * there is no such id.
   */
  private async saveKnownCard(): Promise<boolean | undefined> {
    const [card] = await this.cards.loadCards();
    return this.cards.createSecuredPaymentCardStripe(false, '', providerIdOf(card) ?? '', this.shops.getShopId());
  }

  /**
   * The order of the calls matters: the default is set, `isJackpotActivated` is awaited once more,
   * and only then is the answer read. The results of both `isJackpotActivated` calls are dropped,
   * so the button shows what `isJackpotDefaultPaymentMethod` returns at the end.
   */
  private async makeWalletDefault(): Promise<boolean> {
    await this.wallet.isJackpotActivated();
    await this.wallet.setJackpotDefaultPaymentMethod();
    await this.wallet.isJackpotActivated();
    return this.wallet.isJackpotDefaultPaymentMethod();
  }
}
