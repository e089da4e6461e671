/*
 * Renders the sentence on the terms of sale with a link inside it, below an optional extra
 * paragraph. One address serves both as the link's `href` and as what a tap hands to
 * `BrowserService`.
 */
import { Component, inject, input } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { TranslatePipe } from '@ngx-translate/core';

/** The terms of sale, to which the passenger agrees by paying. */
@Component({
  selector: 'app-payment-cgv',
  imports: [TranslatePipe],
  template: `
    @if (additionalText(); as text) {
      <p>{{ text | translate }}</p>
    }
    <p>
      {{ 'tickets.cart.cgv1' | translate }}
      <a [href]="terms" (click)="open($event)">{{ 'tickets.cart.cgv2' | translate }}</a>{{ 'tickets.cart.cgv3' | translate }}
      {{ 'tickets.cart.retractation1' | translate }}
      {{ 'tickets.cart.retractation2' | translate }}
    </p>
  `,
  styles: `
    p {
      margin: 0;
      color: var(--soft);
      font-size: var(--t12);
    }
    p + p {
      margin-top: var(--s8);
    }
    a {
      padding-block: 14px;
      color: var(--yd-primary);
      font-weight: 700;
      text-decoration: none;
    }
  `,
})
export class PaymentCgvComponent {
  private readonly browser = inject(BrowserService);

  /** Translation key of a text above the terms. */
  readonly additionalText = input<string | null>();

  /**
   * Looked up once, when the component is created, so a later change of language doesn't alter the
   * address while the component lives.
   */
  protected readonly terms = inject(I18nService).returnLegalUrlAccordingToLanguage('cgv');

  protected open(event: Event): void {
    // Without this, the web view would also follow the `href` and navigate away from the app's own
    // page.
    event.preventDefault();
    this.browser.open(this.terms);
  }
}
