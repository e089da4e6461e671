import type { Gender } from '@core/api/schema.generated';
import type { UpdateUserMutationVariables } from '@core/api/users/users.generated';
import type { UserState } from '@core/foundation/passenger/user-state';
import { toIsoDate } from './to-iso-date';

interface Control<Value = string> {
  value?: Value | null;
}

/** Controls of a form with personal data. A form may have only some of them. */
export interface PersonalData {
  firstName?: Control;
  lastName?: Control;
  email?: Control;
  /** DD/MM/YYYY */
  birthdate?: Control;
  phone?: Control;
  gender?: Control<Gender>;
  attributes?: { locale?: string };
}

/** Returns the fields that are filled in and differ from the record. Null if there are none. */
export function findPersonalChanges(user: UserState, data: PersonalData): UpdateUserMutationVariables | null {
  const own = pickChanges(user, {
    firstName: data.firstName?.value,
    lastName: data.lastName?.value,
    email: data.email?.value,
  });
  const attributes = pickChanges(user.attributes, {
    birthdate: toIsoDate(data.birthdate?.value),
    phone: data.phone?.value,
    gender: data.gender?.value,
    locale: data.attributes?.locale,
  });
  const hasChanged = Object.keys({ ...own, ...attributes }).length > 0;
  return hasChanged ? { userId: user.id, ...own, attributes } : null;
}

function pickChanges<T extends object>(known: { [Key in keyof T]?: unknown }, given: T): Partial<T> {
  const changes = Object.entries(given).filter(([key, value]) => value && value !== known[key as keyof T]);
  return Object.fromEntries(changes) as Partial<T>;
}
