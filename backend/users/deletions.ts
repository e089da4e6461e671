import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import type { AddressDeletionPermission, AttributeDeletionPermission, UserAddress } from '../schema.generated.ts';
import type { State } from '../state.ts';

/**
 * Whether the phone number may be deleted: not while an active service requires it. NOTIF_ENABLED means that it may, but that SMS
 * alerts end with it.
 */
export function phoneDeletion({ networks }: State, { subscriptions, consents }: Account): AttributeDeletionPermission {
  const active = subscriptions.filter(({ state }) => state === 'ENABLED').map(({ service }) => service);
  const isNeeded = networks.some(({ services }) =>
    services.some(
      ({ id, requiredCertificationAttributes }) =>
        active.includes(id) && requiredCertificationAttributes?.some(({ attribute }) => attribute === 'PHONE'),
    ),
  );
  const getsMessages = consents.some(({ agreement, consent }) => consent && agreement.endsWith(':RECEIVE_SMS'));
  return isNeeded ? 'DENY' : getsMessages ? 'NOTIF_ENABLED' : 'ALLOW';
}

export function checkPhoneDeletion(state: State, account: Account): void {
  if (phoneDeletion(state, account) === 'DENY')
    throw new GraphQLError('A service needs the number', { extensions: { code: 'DENIED' } });
}

/** Whether an address may be deleted. The default billing address can't, since invoices name it. */
export const addressDeletion = ({ associations }: UserAddress): AddressDeletionPermission =>
  associations.some(({ type, isDefault }) => type === 'BILLING' && isDefault) ? 'DENY' : 'ALLOW';
