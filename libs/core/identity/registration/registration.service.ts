import { inject, Service } from '@angular/core';
import { RegisterUserStatus } from '@core/api/schema.generated';
import type { RegisterUserMutationVariables } from '@core/api/users/users.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { fateOf } from '@core/api/is-answer';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { AuthService } from '@core/identity/token/auth.service';

/** Why there is no account, or that there is one whose first sign-in got lost; the last part of a translation key. */
type Refusal = 'emailAlreadyExist' | 'passwordFormat' | 'unknown' | 'notSignedIn';
/** `lost`: nobody knows yet whether there is an account. */
export type RegistrationFailure = Refusal | 'lost';

/** A slow server may still be making the account. */
const LATER_MS = 5000;

const REASONS: Partial<Record<RegisterUserStatus, Refusal>> = {
  [RegisterUserStatus.EMAIL_ALREADY_EXIST]: 'emailAlreadyExist',
  [RegisterUserStatus.PASSWORD_FORMAT]: 'passwordFormat',
};

/** Creates an account and signs its owner in. */
@Service()
export class RegistrationService {
  private readonly users = inject(UsersFetchService);
  private readonly auth = inject(AuthService);
  private readonly analytics = inject(AnalyticsService);

  /** The address of the last try whose answer got lost: an account that has it by now may be this passenger's. */
  private lostAddress?: string;

  /** Nothing when all went well. */
  async register(account: RegisterUserMutationVariables): Promise<RegistrationFailure | undefined> {
    const { email, password } = account;
    const failure = await this.create(account);
    if (failure === 'lost') this.lostAddress = email;
    const mayBeTheirs = email === this.lostAddress && (failure === 'lost' || failure === 'emailAlreadyExist');
    const isSignedIn =
      (!failure || mayBeTheirs) &&
      ((await this.auth.login(email, password)) || (failure === 'lost' && (await this.signInLater(account))));
    const isCreated = !failure || isSignedIn;
    void this.analytics.sendEvent(
      AnalyticsEvents.ACCOUNT.BUTTON_REGISTER,
      isCreated ? { success: true } : { success: false, reason: failure },
    );
    if (!isSignedIn) return failure ?? 'notSignedIn';
    void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.REGISTER, { authentication_method: 'email', email });
    return undefined;
  }

  private async signInLater({ email, password }: RegisterUserMutationVariables): Promise<boolean | null> {
    await new Promise((resolve) => setTimeout(resolve, LATER_MS));
    return this.auth.login(email, password);
  }

  private async create(account: RegisterUserMutationVariables): Promise<RegistrationFailure | undefined> {
    try {
      const status = (await this.users.createUser(account)).data?.registerUser.status;
      return status === RegisterUserStatus.SUCCESS ? undefined : ((status && REASONS[status]) ?? 'unknown');
    } catch (error) {
      console.error(error);
      return fateOf(error) === 'lost' ? 'lost' : 'unknown';
    }
  }
}
