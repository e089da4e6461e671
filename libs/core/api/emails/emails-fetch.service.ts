/*
 * Sets up the email mutations, all with 'no-cache'.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { SendResetPasswordEmailGQL, SendVerifyEmailGQL, ValidateEmailCodeGQL } from './emails.generated';

@Service()
export class EmailsFetchService extends FetchService {
  /**
   * Takes no variables, so repeated calls look identical; this is the only call here that passes
   * isNeverTheSame.
   */
  readonly sendVerify = this.send(SendVerifyEmailGQL, 'no-cache', { isNeverTheSame: true });
  /**
   * Submits a code for checking; it does not request a new one.
   */
  readonly sendValidationCode = this.send(ValidateEmailCodeGQL, 'no-cache');
  readonly sendResetPassword = this.send(SendResetPasswordEmailGQL, 'no-cache');
}
