import { Component, input } from '@angular/core';
import type { DebtInvoice, UserState } from '../../identity/user/user-state';

/** Tells a passenger what is still to be paid. */
@Component({
  selector: 'app-regularization',
  template: `<div [innerHTML]="htmlFile()"></div>`,
})
export class RegularizationComponent {
  /** The message kept for this passenger; without one, the unpaid journeys are shown. */
  readonly htmlFile = input<string>();
  readonly callbackOnAppResume = input<() => void>();
  readonly debt = input<DebtInvoice>();
  readonly user = input<UserState>();
}
