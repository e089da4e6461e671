/*
 * Turns the names of requirements into form controls that already hold what is known about the
 * passenger. `addInformation` handles profile fields and passes other names on to `addDocument`,
 * while `addAgreements` makes the checkboxes of a service. All three change the group they are
 * given and return that same group, so several requirements can be gathered in one form by calling
 * them in turn.
 */
import { inject, Service } from '@angular/core';
import { FormControl, Validators, type FormGroup, type ValidatorFn } from '@angular/forms';
import { AddressType, DocumentStatus, DocumentType } from '@core/api/schema.generated';
import { findOfType } from '@core/foundation/addresses/convert-place';
import { writeAddress } from '@core/foundation/addresses/written-address';
import { toLocalTime } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { ProfileField } from '@core/identity/user/profile-field';
import type { UserState } from '@core/foundation/passenger/user-state';
import { UserService } from '@core/identity/user/user.service';

export type Requirement = ProfileField | DocumentType;

const { required, requiredTrue, pattern } = Validators;

/**
 * Documents that can each be mandatory. Of the others, one of a group is enough, for instance an identity card or a passport. A
 * validator of the whole group checks this.
 */
const STRICT_DOCUMENTS: string[] = [DocumentType.DRIVER_LICENSE, DocumentType.SELFIE_ID_CARD, DocumentType.PROOF_OF_ADDRESS];
/**
 * Documents whose control holds a boolean that tells whether the passenger has one. Any other name
 * gets an empty text control.
 */
const DOCUMENTS: string[] = [
  ...STRICT_DOCUMENTS,
  DocumentType.ID_CARD,
  DocumentType.PASSPORT,
  DocumentType.FAMILY_RECORD_BOOK,
  DocumentType.INCLUSION_MOBILITY_CARD,
];

/**
 * `setControl` replaces a control of the same name, where `addControl` would keep the old one.
 * Adding a requirement again therefore resets its value and rules.
 */
const add = (form: FormGroup, name: string, value: unknown, rules?: ValidatorFn[]) =>
  form.setControl(name, new FormControl(value, rules));

/** Makes form controls from a service's requirements, filled with what is known about the passenger. */
@Service()
export class RequirementFormsService {
  private readonly users = inject(UserService);
  private readonly agreements = inject(AgreementsService);
  private readonly networks = inject(NetworkService);

  async addInformation(name: Requirement, form: FormGroup, user: UserState | null, strict = false): Promise<FormGroup> {
    const attributes = user?.attributes;
    switch (name) {
      case ProfileField.FIRSTNAME:
      case ProfileField.LASTNAME:
      case ProfileField.EMAIL:
        add(form, name, user?.[name] ?? '', [required]);
        break;
      case ProfileField.PHONE: {
        // A number that is not certified is not filled in: the field starts empty and the
        // certification is false. Both controls have rules, so the form stays invalid until the
        // number is entered and certified.
        const isCertified = !!user?.certificationAttributes?.['phone'];
        add(form, name, (isCertified && attributes?.phone) || '', [required, pattern(ValidationPatterns.PHONE)]);
        add(form, ProfileField.PHONE_CERTIFIED, isCertified, [requiredTrue]);
        break;
      }
      case ProfileField.BIRTHDATE:
        add(form, name, formatBirthdate(attributes?.birthdate), [required]);
        break;
      case ProfileField.ADDRESS:
        add(form, name, describeAddress(user, AddressType.HOME), [required]);
        break;
      case ProfileField.PICTURE:
        // The picture is fetched only if the profile has a picture status. Otherwise the empty
        // text fails `required`.
        add(form, name, attributes?.pictureStatus ? await this.users.getProfilPicture(false) : '', [required]);
        break;
      case ProfileField.GENDER:
        add(form, name, attributes?.gender ?? '', [required]);
        break;
      // Also reached by a profile field without a case above, which `addDocument` then gives an
      // empty text control.
      default:
        return this.addDocument(name, form, user, strict);
    }
    return form;
  }

  async addDocument(name: Requirement, form: FormGroup, user: UserState | null, strict = false): Promise<FormGroup> {
    // No rule is set here, so a name that is not a known document cannot block the form.
    if (!DOCUMENTS.includes(name)) {
      add(form, name, '');
      return form;
    }
    // Documents already on the user are used as they are, even an empty list. Only when the list
    // is absent are they requested.
    const documents = (user?.documents ? user : await this.users.getDocuments())?.documents ?? [];
    // One document of the type that is not refused is enough, so a new one counts before it has
    // been checked.
    const isHeld = documents.some(({ config, status }) => config.type === name && status !== DocumentStatus.REFUSED);
    // Must be true only for a strict document in strict mode. In the other cases false is accepted
    // here, and a group validator may still object.
    add(form, name, isHeld, strict && STRICT_DOCUMENTS.includes(name) ? [requiredTrue] : []);
    return form;
  }

  /** Adds a checkbox for each agreement of the service. Agreements accepted before are ticked. */
  async addAgreements(serviceId: string, form: FormGroup): Promise<FormGroup> {
    const agreements = this.networks.getService(serviceId)?.agreements ?? [];
    // A service without recorded answers gives an empty list, so its boxes all start unticked.
    const asked = (await this.agreements.getAgreements(this.users.current())).services[serviceId] ?? [];
    for (const { id, mandatory } of agreements.filter(({ active }) => active)) {
      // An agreement that was never answered has no `lastConsent` and counts as not accepted, just
      // like a refusal.
      const isAccepted = asked.some((agreement) => agreement.id === id && agreement.lastConsent?.consent);
      add(form, id, isAccepted, mandatory ? [requiredTrue] : []);
    }
    return form;
  }
}

/** Writes a date of birth as forms hold it, DD/MM/YYYY. */
export const formatBirthdate = (date?: string | null): string => (date ? toLocalTime(date).toFormat('dd/MM/yyyy') : '');

/** Returns the passenger's address for this purpose on one line. Empty if there is none with a street. */
export function describeAddress(user: UserState | null, type: AddressType): string {
  // Addresses without a street are dropped before the choice, so that one of them cannot be picked
  // over a complete address of the same type.
  const address = findOfType(user?.addresses.filter(({ street }) => street) ?? [], type);
  return address ? writeAddress(address) : '';
}
