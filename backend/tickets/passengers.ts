import type { Account } from '../accounts/account.ts';
import type { Passenger } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { DAY } from '../timetable/town-time.ts';
import type { TicketRecord } from './ticket.ts';

const yearsSince = (birthdate: string, now: number) => Math.floor((now - Date.parse(birthdate)) / (365.2425 * DAY));

/** Proofs for reduced fares, as the account has them at present. */
function proofsOf({ attributes, picture, profiles }: Account) {
  const certified = attributes.pictureStatus === 'VALID' ? 'CERTIFIED' : 'EXISTS';
  return {
    profiles: profiles.map(({ id }) => id),
    profilePhotoCertification: picture ? certified : null,
  } satisfies Partial<Passenger>;
}

/** Makes a ticket's passenger from the account, or from the details that the buyer has given. */
export function aPassenger(
  account: Account,
  now: number,
  told: { firstName?: string | null; lastName?: string | null; birthdate?: string | null } = {},
): Passenger {
  const birthdate = told.birthdate ?? account.attributes.birthdate ?? null;
  return {
    id: account.id,
    email: account.email,
    age: birthdate ? yearsSince(birthdate, now) : null,
    firstname: told.firstName ?? account.firstName,
    lastname: told.lastName ?? account.lastName,
    birthdate,
    ...proofsOf(account),
  };
}

/** Passengers of a ticket with the current profiles and picture of their accounts, which may have changed since the purchase. */
export const passengersOf = ({ accounts }: State, { passengers }: TicketRecord): Passenger[] =>
  passengers.map((passenger) => {
    const account = accounts.find(({ id }) => id === passenger.id);
    return account ? { ...passenger, ...proofsOf(account) } : passenger;
  });
