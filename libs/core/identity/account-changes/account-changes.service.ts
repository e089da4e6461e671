import { inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { ConsentsFetchService } from '@core/api/consents/consents-fetch.service';
import { EmailsFetchService } from '@core/api/emails/emails-fetch.service';
import type { UpdateUserMutationVariables } from '@core/api/users/users.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { BiometricService } from '@core/identity/sign-in/biometric.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserLoaderService } from '@core/identity/user/user-loader.service';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ContactService } from '@core/shell/help/contact.service';
import { findPersonalChanges, type PersonalData } from './personal-changes';
import { PicturesService } from './pictures.service';

/** Changes that passengers make to their own account. */
@Service()
export class AccountChangesService {
  private readonly record = inject(UserRecordService);
  private readonly accountRecords = inject(AccountRecordsService);
  private readonly loader = inject(UserLoaderService);
  private readonly parts = inject(UserPartsService);
  private readonly pictures = inject(PicturesService);
  private readonly users = inject(UsersFetchService);
  private readonly consents = inject(ConsentsFetchService);
  private readonly emails = inject(EmailsFetchService);
  private readonly auth = inject(AuthService);
  private readonly biometrics = inject(BiometricService);
  private readonly env = inject(EnvService);
  private readonly analytics = inject(AnalyticsService);
  private readonly contact = inject(ContactService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);

  /** An emptied field is left as it was: nothing can be cleared this way. */
  readonly update = async (data: PersonalData): Promise<'update' | 'no_update'> => {
    const changes = findPersonalChanges(await this.loader.getReady(), data);
    if (!changes) return 'no_update';
    const isSameUser = this.record.followSession();
    await this.users.update(changes);
    if (isSameUser()) await this.loader.getUser().catch(() => isSameUser() && this.adopt(changes));
    return 'update';
  };

  /**
   * Shows saved changes although the record couldn't be loaded again. Which fields are certified may have changed with them: that
   * stays unknown until the next load.
   */
  private adopt({ userId: _, attributes, ...own }: UpdateUserMutationVariables): void {
    const user = this.record.current();
    if (!user) return;
    const adopted = { ...user, ...own, attributes: { ...user.attributes, ...attributes }, certificationAttributes: undefined };
    this.record.user.next(adopted as UserState);
  }

  /** Marks the account as one of this platform, once; nobody waits for it. */
  readonly updateQuenvoAccount = (): void => {
    const user = this.record.user.value;
    if (!user || user.attributes.quenvoAccount === true) return;
    this.users.updateQuenvoAccount().catch((error: unknown) => console.error(error));
  };

  /** Visitors answer too, in their first conversation. */
  readonly createConsent = async (agreementId: string, consent: boolean): Promise<void> => {
    const user = this.record.user.value;
    await this.consents.create({ agreementId, consent });
    if (!user) return;
    void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.ACCEPT_AGREEMENT, { id: agreementId, consent, user_id: user.id });
    await this.parts.getConsents().catch((error: unknown) => console.error(error)); // recorded all the same
  };

  readonly resetPassword = async (email?: string | null): Promise<void> => {
    const failed = { content: 'account.resetPasswordFail' };
    if (!email) return this.toaster.enabled(failed);
    await this.emails.sendResetPassword({ email }).then(
      () => this.toaster.enabled({ content: 'account.resetPassword' }),
      (error: unknown) => this.outcomes.tell(error, failed),
    );
  };

  /**
   * Deletes the account for good, with all that the phone holds of it. Resolves to the error, if there is one. When the gateway
   * refuses, the contact form opens: people can do it then.
   */
  readonly delete = async (): Promise<unknown> => {
    this.pictures.forget();
    const isSameUser = this.record.followSession();
    const userId = this.record.getId();
    const forget = async () => {
      await this.accountRecords.forget(userId);
      await this.biometrics.forget();
    };
    try {
      const { clientId } = this.env.getEnv().keycloakConfig;
      await this.users.anonymize({ userId, clientId });
    } catch (error) {
      // Somebody else has the phone by now.
      if (!isSameUser()) return error;
      await this.renewToken();
      if (isSameUser()) {
        this.outcomes.tell(error, { content: 'errors.errorAno', time: 5000 }, async () => {
          await this.renewToken();
          if (!isSameUser()) await forget();
        });
        if (fateOf(error) !== 'lost') await this.contact.open();
        return error;
      }
    }
    await forget();
    // The server has nobody left to sign out.
    if (isSameUser()) await this.auth.resetAll();
    return undefined;
  };

  /** The answer may have got lost after the account was gone: its token is refused then, which signs out. */
  private async renewToken(): Promise<void> {
    const { refresh_token } = await this.auth.getToken();
    if (refresh_token) await this.auth.refreshToken(refresh_token).catch((error: unknown) => console.error(error));
  }
}
