/*
 * Checks the two pure functions behind the mobility page: which profile fields the services share,
 * and which of the sent documents a service gets to see.
 */
import { DocumentStatus, DocumentType } from '@core/api/schema.generated';
import type { ProfileField } from '@core/identity/user/profile-field';
import { initCommonFields } from './common-fields';
import { findShownDocuments } from './shown-documents';

// Names come first, last name leading, and the rest follows alphabetically. One service without
// requirements empties the result, whereas no services at all give every field.
it.each<[ProfileField[][], string[]]>([
  [
    [
      ['lastName', 'firstName', 'phone'],
      ['firstName', 'lastName', 'email'],
    ],
    ['lastName', 'firstName'],
  ],
  [[['email', 'lastName', 'address']], ['lastName', 'address', 'email']],
  [[['phone'], []], []],
  [[], ['lastName', 'firstName', 'address', 'birthdate', 'email', 'gender', 'phone', 'picture']],
])('finds the fields that all services require: %j have %j in common', (required, common) =>
  expect(initCommonFields(required)).toEqual(common),
);

it('shows the first document of each type that a service requires, and no refused one', () => {
  const document = (id: string, type: DocumentType, status = DocumentStatus.ACCEPTED) => ({ id, config: { id, type }, status });
  const { ID_CARD, PASSPORT, PROOF_OF_ADDRESS } = DocumentType;
  const documents = [
    document('address', PROOF_OF_ADDRESS, DocumentStatus.NEW),
    document('refused', ID_CARD, DocumentStatus.REFUSED),
    document('new card', ID_CARD),
    document('old card', ID_CARD),
  ];
  const shown = (kinds: DocumentType[], all?: boolean) => findShownDocuments(documents, kinds, all).map(({ id }) => id);
  // The refused card is skipped, so 'new card' is the first valid one and hides 'old card'. The
  // result doesn't follow the order of the requested types.
  expect(shown([PROOF_OF_ADDRESS, ID_CARD])).toEqual(['new card', 'address']);
  // With `all`, both valid cards stay, but the refused one is still left out. The passport, never
  // sent, adds nothing.
  expect(shown([ID_CARD, PASSPORT], true)).toEqual(['new card', 'old card']);
});
