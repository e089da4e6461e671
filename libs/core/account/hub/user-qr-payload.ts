import type { UserState } from '@core/foundation/passenger/user-state';

/** What another passenger's phone reads to know whom to give a ticket. */
export const writeQrPayload = ({ id, firstName, lastName }: Pick<UserState, 'id' | 'firstName' | 'lastName'>): string =>
  [id, firstName, lastName].join(':');
