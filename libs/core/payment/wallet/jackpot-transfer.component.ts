/*
 * Leads the passenger through a transfer, with `currentStep` deciding which part of the sheet is
 * current. Choosing a receiver moves on to the amount at once, while the name behind a typed
 * address is looked up in the background. `transferCredit` hands the amount and the receiver to
 * the wallet service, which reports back through `end`. Success leads to the confirmation; another
 * outcome closes the sheet, with a message if the shop gave a reason. Amounts here are in major
 * units, and the service turns them into cents.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { WalletTransferState } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { PriceService } from '@core/design/display/price.service';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FindPassengerComponent } from '@core/design/scanner/find-passenger.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { fullName } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { PaymentCheckComponent } from '@core/payment/outcome/payment-check.component';
import { TranslatePipe } from '@ngx-translate/core';
import { readAmount } from './amount';
import { AmountComponent } from './amount.component';
import { JackpotPaymentService } from './jackpot-payment.service';
import { JackpotStep } from './jackpot-step';
import type { JACKPOT_TRANSFER } from './jackpot-transfer.sheet';

/**
 * Translation keys for the refusals that have a message of their own. `end` falls back to a
 * general message for a state that isn't listed.
 */
const REFUSALS: Partial<Record<WalletTransferState, string>> = {
  INSUFFICIENT_BALANCE: 'jackpot.insufficientBalance',
  AMOUNT_NOT_FOUND: 'jackpot.invalidAmount',
  AMOUNT_NOT_VALID: 'jackpot.invalidAmount',
  NOT_ALLOWED_TO_SAME_ACCOUNT: 'tickets.transfer.sendToMe',
  RECEIVER_AND_EMAIL_NOT_EXIST: 'jackpot.noUserFound',
  USER_NO_WALLET_CARD: 'jackpot.noUserFound',
  INVALID_TRANSFER_ARGS: 'jackpot.invalidArgs',
};

/** Sends money to another wallet in three steps: the receiver, the amount, the confirmation. */
@Component({
  selector: 'app-jackpot-transfer',
  imports: [
    AmountComponent,
    DsButtonComponent,
    FindPassengerComponent,
    IconComponent,
    ModalComponent,
    PaymentCheckComponent,
    PricePipe,
    TranslatePipe,
  ],
  templateUrl: './jackpot-transfer.component.html',
  styleUrl: './jackpot-sheet.scss',
})
export class JackpotTransferComponent {
  private readonly users = inject(UserService);
  private readonly wallet = inject(JackpotPaymentService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly prices = inject(PriceService);
  private readonly sheet = thisSheet<typeof JACKPOT_TRANSFER>();

  readonly step = input.required<JackpotStep>();
  readonly amountJackpotBallance = input.required<number>();
  readonly specificUser = input<OtherPassenger>();
  readonly callback = input<() => void>();

  protected readonly iconEnum = IconEnum;
  protected readonly steps = JackpotStep;
  /**
   * Starts from the opener's step and can be set from here. It would go back to the input's value
   * if that input changed.
   */
  protected readonly currentStep = linkedSignal(this.step);
  /** The e-mail address that was typed, or the passenger whom a scanned code or the opener of the sheet has named. */
  protected readonly receiver = linkedSignal<string | OtherPassenger | undefined>(this.specificUser);
  protected readonly isReceiverTyped = computed(() => typeof this.receiver() === 'string');
  /**
   * For a typed address this is the address itself, so it must travel with `isReceiverTyped`,
   * which tells the service whether to send it as an e-mail or as an id.
   */
  private readonly getReceiverId = computed(() => {
    const receiver = this.receiver();
    return typeof receiver === 'object' ? receiver.userId : receiver;
  });
  /** Name of the passenger who has the typed e-mail address. The transfer doesn't wait for it. */
  private readonly userFound = signal<{ email: string; firstName: string | null; lastName: string | null } | undefined>(
    undefined,
  );
  /**
   * The found name counts only if it belongs to the current address. If the passenger changes the
   * address while the first lookup is running, its late answer doesn't match, and the new address
   * is shown instead of a wrong name.
   */
  protected readonly getReceiverName = computed(() => {
    const receiver = this.receiver();
    const named = typeof receiver === 'string' && this.userFound()?.email === receiver ? this.userFound() : receiver;
    return typeof named === 'object' ? fullName(named) : named;
  });

  protected readonly range = computed(() => ({ min: 0, max: this.amountJackpotBallance() }));
  protected readonly typed = signal(String(inject(ConfigService).getConfig('account.jackpot.range').min));
  protected readonly price = computed(() => readAmount(this.typed()));
  /**
   * The whole balance may be sent: with 20 in the wallet, 20 is valid and 20.01 isn't. Null means
   * that the typed text isn't an amount.
   */
  protected readonly isAmountValid = computed(() => {
    const price = this.price();
    return price !== null && price <= this.amountJackpotBallance();
  });

  protected checkUser(receiver: string | OtherPassenger): void {
    this.receiver.set(receiver);
    this.currentStep.set(JackpotStep.AMOUNT_STEP);
    if (typeof receiver === 'string') void this.findUser(receiver);
  }

  protected modifyUser(): void {
    this.receiver.set(undefined);
    this.currentStep.set(JackpotStep.CHOOSE_USER);
  }

  protected readonly transferCredit = busy(async () => {
    const [price, receiver] = [this.price(), this.getReceiverId()];
    // Catches both null and 0, so an unreadable amount and an empty transfer get the same message
    // and nothing is sent.
    if (!price) {
      const value = this.prices.format(0);
      return this.toaster.enabled({ content: this.i18n.instant('jackpot.amountTransferError', { value }) });
    }
    if (!receiver) return;
    const transfer = { amount: price, receiver, isByEmail: this.isReceiverTyped() };
    await this.wallet.transferCredit(this.sheet, (state) => this.end(state), transfer);
  });

  /**
   * An undefined state means that the result isn't known. The sheet then closes without a message
   * from here, as neither success nor refusal could be claimed.
   */
  private async end(state?: WalletTransferState): Promise<void> {
    if (state === WalletTransferState.SUCCESS) return this.currentStep.set(JackpotStep.OK_STEP);
    if (state) this.toaster.enabled({ content: REFUSALS[state] ?? 'jackpot.transferError' });
    await this.sheet.close();
  }

  protected completedProcessConfirm(): void {
    this.callback()?.();
    void this.sheet.close();
  }

  private async findUser(email: string): Promise<void> {
    const answer = await this.users.getUserByEmail(email).catch(() => null); // the address is then shown in place of the name
    const user = answer?.data?.userByEmail;
    // The typed address comes last so that it wins over one in the answer: `getReceiverName`
    // compares it with the receiver.
    if (user) this.userFound.set({ ...user, email });
  }
}
