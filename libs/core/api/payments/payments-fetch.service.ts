/*
 * Offers the payment operations on cards, schedules, invoices and coupons as members made once per
 * instance by the inherited send.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  ApplyCouponCodeGQL,
  CreateSecuredPaymentCardStripeGQL,
  RegularizeInvoiceGQL,
  SetDefaultPaymentMethodGQL,
  StripeSetupIntentCreateGQL,
  UpdatePaymentScheduleGQL,
} from './payments.generated';

@Service()
export class PaymentsFetchService extends FetchService {
  readonly updatePaymentSchedule = this.send(UpdatePaymentScheduleGQL, 'no-cache');
  readonly createSecuredPaymentCardStripe = this.send(CreateSecuredPaymentCardStripeGQL, 'no-cache');
  readonly setDefaultMethod = this.send(SetDefaultPaymentMethodGQL, 'no-cache');
  readonly regularizeInvoiceGQL = this.send(RegularizeInvoiceGQL, 'no-cache');
  readonly applyCouponCode = this.send(ApplyCouponCodeGQL, 'no-cache');
  /**
   * The only member here that passes options. Its variables, shopId and isDefault, can be equal
   * from one call to the next, so they can't tell two requests apart.
   */
  readonly stripeSetupIntentCreate = this.send(StripeSetupIntentCreateGQL, 'no-cache', { isNeverTheSame: true });
}
