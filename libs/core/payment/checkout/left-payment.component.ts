import { Component, input, type Signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { TranslatePipe } from '@ngx-translate/core';

type Task = (() => Promise<unknown>) & { isBusy: Signal<boolean> };

/** Tells the passenger that a payment isn't finished, and offers to continue it or to give it up. */
@Component({
  selector: 'app-left-payment',
  imports: [DsButtonComponent, TranslatePipe],
  template: `
    <div role="status">
      <b>{{ heading() | translate }}</b>
      <p>{{ text() }}</p>
    </div>
    @if (goOn(); as goOn) {
      <app-ds-button
        background="var(--yd-button)"
        [text]="'payments.waiting.goOn' | translate"
        [hasLoader]="goOn.isBusy()"
        [disabled]="giveUp().isBusy()"
        (clickElement)="goOn()"
      />
    }
    <button type="button" [disabled]="goOn()?.isBusy() || giveUp().isBusy()" (click)="giveUp()()">
      {{ 'payments.selection.external.waiting.dismiss' | translate }}
    </button>
  `,
  styleUrl: './left-payment.component.scss',
})
export class LeftPaymentComponent {
  /** Translation key. */
  readonly heading = input.required<string>();
  readonly text = input.required<string>();
  /** Continues the payment. Missing if it can't be continued. */
  readonly goOn = input<Task>();
  readonly giveUp = input.required<Task>();
}
