import { sheet } from '@core/foundation/modals/sheet';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import type { JackpotStep } from './jackpot-step';

interface JackpotTransferGiven {
  /** The step to begin with: `CHOOSE_USER`, or `AMOUNT_STEP` if the receiver is known. */
  step: JackpotStep;
  /** The wallet's balance, which limits the amount, in major units. */
  amountJackpotBallance: number;
  /** The receiver, if the opener of the sheet knows them. */
  specificUser?: OtherPassenger;
  /** Called when the passenger closes the confirmation of the transfer. Kept for future editions; none uses it. */
  callback?: () => void;
}

/** Sends money from the passenger's wallet to another one. */
export const JACKPOT_TRANSFER = sheet<JackpotTransferGiven>(
  async () => (await import('./jackpot-transfer.component')).JackpotTransferComponent,
  { cssClass: 'modal modal-jackpot-credit' },
);
