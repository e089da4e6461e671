import { sheet } from '@core/foundation/modals/sheet';

/** Proposes the wallet to whoever has none. */
export const JACKPOT_ACTIVATION = sheet(async () => (await import('./jackpot-activation.component')).JackpotActivationComponent, {
  cssClass: 'modal modal-carbon',
});
