import { sheet } from '@core/foundation/modals/sheet';
import type { PaymentCard } from '@core/foundation/passenger/user-state';

/** "choice" offers what there is already. */
export type CardModalStep = 'home' | 'choice' | 'form';

interface CardModalGiven {
  step: CardModalStep;
  /** The passenger may go on without a card, with limited access. */
  isOptionnal?: boolean;
  /** A deposit is announced. */
  isDeposit?: boolean;
  /** Text of the legal link. */
  hasSpecificCGVText?: string;
  /** Where the app goes with the new card, which becomes the default one. */
  redirectAddCard?: string;
  /** Stays chosen when the passenger goes back from the choice. */
  cardSelected?: Pick<PaymentCard, 'id'>;
}

export interface CardModalResult {
  /** The id of the saved card. */
  card?: string;
  /** The wallet was chosen, which holds so much. Minor units. */
  jackpot?: 'cagnotte';
  walletBalance?: number;
  /** The card provider has the card; the network lists it in a moment. */
  coming?: Promise<PaymentCard | undefined>;
  skip?: true;
}

/** Saves a bank card, or lets choose among those that are saved. */
export const CARD_MODAL = sheet<CardModalGiven, CardModalResult>(
  async () => (await import('./payment-method.component')).PaymentMethodComponent,
  { cssClass: 'modal modal-payment' },
);
