/*
 * Checks how requirements become form controls and how unfilled controls become a list of message
 * keys. The user service, the agreements service and the network are replaced, so each expected
 * value comes from the user built in the test or from a mock. A table covers single fields and
 * documents, and two further tests cover agreements and the description of what is missing.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressType, AgreementCategory, DocumentStatus, DocumentType } from '@core/api/schema.generated';
import { aNetwork, aService, provideNetwork } from '@core/foundation/network/network.fixture';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { validatorOnlyOneField } from './at-least-one';
import { describeMissing } from './describe-missing';
import { RequirementFormsService, type Requirement } from './requirement-forms.service';

/**
 * The recognisable value shows that the picture was fetched and not taken from the user.
 */
const getProfilPicture = vi.fn(async () => 'data:face');
const getAgreements = vi.fn();
const agreement = (id: string, mandatory: boolean, active = true) => ({
  ...{ id, mandatory, active, label: id, category: AgreementCategory.CGU, file: null, url: null },
  ...{ version: 1, onLoad: false, checkbox: true, displayOrder: null, translations: [] },
});
/**
 * One mandatory, one optional and one inactive agreement. The last is mandatory too, so it would
 * show up in the form if the active flag were ignored.
 */
const agreements = [agreement('terms', true), agreement('news', false), agreement('old', true, false)];

beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [
      { provide: UserService, useValue: { current: signal(null), getProfilPicture } satisfies Partial<UserService> },
      { provide: AgreementsService, useValue: { getAgreements } },
      provideNetwork(aNetwork({ services: [aService('a', { agreements })] })),
    ],
  }),
);

/**
 * The service matches on `config.type`; the id merely repeats it.
 */
const held = (type: DocumentType, status: DocumentStatus) => ({ documents: [{ config: { id: type, type }, status }] });
const home = (street: string, type: AddressType, isDefault = false) => ({
  street,
  zip: '39940',
  city: 'Ostrel',
  associations: [{ type, isDefault }],
});
/**
 * Spreads the default attributes first, so that a row changes one of them and keeps the others.
 */
const attributes = (own: object) => ({ attributes: { ...aUser().attributes, ...own } });

// Each row gives the requirement, what differs from the default user, the strict flag, the
// expected form value and the expected validity. A missing driving licence is valid when not
// strict and invalid when strict. A refused identity card gives false but stays valid even when
// strict, because only the whole group can demand it. Of two home addresses the default one wins,
// although it comes second.
it.each<[Requirement, object, boolean, Record<string, unknown>, boolean]>([
  ['firstName', {}, false, { firstName: 'Camille' }, true],
  ['email', { email: '' }, false, { email: '' }, false],
  ['phone', { certificationAttributes: { phone: true } }, false, { phone: '+33612345678', phone_certified: true }, true],
  ['phone', {}, false, { phone: '', phone_certified: false }, false],
  ['birthdate', {}, false, { birthdate: '14/07/1988' }, true],
  ['birthdate', attributes({ birthdate: null }), false, { birthdate: '' }, false],
  [
    'address',
    { addresses: [home('2 Quai Neuf', AddressType.HOME), home('12 Rue des Tanneurs', AddressType.HOME, true)] },
    false,
    { address: '12 Rue des Tanneurs, 39940 Ostrel' },
    true,
  ],
  ['picture', {}, false, { picture: '' }, false],
  ['picture', attributes({ pictureStatus: 'VALID' }), false, { picture: 'data:face' }, true],
  [DocumentType.ID_CARD, held(DocumentType.ID_CARD, DocumentStatus.NEW), true, { ID_CARD: true }, true],
  [DocumentType.ID_CARD, held(DocumentType.ID_CARD, DocumentStatus.REFUSED), true, { ID_CARD: false }, true],
  [DocumentType.DRIVER_LICENSE, { documents: [] }, false, { DRIVER_LICENSE: false }, true],
  [DocumentType.DRIVER_LICENSE, { documents: [] }, true, { DRIVER_LICENSE: false }, false],
  [DocumentType.STUDENT_CARD, { documents: [] }, true, { STUDENT_CARD: '' }, true],
])('creates the field "%s" (for %j, strict: %s) with %j; valid: %s', async (name, own, strict, value, isValid) => {
  const user = aUser(own as Partial<UserState>);
  // Starts from an empty group, so the value holds exactly the controls that this requirement
  // added.
  const form = await TestBed.inject(RequirementFormsService).addInformation(name, new FormGroup({}), user, strict);
  expect(form.value).toEqual(value);
  expect(form.valid).toBe(isValid);
});

it('has a checkbox for each active agreement, ticked if the passenger has accepted it', async () => {
  const answered = (id: string, consent: boolean) => ({ id, lastConsent: { consent } });
  // One earlier refusal and one earlier acceptance. The refused agreement is mandatory, so its
  // unticked box must be invalid.
  getAgreements.mockResolvedValue({ services: { a: [answered('terms', false), answered('news', true)] } });
  const form = await TestBed.inject(RequirementFormsService).addAgreements('a', new FormGroup({}));
  // The exact comparison also proves that the inactive agreement got no checkbox.
  expect(form.value).toEqual({ terms: false, news: true });
  expect(form.get('terms')?.invalid).toBe(true);
});

it('lists the missing information, and several missing consents as one', () => {
  const missing = (...names: string[]) =>
    new FormGroup(Object.fromEntries(names.map((name) => [name, new FormControl<boolean | null>(null, Validators.required)])));
  const documents = missing('DRIVER_LICENSE');
  // These two have no validator of their own, so only the validator of the group can report them.
  for (const name of ['ID_CARD', 'PASSPORT']) documents.addControl(name, new FormControl<boolean | null>(false));
  documents.setValidators(validatorOnlyOneField(Validators.requiredTrue, ['ID_CARD', 'PASSPORT']));
  // Needed because `setValidators` leaves the current status as it is.
  documents.updateValueAndValidity();

  // Builds the information form afresh on each call but reuses `documents`, so a change made there
  // shows in the next call. The first 11 characters of each key are cut off to keep the expected
  // lists short.
  const describe = () =>
    describeMissing({ infos: missing('phone', 'phone_certified', 'terms', 'news', 'birthdate'), documents }).map((key) =>
      key.slice(11),
    );
  // Five missing controls give three entries: the phone and its certification share one, and so do
  // the two consents.
  const infos = [
    'intro',
    'infos.text',
    'infos.phone',
    'infos.consent',
    'infos.birthdate',
    'documents.text',
    'documents.driverDoc',
  ];
  expect(describe()).toEqual([...infos, 'documents.identityDoc']);
  // One of the two identity documents satisfies the group, so only its entry disappears and the
  // driving licence stays listed.
  documents.get('PASSPORT')?.setValue(true);
  expect(describe()).toEqual(infos);
});
