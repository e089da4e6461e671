import { sheet } from '@core/foundation/modals/sheet';

/** Proposes a wallet to a passenger who has none. */
export const JACKPOT_ACTIVATION = sheet(async () => (await import('./jackpot-activation.component')).JackpotActivationComponent, {
  cssClass: 'modal modal-carbon',
});
