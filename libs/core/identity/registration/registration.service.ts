import { inject, Service } from '@angular/core';
import { RegisterUserStatus } from '@core/api/schema.generated';
import type { RegisterUserMutationVariables } from '@core/api/users/users.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { AuthService } from '@core/identity/token/auth.service';

/**
 * Why a registration failed, as the last part of a translation key. "notSignedIn": the account exists, but the sign-in after it
 * failed.
 */
export type RegistrationFailure = 'emailAlreadyExist' | 'passwordFormat' | 'unknown' | 'notSignedIn';

const REASONS: Partial<Record<RegisterUserStatus, RegistrationFailure>> = {
  [RegisterUserStatus.EMAIL_ALREADY_EXIST]: 'emailAlreadyExist',
  [RegisterUserStatus.PASSWORD_FORMAT]: 'passwordFormat',
};

const NEW_ACCOUNT = 'new account';

/** Creates an account and signs the passenger in. */
@Service()
export class RegistrationService {
  private readonly users = inject(UsersFetchService);
  private readonly auth = inject(AuthService);
  private readonly changes = inject(ChangesService);
  private readonly analytics = inject(AnalyticsService);

  /**
   * Returns whether the passenger is signed in. Calls `end` once the outcome of the registration is known, perhaps later. If the
   * request gets no answer, a sign-in shows whether the account exists. No sign-in is tried once the passenger has left the form.
   */
  async register(
    account: RegisterUserMutationVariables,
    isWaiting: () => boolean,
    end: (failure?: RegistrationFailure) => void,
  ): Promise<boolean> {
    const { email, password } = account;
    const isAgain = this.changes.isUnderWay(NEW_ACCOUNT);
    let failure: RegistrationFailure | undefined;
    let isSignedIn: boolean | null = false;
    const signIn = async () => (isSignedIn = await this.auth.login(email, password));
    await this.changes.make({
      what: NEW_ACCOUNT,
      send: async () => {
        failure = await this.create(account);
        if (!failure && !(await signIn())) failure = 'notSignedIn';
        return !isAgain || failure !== 'emailAlreadyExist'; // at a second try, the existing account may be theirs
      },
      look: async () => {
        if (isWaiting() && (await signIn()) === null) throw new Error('Nobody can tell');
        return !!isSignedIn;
      },
      done: () => this.report(email, end, isSignedIn ? undefined : failure),
      failed: () => isWaiting() && this.report(email, end, failure ?? 'unknown'),
    });
    return !!isSignedIn;
  }

  private report(email: string, end: (failure?: RegistrationFailure) => void, reason?: RegistrationFailure): void {
    const isCreated = !reason || reason === 'notSignedIn';
    void this.analytics.sendEvent(
      AnalyticsEvents.ACCOUNT.BUTTON_REGISTER,
      isCreated ? { success: true } : { success: false, reason },
    );
    if (!reason) void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.REGISTER, { authentication_method: 'email', email });
    end(reason);
  }

  private async create(account: RegisterUserMutationVariables): Promise<RegistrationFailure | undefined> {
    const status = (await this.users.createUser(account)).data?.registerUser.status;
    return status === RegisterUserStatus.SUCCESS ? undefined : ((status && REASONS[status]) ?? 'unknown');
  }
}
