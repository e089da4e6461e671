/*
 * Offers to save a payment card, or to skip that. Its texts and picture are fixed, so it takes no
 * inputs and emits nothing to the steps component around it. Choosing to add a card leaves the
 * diagnostic altogether: the surrounding sheet is closed and the page of saved cards opened.
 */
import { Component, inject } from '@angular/core';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { paymentsLink } from '@core/payment/saved-cards/payments-link';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenComponent } from './screen.component';
import { SkipComponent } from './skip.component';

/** Proposes to save a card before the first purchase. */
@Component({
  selector: 'app-payment',
  imports: [DsButtonComponent, PrivacyLineComponent, ScreenComponent, SkipComponent, TranslatePipe],
  template: `
    <app-diagnostic-screen heading="diagnostic.payment.title" text="diagnostic.payment.text" picture="payment">
      <app-ds-button
        answers
        background="var(--yd-primary)"
        subText=" (~2min)"
        [text]="'diagnostic.payment.addCard' | translate"
        [imageUrl]="iconEnum.FAC.PAYMENT_MODE"
        (clickElement)="addCard()"
      />
      <app-skip answers />
      <img answers alt="" src="libs/core/assets/images/diagnostic/mean-payment.svg" />
      <app-privacy-line answers text="diagnostic.payment.cgu" link="account.authentification.partials.login.cgv" />
    </app-diagnostic-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
    img {
      justify-self: center;
      height: 32px;
    }
  `,
})
export class PaymentStepComponent {
  /**
   * Refers to the sheet around this component, so the step is meant to be shown inside one.
   */
  private readonly sheet = thisSheet();
  private readonly pages = inject(PagesService);

  protected readonly iconEnum = IconEnum;

  protected async addCard(): Promise<void> {
    // The order matters: the sheet is closed before the navigation starts, so that it doesn't lie
    // over the new page. If closing fails, the page isn't opened.
    await this.sheet.close();
    await this.pages.open(paymentsLink, {});
  }
}
