import { CertificationLevelEnum, IsPhotoRequiredEnum } from '@core/api/schema.generated';
import { toLocalTime } from '@core/foundation/language/local-time';
import type { Ticket } from '@core/foundation/passenger/user-state';
import type { DateTime } from 'luxon';

/** The fields of a ticket that the rules need. */
export type RuledTicket = Pick<
  Ticket,
  | 'enabled'
  | 'dateFrom'
  | 'createdAt'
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
> &
  Partial<Pick<Ticket, 'firstValidation' | 'maxValidationDelay' | 'antiPassback'>> & {
    /** Whether the passenger needs "all" of the ticket's profiles or only "one". The default is "one". */
    profilesMustHave?: string | null;
    /** Ids of the networks where the ticket can be validated. */
    networks?: string[] | null;
  };

/** What some rules need in addition to the ticket. */
export interface RuleContext {
  validation?: { network?: string };
  userId?: string;
}
export type TicketRule = (ticket: RuledTicket, now: DateTime, context?: RuleContext) => boolean;

const UNLIMITED = -1;

/**
 * How long a passenger who has become too old may still use the ticket: until the end of the month or the year of that birthday.
 * Without such a rule, the ticket ends when the birthday begins.
 */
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

function hasProfile({ profiles, profilesMustHave, passengers }: RuledTicket): boolean {
  if (!profiles?.length) return true;
  const own = passengers?.[0]?.profiles ?? [];
  const isHeld = (profile: string) => own.includes(profile);
  return own.length > 0 && (profilesMustHave === 'all' ? profiles.every(isHeld) : profiles.some(isHeld));
}

/** Whether the ticket may be validated again: not too long after the first validation, nor too soon after the last one. */
function isInTime(
  { nbValidations, firstValidation, maxValidationDelay, lastValidValidation, antiPassback }: RuledTicket,
  now: DateTime,
) {
  if (!nbValidations) return true;
  const secondsSince = (time: string) => now.diff(toLocalTime(time)).as('seconds');
  const hasLimit = !!maxValidationDelay && maxValidationDelay !== UNLIMITED;
  const isTooLate = hasLimit && !!firstValidation && secondsSince(firstValidation.createdAt) > maxValidationDelay;
  const isTooSoon = !!antiPassback && !!lastValidValidation && secondsSince(lastValidValidation.createdAt) <= antiPassback;
  return !isTooLate && !isTooSoon;
}

/**
 * Whether the ticket's validity has begun. Always true without a first day, and for a ticket that is valid from the moment of its
 * purchase. Otherwise, on a phone whose clock is slow, the ticket wouldn't be valid yet and the passenger couldn't board.
 */
export function hasBegun({ dateFrom, createdAt }: Pick<RuledTicket, 'dateFrom' | 'createdAt'>, now: DateTime): boolean {
  if (!dateFrom) return true;
  const from = toLocalTime(dateFrom);
  return from <= now || from.startOf('minute') <= toLocalTime(createdAt);
}

/** A ticket can be used if all of these hold. Age, profile and photo are checked for the first passenger only. */
export const VALIDITY_RULES: Record<string, TicketRule> = {
  EnabledTicket: ({ enabled }) => !!enabled,
  ValidDate: (ticket, now) => hasBegun(ticket, now) && (!ticket.dateUntil || now <= toLocalTime(ticket.dateUntil)),
  PassengerCount: ({ passengers, minPassengers, maxPassengers }) => {
    const count = passengers?.length;
    return !count || !maxPassengers || ((minPassengers ?? 0) <= count && count <= maxPassengers);
  },
  ValidationCount: ({ maxValidations, nbValidations }) =>
    !maxValidations || maxValidations === UNLIMITED || (nbValidations ?? 0) <= maxValidations,
  UserAge: isOfAge,
  UserProfiles: hasProfile,
  IsPhotoRequired: hasPhoto,
};

const { EnabledTicket, ValidDate, PassengerCount, ...others } = VALIDITY_RULES;
/** A ticket can be validated if all of these hold. */
export const VALIDATION_RULES: Record<string, TicketRule> = {
  EnabledTicket,
  ValidDate,
  PassengerCount,
  ValidationDelay: isInTime,
  ...others,
};

export const AllowedNetwork: TicketRule = ({ networks }, _now, context) =>
  !!context?.validation?.network && !!networks?.includes(context.validation.network);

export const UserId: TicketRule = ({ passengers }, _now, context) =>
  !passengers?.length || passengers.some(({ id }) => id === context?.userId);
