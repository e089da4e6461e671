import type { UserState } from './user-state';

/** Another passenger, as read from their personal code or from a community's list of members. */
export interface OtherPassenger {
  userId: string;
  firstName: string;
  lastName: string;
}

/** The text of a personal code: id, first and last name. */
type UserQrPayload = `${string}:${string}:${string}`;

export const writePassengerCode = (user: Pick<UserState, 'id' | 'firstName' | 'lastName'>): UserQrPayload =>
  `${user.id}:${user.firstName}:${user.lastName}`;

/** Reads a personal code, which may have further parts behind these three. Null for any other code, such as a web address. */
export function readPassengerCode(text: string): OtherPassenger | null {
  const [userId, firstName, lastName] = text.split(':').map((part) => part.trim());
  return userId && firstName && lastName && !firstName.startsWith('//') ? { userId, firstName, lastName } : null;
}
