/*
 * Checks which form values count as changes against the fixture user, whose id is "complete", and
 * how they are split between the user's own fields and the attributes.
 */
import { Gender } from '@core/api/schema.generated';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { findPersonalChanges, type PersonalData } from './personal-changes';

/**
 * Wraps plain values as form controls, which hold theirs under `value`.
 */
const given = (values: object) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }])) as PersonalData;

// A null expectation stays null, while others gain the user's id. Morvan is already the stored
// last name, so only Cam is sent.
it.each<[string, PersonalData, object | null]>([
  ['what is already known', given({ firstName: 'Camille', birthdate: '14/07/1988', phone: '+33612345678' }), null],
  ['emptied fields', given({ lastName: '', phone: null }), null],
  ['a date as it is stored', given({ birthdate: '1988-07-14' }), null],
  ['a new name', given({ firstName: 'Cam', lastName: 'Morvan' }), { firstName: 'Cam', attributes: {} }],
  ['a new date', given({ birthdate: '01/02/1990' }), { attributes: { birthdate: '1990-02-01' } }],
  ['another gender', given({ gender: Gender.OTHER }), { attributes: { gender: 'OTHER' } }],
  ['a new language alone', { attributes: { locale: 'en' } }, { attributes: { locale: 'en' } }],
])('sends only changed personal data: %s gives $2', (_, data, changes) =>
  expect(findPersonalChanges(aUser(), data)).toEqual(changes && { userId: 'complete', ...changes }),
);
