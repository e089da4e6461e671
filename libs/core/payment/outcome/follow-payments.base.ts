import { effect, inject } from '@angular/core';
import { inView } from '@core/foundation/device/in-view.base';
import { PaymentOutcomeService } from './payment-outcome.service';

/** Milliseconds. */
const PAUSE = 5000;

/** Where tickets or the cart show: payments that nobody knows the outcome of are asked about at once, and as long as it is in view. */
export function followPayments(): void {
  const outcomes = inject(PaymentOutcomeService);
  const isInView = inView();
  const ask = (isAgain = false) => void outcomes.resume({ isAgain }).catch((error: unknown) => console.error(error));
  effect((onCleanup) => {
    if (!isInView()) return;
    ask();
    const timer = setInterval(() => ask(true), PAUSE);
    onCleanup(() => clearInterval(timer));
  });
}
