import type { UserState } from '@core/foundation/passenger/user-state';

/** What another passenger's phone reads to know whom to give a ticket: id, first and last name. */
type UserQrPayload = `${string}:${string}:${string}`;

export const writeQrPayload = ({ id, firstName, lastName }: Pick<UserState, 'id' | 'firstName' | 'lastName'>): UserQrPayload =>
  `${id}:${firstName}:${lastName}`;
