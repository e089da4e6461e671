import { sheet } from '@core/foundation/modals/sheet';

/** A quick test whose report goes to support. */
export const QUICK_TEST = sheet(async () => (await import('./debuggueur.component')).DebuggueurComponent, { cssClass: 'modal' });
