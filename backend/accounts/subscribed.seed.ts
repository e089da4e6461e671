/*
 * Holds the fields that set the account `subscribed` apart, which `seedAccounts` lays over the
 * defaults. Two small builders fill in what the entries have in common and assume the network
 * Aubrane unless told otherwise. The subscriptions listed here replace those that
 * `firstSubscriptions` would give, so a service that subscribes everybody has to be listed here as
 * well if this account should have it.
 */
import type { DocumentStatus, DocumentType, ServiceSubscriptionState } from '../schema.generated.ts';
import type { Account, SubscriptionRecord } from './account.ts';

const AUBRANE = 'ydv2-aubrane';
const OSTREL = 'ydv2-ostrel';

/**
 * Ids have the same form as in `firstSubscriptions`, for example `subscription-aubrane:mob`, so a
 * service can stand in the list only once.
 */
const subscription = (service: string, state: ServiceSubscriptionState, network = AUBRANE): SubscriptionRecord => ({
  id: `subscription-${service}`,
  service,
  state,
  network,
});

/**
 * The id joins type and creation time, because a type may occur repeatedly: the three identity
 * cards differ only by `createdAt`. The file name follows from the type, so `ID_CARD` has
 * `id_card.jpeg`.
 */
const document = (
  type: DocumentType,
  status: DocumentStatus,
  createdAt: string,
  own: { network?: string; expirationDate?: string } = {},
): Account['documents'][number] => ({
  id: `${type}-${createdAt}`,
  type,
  config: { id: type, type },
  status,
  createdAt,
  updatedAt: createdAt,
  files: [{ filename: `${type.toLowerCase()}.jpeg`, size: 184_320, extension: 'jpeg' }],
  note: null,
  network: own.network ?? AUBRANE,
  expirationDate: own.expirationDate ?? null,
});

/** Has a subscription in each state at Aubrane, with documents in each state. */
export const SUBSCRIBED: Partial<Account> = {
  firstName: 'Noé',
  lastName: 'Lambert-Fournier',
  attributes: { phone: '+33655443322', birthdate: '1994-11-03', gender: 'MALE', locale: 'fr', quenvoAccount: true },
  certified: ['PHONE', 'EMAIL'],
  subscriptions: [
    subscription('ydv2-ostrel:plume', 'ENABLED', OSTREL),
    subscription('aubrane:vosca', 'ENABLED'),
    subscription('aubrane:mob', 'DISABLED'),
    subscription('aubrane:citiz', 'IN_CHECK'),
    subscription('aubrane:designa', 'SUSPENDED'),
    subscription('aubrane:izivia', 'BLOCKED'),
    subscription('aubrane:covoit', 'ENABLED'),
    subscription('hautevelle:tobrik', 'IN_PROGRESS'),
  ],
  tags: [
    {
      userId: 'subscribed',
      service: 'aubrane:covoit',
      network: AUBRANE,
      key: 'pincode',
      value: '0482',
      createdAt: '2026-02-11T18:04:00+01:00',
    },
  ],
  documents: [
    document('ID_CARD', 'ACCEPTED', '2026-02-11T18:01:00+01:00'),
    document('ID_CARD', 'ACCEPTED', '2025-05-20T09:12:00+02:00'),
    document('DRIVER_LICENSE', 'NEW', '2026-03-02T08:40:00+01:00'),
    document('PROOF_OF_ADDRESS', 'NEW', '2026-03-02T08:43:00+01:00'),
    document('PASSPORT', 'REFUSED', '2025-05-19T21:30:00+02:00'),
    document('ID_CARD', 'ACCEPTED', '2016-04-01T10:00:00+02:00', {
      network: OSTREL,
      expirationDate: '2026-04-01T00:00:00+02:00',
    }),
    document('PROOF_OF_ADDRESS', 'ACCEPTED', '2026-01-08T12:25:00+01:00', { network: OSTREL }),
  ],
};
