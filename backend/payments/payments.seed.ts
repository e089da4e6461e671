import { daysAgo } from '../days-ago.ts';
import type { PaymentCard } from '../schema.generated.ts';

export type PaymentCardRecord = PaymentCard & { owner: string; shop: string };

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
  expirationDate: daysAgo(-700),
  last4: '4242',
  brand: 'visa',
  label: null,
  ...own,
});

export const seedPaymentCards = (): PaymentCardRecord[] => [
  aPaymentCard({ id: 'visa-of-complete', owner: 'complete', shop: 'vendure:ydv2-ostrel' }),
];
