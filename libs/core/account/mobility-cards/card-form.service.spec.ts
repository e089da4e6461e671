/*
 * Checks how the card form is prefilled from a passenger's account, and which values its
 * validators accept. `createForms` puts a faked passenger behind the real `CardFormService`. The
 * tests then call `initForm` directly, without the loading in `createForm`, which is why an empty
 * object can stand for `UserService`.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl } from '@angular/forms';
import { AddressType } from '@core/api/schema.generated';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { CardFormService } from './card-form.service';

const address = (type: AddressType, street: string) => ({
  ...{ id: street, street, streetLine2: null, zip: '39940', city: 'Ostrel', state: null, company: null, coordinates: null },
  associations: [{ type, isDefault: true }],
});
/** Neither her phone number nor the ’ in her street matches the validation patterns. */
const awa = aUser({
  lastName: "N'Diaye",
  attributes: { ...aUser().attributes, phone: '+212612345678' },
  certificationAttributes: { phone: true },
  addresses: [address(AddressType.HOME, '12 Rue des Tanneurs'), address(AddressType.SHIPPING, '52 Boulevard de l’Université')],
});
/**
 * The attribute PROFILE and the specific `profile` give two controls: the first becomes `picture`,
 * the second keeps its name.
 */
const everything = {
  requiredAttributes: ['LASTNAME', 'PHONE', 'BIRTHDATE', 'GENDER', 'EMAIL', 'ADDRESS', 'PROFILE'],
  requiredDocuments: ['PROOF_OF_ADDRESS'],
  requiredSpecific: ['shipping', 'profile', 'iban'].map((value) => ({ value, isMeta: true })),
};

function createForms(user = awa) {
  TestBed.configureTestingModule({
    providers: [provideUser(user), { provide: UserService, useValue: {} satisfies Partial<UserService> }],
  });
  return TestBed.inject(CardFormService);
}

it('fills the form for a mobility card with the account’s data, which is valid even if it doesn’t match the patterns', () => {
  const form = createForms().initForm(everything);
  expect(form.value).toEqual({
    ...{ lastName: "N'Diaye", phone: '+212612345678', phone_certified: true, birthdate: '14/07/1988', gender: 'FEMALE' },
    ...{ email: 'complete@example.org', address: '12 Rue des Tanneurs, 39940 Ostrel' },
    deliveryAddress: '52 Boulevard de l’Université, 39940 Ostrel',
    shipping: '52 Boulevard de l’Université, 39940 Ostrel',
    ...{ picture: null, PROOF_OF_ADDRESS: false, profile: '', iban: '' },
  });
  // These four start out invalid. The patch leaves the stored phone number and street as they are,
  // so the form becomes valid only if the validators accept those.
  form.patchValue({ picture: true, PROOF_OF_ADDRESS: true, profile: 'Jeune', iban: 'FR7630006000011234567890189' });
  expect(form.valid).toBe(true);
});

it('leaves out a phone number that isn’t verified', () => {
  // Without the certification the number isn't prefilled, so both phone controls fail; `false`
  // leaves out `deliveryAddress`.
  const form = createForms({ ...awa, certificationAttributes: {} }).initForm({ requiredAttributes: ['PHONE', 'ADDRESS'] }, false);
  expect(form.value).toEqual({ phone: '', phone_certified: false, address: '12 Rue des Tanneurs, 39940 Ostrel' });
  expect(form.valid).toBe(false);
});

// An empty value passes, since `required` handles it. The third number differs from the valid one
// only in its last digit, which breaks the checksum, and no country has the code XX.
it.each([
  ['', true],
  ['fr76 3000 6000 0112 3456 7890 189', true],
  ['FR7630006000011234567890188', false],
  ['XX7630006000011234567890189', false],
])('accepts the IBAN "%s": %s', (value, isValid) =>
  expect(createForms().validateIban(new FormControl(value))).toEqual(isValid ? null : { iban: { value } }),
);
