import { inject, Service } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AttributeDeletionPermission, CanDeleteAttribute } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { acceptStored } from '@core/identity/account-changes/accept-stored';
import { findPersonalChanges, type PersonalData } from '@core/identity/account-changes/personal-changes';
import { changedControls } from '@core/identity/account-changes/changed-controls';
import { UserService } from '@core/identity/user/user.service';

const MANAGE = 'quenvo.core.account.manage.';
const NOT_SAVED = { content: `${MANAGE}failed` } satisfies Toast;
const MASK = '*'.repeat(10);

/** Loads and saves the passenger's names, phone number, date of birth and the like. */
@Service()
export class PersonalDataService {
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly fetch = inject(UsersFetchService);
  private readonly config = inject(ConfigService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);

  /** Creates the form once it is known which values are certified, so that no field is drawn open and locked afterwards. */
  async getForm() {
    const user = await this.users.getReady();
    if (!user.certificationAttributes) await this.users.getAttributeCertification();
    return createForm(this.record.current() ?? user);
  }

  /** Returns whether the phone number may be deleted. Null if the backend's answer lacks this, which counts as no. */
  async fetchIsPhoneDeletable(): Promise<boolean | null> {
    const asked = { userId: this.record.getId(), attribute: CanDeleteAttribute.PHONE };
    const answer = (await this.fetch.canDeleteAttribute(asked)).data?.canDeleteAttribute;
    return answer ? answer !== AttributeDeletionPermission.DENY : null;
  }

  /** Saves the changed fields. Returns whether the passenger is done with the page. */
  async save(form: FormGroup): Promise<boolean> {
    if (form.valid) return this.change(changedControls(form));
    this.toaster.enabled(NOT_SAVED);
    return false;
  }

  /** Saves these values. Returns true also if the account has them already. */
  change(data: PersonalData, failed: Toast = NOT_SAVED): Promise<boolean> {
    let isNew = true;
    return this.changes.make({
      what: 'personal data',
      send: async () => {
        isNew = (await this.users.update(data)) === 'update';
      },
      look: async () => {
        await this.users.getUser();
        const user = this.record.current();
        return !!user && !findPersonalChanges(user, data);
      },
      done: () => isNew && this.toaster.enabled({ content: `${MANAGE}validation` }),
      failed,
    });
  }

  /** Asks the passenger to confirm, with a warning if they receive text messages: those end with the number. */
  async askPhoneDeletion(onYes: () => void): Promise<void> {
    const isSameUser = this.record.followSession();
    const endsMessages = this.isPushed() && (await this.getsMessages());
    if (!isSameUser()) return;
    const content = `${MANAGE}deletePhoneConfirm${endsMessages ? 'WithNotif' : ''}`;
    this.toaster.enabled({ content, time: null, actions: [{ text: 'other.no' }, { text: 'other.yes', callback: onYes }] });
  }

  /** Deletes the phone number, then calls `follow`, even if the deletion becomes known only later. */
  async deletePhone(follow: () => void): Promise<void> {
    await this.changes.make({
      what: 'phone number',
      send: () => this.fetch.deleteAttribute({ userId: this.record.getId(), attribute: CanDeleteAttribute.PHONE }),
      look: async () => {
        await this.users.getUser();
        const user = this.record.current();
        return !!user && !user.attributes.phone;
      },
      done: () => {
        this.forgetPhone();
        this.followDeletion().catch((error: unknown) => console.error(error));
        this.toaster.enabled({ content: `${MANAGE}deletePhoneSuccess` });
        follow();
      },
      failed: { content: `${MANAGE}deletePhoneError` },
    });
  }

  /** Withdraws the consent to text messages, then reloads the passenger's record. */
  private async followDeletion(): Promise<void> {
    const isSameUser = this.record.followSession();
    const agreement = this.isPushed() ? await this.users.getSmsAgreement().catch(() => null) : null;
    if (agreement && isSameUser()) await this.users.createConsent(agreement.id, false).catch(() => null);
    if (isSameUser()) await this.users.getUser();
  }

  private forgetPhone(): void {
    const user = this.record.current();
    if (!user) return;
    this.record.merge('attributes', { ...user.attributes, phone: null });
    this.record.merge('certificationAttributes', { ...user.certificationAttributes, phone: false });
  }

  private isPushed(): boolean {
    return this.config.getConfig('global.notification.status') === NotificationStatus.PUSH;
  }

  private async getsMessages(): Promise<boolean> {
    const agreement = await this.users.getSmsAgreement().catch(() => null);
    return !!agreement?.lastConsent?.consent;
  }
}

function createForm({ firstName, lastName, email, attributes, certificationAttributes }: UserState) {
  const isPhoneCertified = !!certificationAttributes?.['phone'];
  const name = (stored: string | null) =>
    new FormControl(stored, acceptStored(stored, [Validators.required, Validators.pattern(ValidationPatterns.NAME)]));
  const phone = (isPhoneCertified && attributes.phone) || '';
  return new FormGroup({
    lastName: name(lastName),
    firstName: name(firstName),
    email: new FormControl(email),
    phone: new FormControl(phone, acceptStored(phone, [Validators.pattern(ValidationPatterns.PHONE)])),
    phone_certified: new FormControl(isPhoneCertified),
    birthdate: new FormControl(attributes.birthdate),
    gender: new FormControl(attributes.gender),
    profile: new FormControl(''),
    password: new FormControl(MASK),
  });
}
