/*
 * Builds the payment cards that the backend starts with, and the template from which cards saved
 * later are made too. `aPaymentCard` fills in a valid default card, and its callers override what
 * differs. Expiry dates are reckoned from today, so the expired and the ending card keep their
 * meaning whenever the seed runs.
 */
import { daysAgo } from '../days-ago.ts';
import type { PaymentCard } from '../schema.generated.ts';
import { dateOf, dayOf } from '../timetable/town-time.ts';

export type PaymentCardRecord = Omit<PaymentCard, '__typename'> & {
  owner: string;
  shop: string;
  /** Time from which the shop lists the card, in milliseconds of the real clock. */
  shownAt: number;
};

const OSTREL = 'vendure:ydv2-ostrel';

/** First day of the month that lies `months` months ahead. Cards expire with a month. */
export function monthFromNow(months: number): string {
  // `Date.UTC` carries months beyond the year: from November, 3 months ahead gives month index 13,
  // which is February of the next year, and from January, -1 gives December of the year before.
  const [year, month] = dateOf(dayOf(Date.now())).split('-').map(Number) as [number, number];
  return new Date(Date.UTC(year, month - 1 + months, 1)).toISOString();
}

/**
 * `own` is spread last and wins over the defaults, even with null. The provider's id derives from
 * the card's: `refused` becomes `pm_refused`.
 */
export const aPaymentCard = (
  own: Pick<PaymentCardRecord, 'id' | 'owner' | 'shop'> & Partial<PaymentCardRecord>,
): PaymentCardRecord => ({
  psp: 'STRIPE',
  isDefault: true,
  state: 'ENABLED',
  createdAt: daysAgo(90),
  meta: { id: `pm_${own.id}` },
  metadata: { id: `pm_${own.id}` },
  expirationState: 'ACTIVE',
  expirationDate: monthFromNow(23),
  last4: '4242',
  brand: 'visa',
  label: null,
  shownAt: 0,
  ...own,
});

/** The entry among the payment cards that stands for a wallet. */
export const aWalletCard = (owner: string, shop = OSTREL): PaymentCardRecord =>
  aPaymentCard({
    ...{ id: `wallet-of-${owner}-${shop}`, owner, shop, psp: 'WALLET', isDefault: false, label: 'Wallet card' },
    ...{ expirationState: null, expirationDate: null, last4: null, brand: null },
  });

/**
 * A function rather than a constant, so each call gives new records with current dates.
 */
export const seedPaymentCards = (): PaymentCardRecord[] => [
  aPaymentCard({ id: 'visa-of-complete', owner: 'complete', shop: OSTREL }),
  aPaymentCard({ ...{ id: 'asking-of-complete', owner: 'complete', shop: OSTREL }, isDefault: false, last4: '3220' }),
  aPaymentCard({ ...{ id: 'refused-of-complete', owner: 'complete', shop: OSTREL }, isDefault: false, last4: '0002' }),
  aWalletCard('complete'),
  aWalletCard('subscribed'),
  aPaymentCard({ id: 'refused', owner: 'refused-card', shop: OSTREL, last4: '0002' }),
  aPaymentCard({
    ...{ id: 'expired', owner: 'expired-card', shop: OSTREL },
    ...{ expirationState: 'EXPIRED', expirationDate: monthFromNow(-1) },
  }),
  aPaymentCard({
    ...{ id: 'ending', owner: 'ending-card', shop: OSTREL },
    ...{ expirationState: 'ALMOST_EXPIRED', expirationDate: monthFromNow(0) },
  }),
];
