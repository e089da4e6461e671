/*
 * Builds one reactive form out of three lists of requirements: attributes of the passenger,
 * documents and network-specific values. `createForm` first waits for the record and its
 * certifications, then hands over to `initForm`, which makes the controls for each entry and
 * merges them into a single group. The values come from the shared passenger record at the moment
 * of the call; later changes of the record don't reach the form.
 */
import { inject, Service } from '@angular/core';
import { FormControl, FormGroup, Validators, type AbstractControl, type ValidationErrors } from '@angular/forms';
import { isValidIBAN } from 'ibantools';
import { AddressType } from '@core/api/schema.generated';
import type { RequiredInformations } from '@core/foundation/config/default-config';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { acceptStored } from '@core/identity/account-changes/accept-stored';
import { describeAddress, formatBirthdate } from '@core/identity/required-information/requirement-forms.service';
import { ProfileField } from '@core/identity/user/profile-field';
import { UserService } from '@core/identity/user/user.service';

const { required, requiredTrue, pattern } = Validators;
const { PHONE_2, SHIPPING_ADDRESS } = ValidationPatterns;

/** Returns the IBAN in the form that banks exchange: in capitals, without spaces. */
export const toElectronicIban = (iban: string): string => iban.replace(/\s/g, '').toUpperCase();

/** Creates the form for all that a network asks before it issues a card, prefilled from the account. */
@Service()
export class CardFormService {
  private readonly users = inject(UserService);
  private readonly user = inject(UserRecordService).current;

  /** Creates the form once the passenger's record is loaded, and which of its values are certified. */
  async createForm(infos: RequiredInformations, withDelivery = true): Promise<FormGroup> {
    const user = await this.users.getReady();
    // The result isn't used here: `initForm` reads the certifications from the record, so this
    // must finish first. Otherwise a certified phone number would count as uncertified and stay
    // empty.
    if (!user.certificationAttributes) await this.users.getAttributeCertification();
    return this.initForm(infos, withDelivery);
  }

  /** Creates the form. The passenger's record must be loaded before, or the form asks for values that the account has. */
  readonly initForm = (infos: Partial<RequiredInformations>, withDelivery = true): FormGroup => {
    const { requiredAttributes = [], requiredDocuments = [], requiredSpecific = [] } = infos;
    // All three lists share one set of control names. If two entries have the same name, the later
    // one wins: a specific value replaces a document, and a document replaces an attribute.
    const controls = Object.assign(
      {},
      ...requiredAttributes.map((name) => this.createAttribute(name, withDelivery)),
      ...requiredDocuments.map((type) => ({ [type]: new FormControl(false, requiredTrue) })),
      ...requiredSpecific.map(({ value }) => ({ [value]: this.createSpecific(value) })),
    ) as Record<string, FormControl>;
    return new FormGroup(controls);
  };

  readonly describeAddress = (type: AddressType): string => describeAddress(this.user(), type);

  /**
   * An empty value passes, so a field that must be filled needs `required` as well. The error
   * holds the value as typed, not its electronic form.
   */
  readonly validateIban = ({ value }: AbstractControl<string | null>): ValidationErrors | null =>
    !value || isValidIBAN(toElectronicIban(value)) ? null : { iban: { value } };

  readonly createDelivery = (): FormControl => new FormControl(this.describeAddress(AddressType.SHIPPING), required);

  private createAttribute(attribute: string, withDelivery: boolean): Record<string, FormControl> {
    const user = this.user();
    const isPhoneCertified = !!user?.certificationAttributes?.['phone'];
    // Empty unless the number is certified, even if the account has one. `acceptStored` gets the
    // same value, so a certified number such as +212612345678 passes although it doesn't match the
    // pattern.
    const phone = (isPhoneCertified && user?.attributes.phone) || '';
    switch (attribute) {
      case 'PHONE':
        return {
          phone: new FormControl(phone, [required, acceptStored(phone, [pattern(PHONE_2)])]),
          phone_certified: new FormControl(isPhoneCertified, requiredTrue),
        };
      case 'BIRTHDATE':
        return { birthdate: new FormControl(formatBirthdate(user?.attributes.birthdate), required) };
      case 'ADDRESS':
        return {
          address: new FormControl(this.describeAddress(AddressType.HOME), required),
          ...(withDelivery && { deliveryAddress: this.createDelivery() }),
        };
      case 'PROFILE':
        return { [ProfileField.PICTURE]: new FormControl(null, required) };
      default: {
        // The lookup comes first because camel case can't be derived: LASTNAME gives `lastName`,
        // while `toLowerCase` would give `lastname`, under which no stored name is found.
        const name = ProfileField[attribute as keyof typeof ProfileField] ?? attribute.toLowerCase();
        return { [name]: new FormControl(findValue(user, name), required) };
      }
    }
  }

  private createSpecific(name: string): FormControl {
    if (name === 'iban') return new FormControl('', [required, this.validateIban]);
    if (name !== 'shipping') return new FormControl('', required);
    const stored = this.describeAddress(AddressType.SHIPPING);
    return new FormControl(stored, [required, acceptStored(stored, [checkShippingAddress])]);
  }
}

const findValue = (user: UserState | null, name: string): unknown => {
  // The record's own fields win over attributes of the same name, even if they are null; the
  // result is then an empty string, which `required` rejects. The same holds without a user.
  const known = { ...user?.attributes, ...user } as Record<string, unknown>;
  return known[name] ?? '';
};

/** Checks a delivery address. Signs that occur in street names but not in the pattern count as apostrophes. */
const checkShippingAddress = ({ value }: AbstractControl<string | null>) =>
  pattern(SHIPPING_ADDRESS)(new FormControl(value?.replace(/[’.()/]/g, "'")));
