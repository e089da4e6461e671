/*
 * Takes the owner's name from the app's form and the card from the provider's fields, and pays the
 * cart with both. `submit` checks the input, has a payment method built around the number field,
 * and hands it to the checkout together with a callback. That callback, `end`, shows the toasts
 * and closes the sheet with the result. The card's id at the provider is known only after the
 * confirmation, so it is read in the callback and not earlier.
 */
import { Component, computed, DestroyRef, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { CheckoutService } from '@core/payment/checkout/checkout.service';
import { PaymentCheckComponent } from '@core/payment/outcome/payment-check.component';
import { TranslatePipe } from '@ngx-translate/core';
import { CardFieldsComponent } from './card-fields.component';
import type { DIRECT_PAYMENT } from './cb-direct-payment.sheet';
import { CbPaymentService } from './cb-payment.service';
import { CbService } from './cb.service';

/** Pays the cart with a bank card that the passenger types in, and may also save. */
@Component({
  selector: 'app-cb-direct-payment',
  imports: [
    CardFieldsComponent,
    DsButtonComponent,
    DsInputFieldComponent,
    DsInputTextComponent,
    ModalComponent,
    PaymentCheckComponent,
    PricePipe,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './cb-direct-payment.component.html',
  styleUrls: ['../../shop/product/sheet-parts.scss', './cb-direct-payment.component.scss'],
})
export class CbDirectPaymentComponent {
  private readonly users = inject(UserLoaderService);
  private readonly cards = inject(CbService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly toaster = inject(ToasterService);
  private readonly refusing = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NOT_OK;
  private readonly sheet = thisSheet<typeof DIRECT_PAYMENT>();
  protected readonly checkout = inject(CheckoutService);
  /**
   * Reading this before the view holds the fields throws, so the constructor must not touch it.
   */
  private readonly fields = viewChild.required(CardFieldsComponent);

  /** The service whose wallet shows the tickets once they are paid. */
  readonly service = input<{ id: string }>();

  protected readonly iconEnum = IconEnum;
  /**
   * Read once, when the sheet is created: a card that is listed later doesn't change it.
   */
  protected readonly userHasPaymentCards = this.cards.cards().length > 0;
  protected readonly saveCard = signal(false);
  protected readonly setCardAsDefault = signal(false);
  protected readonly form = inject(NonNullableFormBuilder).group({
    cardHolder: ['', [Validators.required, Validators.minLength(3)]],
  });
  /**
   * A `computed` can't follow the form itself, so its status becomes a signal. The initial value
   * is needed because `statusChanges` reports only later changes.
   */
  private readonly formStatus = toSignal(this.form.statusChanges, { initialValue: this.form.status });
  /** Whether the phone's keyboard is open. It leaves room for the fields only, so the rest is hidden. */
  protected readonly isKeyboardOn = signal(false);
  protected readonly isSubmitEnabled = computed(() => this.formStatus() === 'VALID' && this.fields().isValid());

  constructor() {
    // `follow` returns a function, which runs when the component is destroyed.
    inject(DestroyRef).onDestroy(inject(KeyboardService).follow((isShown) => this.isKeyboardOn.set(isShown)));
  }

  /** The first card that a passenger saves always becomes the default one. */
  protected saveCardChange(isSaved: boolean): void {
    this.saveCard.set(isSaved);
    // Removing the tick also withdraws the default. With a card already listed, ticking gives
    // false here: `true && !true`.
    this.setCardAsDefault.set(isSaved && !this.userHasPaymentCards);
  }

  protected readonly submit = busy(async (): Promise<void> => {
    const card = this.fields().cardNumber();
    const name = this.form.getRawValue().cardHolder.trim();
    // If the passenger can't be loaded, the address counts as missing and leads to the alert
    // below, instead of a rejection.
    const email = (await this.users.getReady().catch(() => null))?.email;
    // The form's rules count spaces, so a name of three spaces passes them; after `trim` it is
    // empty and stops here. Nothing has been paid by then, and the sheet stays open for another
    // try.
    if (!card || !name || !email) {
      return this.toaster.enabled({ type: ToastType.ALERT, content: 'quenvo.core.shop.noCardDirectPayment.validationFailed' });
    }
    // This only builds the method and sends nothing. Both choices are passed as they are now, so a
    // later change of a tick doesn't reach this payment.
    const method = this.cardPayment.payOnce(card, { name, email }, this.saveCard(), this.setCardAsDefault());
    await this.checkout.pay(this.sheet, (isPaid) => this.end(isPaid, method.getStripeCardId()), method, this.service());
  });

  /**
   * Tells three results apart: true, false, and undefined when the outcome isn't known. The last
   * one shows no toast and goes on to the opener unchanged.
   */
  private async end(paymentSucceeded: boolean | undefined, card?: string): Promise<void> {
    // An unknown result doesn't count as saved, so the card's id is then held back, as it is when
    // a paid card wasn't to be saved.
    const isSaved = !!paymentSucceeded && this.saveCard();
    if (isSaved)
      this.toaster.enabled({ type: ToastType.CONFIRM, content: 'quenvo.core.shop.noCardDirectPayment.cardHasBeenSaved' });
    // The comparison with false is strict on purpose: `!paymentSucceeded` would also report an
    // unknown result as a refusal.
    if (paymentSucceeded === false) this.handlePaymentError();
    await this.sheet.close({ paymentSucceeded, stripeCardId: isSaved ? card : undefined });
  }

  private handlePaymentError(): void {
    const content = 'quenvo.core.shop.noCardDirectPayment.errorCreatingOrder';
    this.toaster.enabled({ type: ToastType.ALERT, priority: 1, time: 5000, image: this.refusing, content });
  }
}
