/*
 * Sends a typed coupon code to the cart and shows what came of it. The submit handler reads the
 * form, clears the earlier error and gives the cart service two callbacks, one for success and one
 * for failure. The accepted codes are held in this component alone, so a new instance starts with
 * an empty list.
 */
import { afterNextRender, Component, ElementRef, inject, Injector, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { busy } from '@core/foundation/loading/busy.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { TranslatePipe } from '@ngx-translate/core';

/** A field for a coupon's code, and the list of the accepted ones. */
@Component({
  selector: 'app-coupon',
  imports: [DsButtonLightComponent, FormInputComponent, IconComponent, SpinnerComponent, TranslatePipe],
  templateUrl: './coupon.component.html',
  styleUrl: './coupon.component.scss',
})
export class CouponComponent {
  private readonly changes = inject(CartChangesService);
  private readonly toaster = inject(ToasterService);

  protected readonly iconEnum = IconEnum;
  protected readonly redeemForm = inject(NonNullableFormBuilder).group({ redeem: ['', Validators.required] });
  protected readonly displayReduction = signal(false);
  protected readonly errorReduction = signal(false);
  /** Codes that were accepted since the cart was opened. */
  protected readonly coupons = signal<string[]>([]);

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  protected toggleReducField(): void {
    this.displayReduction.update((isOpen) => !isOpen);
    // The signal already has its new value here, so only opening the field scrolls, not closing
    // it.
    if (this.displayReduction()) this.comeIntoView();
  }

  protected readonly applyCouponCode = busy(async () => {
    // Read once before the request, so the code added to the list is the one that was sent, even
    // if the field changes meanwhile.
    const { redeem } = this.redeemForm.getRawValue();
    this.errorReduction.set(false);
    await this.changes.applyCoupon(redeem, {
      done: (isLate) => {
        if (isLate) this.toaster.enabled({ content: 'errors.doneAfterAll' });
        // Builds a new array, because a signal compares by reference and wouldn't notify its
        // readers of a push into the old one.
        this.coupons.update((coupons) => [...coupons, redeem]);
        this.displayReduction.set(false);
        this.redeemForm.reset();
      },
      failed: (fate) => {
        // The shop hasn't refused the code, so it stays in the field for another try.
        if (fate !== 'refused') return this.toaster.enabled({ content: 'other.checkConnection' });
        this.toaster.enabled({ content: 'payments.errors.coupon_invalid' });
        this.errorReduction.set(true);
        this.comeIntoView();
        this.redeemForm.reset();
      },
    });
  });

  /** Scrolls to the end of this part. Otherwise the foot of the sheet hides the new content. */
  private comeIntoView(): void {
    // The signals have changed but the new content isn't drawn yet, so the scroll waits for the
    // next render. The injector is passed because this runs outside an injection context, where
    // afterNextRender would otherwise throw.
    afterNextRender(() => this.element.scrollIntoView({ block: 'end', behavior: 'smooth' }), { injector: this.injector });
  }
}
