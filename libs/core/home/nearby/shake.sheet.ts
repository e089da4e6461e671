/*
 * Defines a sheet whose component's code is imported on demand.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const SHAKE = sheet(async () => (await import('./shake.component')).ShakeComponent);
