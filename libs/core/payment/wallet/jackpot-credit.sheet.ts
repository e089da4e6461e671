import { sheet } from '@core/foundation/modals/sheet';
import type { JackpotStep } from './jackpot-step';

/** Fills the passenger's wallet from one of their cards. */
export const JACKPOT_CREDIT = sheet<{ step: JackpotStep }>(
  async () => (await import('./jackpot-credit.component')).JackpotCreditComponent,
  { cssClass: 'modal modal-jackpot-credit' },
);
