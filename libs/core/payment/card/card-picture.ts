import { fullName, type PaymentCard, type UserState } from '@core/foundation/passenger/user-state';
import { readCardEnd } from './card-end';

/** The texts on the picture of a card. A placeholder stands for each missing one. */
export interface CardPicture {
  number?: string;
  /** Name of the owner. */
  label?: string;
  /** Month and year, such as "08/28". */
  expirationDate?: string;
  cvc?: string;
  brand?: string;
}

const BRANDS: [RegExp, string][] = [
  [/^4/, 'visa'],
  [/^3[47]/, 'amex'],
  [/^5[1-5]/, 'mastercard'],
  [/^6011/, 'discover'],
  [/^9792/, 'troy'],
];

export const getCardType = (number: string): string => BRANDS.find(([start]) => start.test(number))?.[1] ?? 'cb';

export const formatSecretCardNumbers = (last4?: string | null): string | undefined =>
  last4 ? `**** **** **** ${last4}` : undefined;

/** Returns the id that a saved card has at the card provider. */
export const providerIdOf = ({ meta }: Partial<Pick<PaymentCard, 'meta'>>): string | undefined =>
  (meta as { id?: string } | null)?.id;

/** Returns the texts for a saved card. If no name is saved with the card, it shows the passenger's. */
export function formatCardData(user: UserState | null, card: PaymentCard): CardPicture {
  const end = readCardEnd(card);
  const digits = (value: number) => String(value % 100).padStart(2, '0');
  return {
    number: formatSecretCardNumbers(card.last4),
    label: card.label ?? fullName(user),
    expirationDate: end ? `${digits(end.month)}/${digits(end.year)}` : undefined,
    cvc: '***',
    brand: card.brand ?? undefined,
  };
}
