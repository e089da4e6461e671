import { sheet } from '@core/foundation/modals/sheet';
import type { AgreementsBundle } from './agreement';

const load = async () => (await import('./agreements-client.component')).AgreementsClientComponent;

/** The passenger has to answer, so a tap beside the sheet doesn't close it. */
export const NEW_TERMS = sheet<{ agreements: AgreementsBundle }>(load, { backdropDismiss: false });

/** Asked before a change of network. The passenger may also close the sheet and stay on the current network. */
export const TERMS_OF_NETWORK = sheet<{ agreements: AgreementsBundle; networkToUpdate: string; showCloseButton: true }>(load);
