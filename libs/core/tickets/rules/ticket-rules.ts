import { CertificationLevelEnum, IsPhotoRequiredEnum } from '@core/api/schema.generated';
import { toLocalTime } from '@core/foundation/language/local-time';
import type { Ticket } from '@core/foundation/passenger/user-state';
import type { DateTime } from 'luxon';

/** What the rules read of a ticket. */
export type RuledTicket = Pick<
  Ticket,
  | 'enabled'
  | 'dateFrom'
  | 'dateUntil'
  | 'passengers'
  | 'minPassengers'
  | 'maxPassengers'
  | 'maxValidations'
  | 'nbValidations'
  | 'ageFrom'
  | 'ageUntil'
  | 'ageCanValidUntil'
  | 'profiles'
  | 'isPhotoRequired'
  | 'lastValidValidation'
>;
type Rule = (ticket: RuledTicket, now: DateTime) => boolean;

const UNLIMITED = -1;

/** Whoever is too old is so at the end of that day, month or year; by itself before the day begins. */
const LAST_MOMENT: Partial<Record<string, 'month' | 'year'>> = { 'end-month': 'month', 'end-year': 'year' };

function isOfAge({ ageFrom, ageUntil, ageCanValidUntil, passengers }: RuledTicket, now: DateTime): boolean {
  const [from, until] = [ageFrom ?? 0, Math.max(ageUntil ?? 0, 0)];
  if (!from && !until) return true;
  const birthdate = passengers?.[0]?.birthdate;
  if (!birthdate) return false;
  const born = toLocalTime(birthdate).startOf('day');
  if (now < born.plus({ years: from })) return false;
  if (!until) return true;
  const tooOld = born.plus({ years: until + 1 });
  const unit = LAST_MOMENT[ageCanValidUntil ?? ''];
  return unit ? now <= tooOld.endOf(unit) : now < tooOld;
}

function hasPhoto({ isPhotoRequired, passengers }: RuledTicket): boolean {
  if (!isPhotoRequired || isPhotoRequired === IsPhotoRequiredEnum.NO) return true;
  const certification = passengers?.[0]?.profilePhotoCertification;
  if (isPhotoRequired === IsPhotoRequiredEnum.VALIDATE) return !!certification;
  return certification === CertificationLevelEnum.CERTIFIED;
}

/** All of them hold for a ticket that can be used. The first passenger's age, profile and photo count. */
export const VALIDITY_RULES: Record<string, Rule> = {
  EnabledTicket: ({ enabled }) => !!enabled,
  ValidDate: ({ dateFrom, dateUntil }, now) => toLocalTime(dateFrom) <= now && (!dateUntil || now <= toLocalTime(dateUntil)),
  PassengerCount: ({ passengers, minPassengers, maxPassengers }) => {
    const count = passengers?.length;
    return !count || !maxPassengers || ((minPassengers ?? 0) <= count && count <= maxPassengers);
  },
  ValidationCount: ({ maxValidations, nbValidations }) =>
    !maxValidations || maxValidations === UNLIMITED || (nbValidations ?? 0) <= maxValidations,
  UserAge: isOfAge,
  UserProfiles: ({ profiles, passengers }) =>
    !profiles?.length || profiles.some((profile) => !!passengers?.[0]?.profiles?.includes(profile)),
  IsPhotoRequired: hasPhoto,
};
