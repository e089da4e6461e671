import { sheet } from '@core/foundation/modals/sheet';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import type { JackpotStep } from './jackpot-step';

interface JackpotTransferGiven {
  /** The first one is to find the receiver. */
  step: JackpotStep;
  /** What can be sent, in major units. */
  amountJackpotBallance: number;
  /** The receiver, where that is known. */
  specificUser?: OtherPassenger;
  /** Runs once the money is there and the passenger has read so. */
  callback?: () => void;
}

/** Sends money from the passenger's wallet to another one. */
export const JACKPOT_TRANSFER = sheet<JackpotTransferGiven>(
  async () => (await import('./jackpot-transfer.component')).JackpotTransferComponent,
  { cssClass: 'modal modal-jackpot-credit' },
);
