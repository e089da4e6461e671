import { inject, Service } from '@angular/core';
import { ConsentsFetchService } from '@core/api/consents/consents-fetch.service';
import { EmailsFetchService } from '@core/api/emails/emails-fetch.service';
import type { UpdateUserMutationVariables } from '@core/api/users/users.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Toast } from '@core/foundation/toasts/toast';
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
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);

  /** Saves the fields that differ from the record. An emptied field keeps its stored value: nothing can be cleared this way. */
  readonly update = async (data: PersonalData): Promise<'update' | 'no_update'> => {
    const changes = findPersonalChanges(await this.loader.getReady(), data);
    if (!changes) return 'no_update';
    const isSameUser = this.record.followSession();
    await this.users.update(changes);
    if (isSameUser()) await this.loader.getUser().catch(() => isSameUser() && this.adopt(changes));
    return 'update';
  };

  /**
   * Shows the saved changes although the record couldn't be loaded again. Which fields are certified may have changed too, so
   * this is unknown until the next load.
   */
  private adopt({ userId: _, attributes, ...own }: UpdateUserMutationVariables): void {
    const user = this.record.current();
    if (!user) return;
    const adopted = { ...user, ...own, attributes: { ...user.attributes, ...attributes }, certificationAttributes: undefined };
    this.record.user.next(adopted as UserState);
  }

  /** Marks the account as one of this platform, once. Nothing waits for the answer. */
  readonly updateQuenvoAccount = (): void => {
    const user = this.record.user.value;
    if (!user || user.attributes.quenvoAccount === true) return;
    this.users.updateQuenvoAccount().catch((error: unknown) => console.error(error));
  };

  /** Records an answer to an agreement. Visitors answer too, when the app welcomes them at its first start. */
  readonly createConsent = async (agreementId: string, consent: boolean): Promise<void> => {
    const user = this.record.user.value;
    const { data } = await this.consents.create({ agreementId, consent });
    if (!data) throw new Error('The answer is not recorded');
    if (!user) return;
    void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.ACCEPT_AGREEMENT, { id: agreementId, consent, user_id: user.id });
    await this.parts.getConsents().catch((error: unknown) => console.error(error)); // the answer is recorded all the same
  };

  readonly resetPassword = async (email?: string | null): Promise<void> => {
    const failed = { content: 'account.resetPasswordFail' } satisfies Toast;
    if (!email) return this.toaster.enabled(failed);
    await this.changes.make({
      what: `password of ${email}`,
      send: () => this.emails.sendResetPassword({ email }),
      done: { content: 'account.resetPassword' },
      failed,
    });
  };

  /**
   * Deletes the account for good, with all that the phone stores of it. If this fails, the contact form opens, so that the
   * support can do it.
   */
  readonly delete = async (): Promise<void> => {
    this.pictures.forget();
    const isSameUser = this.record.followSession();
    const isHere = this.pages.followPage();
    const userId = this.record.getId();
    const { clientId } = this.env.getEnv().keycloakConfig;
    await this.changes.make({
      what: 'own account',
      send: () => this.users.anonymize({ userId, clientId }),
      // The server refuses the token of a deleted account, which signs the passenger out.
      look: async () => {
        if (isSameUser()) await this.auth.renewToken();
        return !isSameUser();
      },
      endsSession: true,
      done: async () => {
        await this.accountRecords.forget(userId);
        // Signs out without a request, as the account's sessions are gone from the server.
        if (isSameUser()) await this.auth.resetAll();
        if (!(await this.auth.hasSession())) await this.biometrics.forget();
      },
      failed: async () => {
        if (!isSameUser()) return;
        this.toaster.enabled({ content: 'errors.errorAno', time: 8000 });
        if (isHere()) await this.contact.open();
      },
    });
  };
}
