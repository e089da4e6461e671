import { sheet } from '@core/foundation/modals/sheet';
import type { PaymentCard } from '@core/foundation/passenger/user-state';

/** "home" explains what a card is saved for, "choice" offers the wallet and the saved cards, "form" takes a new card. */
export type CardModalStep = 'home' | 'choice' | 'form';

interface CardModalGiven {
  step: CardModalStep;
  /** Whether the passenger may go on without a card, with limited access. */
  isOptionnal?: boolean;
  /** Whether the text announces a deposit. */
  isDeposit?: boolean;
  /** Text of the link to the privacy policy, in place of the usual one. */
  hasSpecificCGVText?: string;
  /** Path of the page that opens once the card is saved. The new card then becomes the default one. */
  redirectAddCard?: string;
  /** The card that stays chosen if the passenger leaves the choice with its back button. */
  cardSelected?: Pick<PaymentCard, 'id'>;
}

export interface CardModalResult {
  /** The id of the saved card. */
  card?: string;
  /** Set if the passenger has chosen the wallet, together with its balance in minor units. */
  jackpot?: 'cagnotte';
  walletBalance?: number;
  /** Set if the provider has saved a new card. Resolves once the network lists that card. */
  coming?: Promise<PaymentCard | undefined>;
  skip?: true;
}

/** Saves a bank card, or offers those that are saved. */
export const CARD_MODAL = sheet<CardModalGiven, CardModalResult>(
  async () => (await import('./payment-method.component')).PaymentMethodComponent,
  { cssClass: 'modal modal-payment' },
);
