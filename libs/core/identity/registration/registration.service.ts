import { inject, Service } from '@angular/core';
import { RegisterUserStatus } from '@core/api/schema.generated';
import type { RegisterUserMutationVariables } from '@core/api/users/users.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { AuthService } from '@core/identity/token/auth.service';

/** Why there is no account, or that there is one whose first sign-in got lost; the last part of a translation key. */
export type RegistrationFailure = 'emailAlreadyExist' | 'passwordFormat' | 'unknown' | 'notSignedIn';

const REASONS: Partial<Record<RegisterUserStatus, RegistrationFailure>> = {
  [RegisterUserStatus.EMAIL_ALREADY_EXIST]: 'emailAlreadyExist',
  [RegisterUserStatus.PASSWORD_FORMAT]: 'passwordFormat',
};

/** Creates an account and signs its owner in. */
@Service()
export class RegistrationService {
  private readonly users = inject(UsersFetchService);
  private readonly auth = inject(AuthService);
  private readonly analytics = inject(AnalyticsService);

  /** Nothing when all went well. */
  async register(account: RegisterUserMutationVariables): Promise<RegistrationFailure | undefined> {
    try {
      const { data } = await this.users.createUser(account);
      const status = data?.registerUser.status;
      if (status !== RegisterUserStatus.SUCCESS) {
        const reason = (status && REASONS[status]) ?? 'unknown';
        void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.BUTTON_REGISTER, { success: false, reason });
        return reason;
      }
      void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.BUTTON_REGISTER, { success: true });
      if (!(await this.auth.login(account.email, account.password))) return 'notSignedIn';
      const properties = { authentication_method: 'email', email: account.email };
      void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.REGISTER, properties);
      return undefined;
    } catch (error) {
      console.error(error);
      return 'unknown';
    }
  }
}
