import type { UserState } from './user-state';

/** Another passenger, as their personal code names them, or the list of a community. */
export interface OtherPassenger {
  userId: string;
  firstName: string;
  lastName: string;
}

/** The text of a personal code: id, first and last name. */
type UserQrPayload = `${string}:${string}:${string}`;

export const writePassengerCode = (user: Pick<UserState, 'id' | 'firstName' | 'lastName'>): UserQrPayload =>
  `${user.id}:${user.firstName}:${user.lastName}`;

/** There may be more behind. Null for any other code, such as an address. */
export function readPassengerCode(text: string): OtherPassenger | null {
  const [userId, firstName, lastName] = text.split(':').map((part) => part.trim());
  return userId && firstName && lastName && !firstName.startsWith('//') ? { userId, firstName, lastName } : null;
}
