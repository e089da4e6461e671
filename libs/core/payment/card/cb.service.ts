import { Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** The bank-card payment method. */
@Service()
export class CbService {
  private readonly directPaymentClosed = new BehaviorSubject<void>(undefined);
  /** Speaks at once, then each time the sheet of a card payment without saving closes. */
  readonly $cbDirectPaymentClosed = this.directPaymentClosed.asObservable();

  nextCbDirectPaymentClosed(): void {
    this.directPaymentClosed.next();
  }
}
