import { sheet } from '@core/foundation/modals/sheet';
import type { AgreementsBundle } from './agreement';

const load = async () => (await import('./agreements-client.component')).AgreementsClientComponent;

/** Waits for an answer: no tap beside it closes it. */
export const NEW_TERMS = sheet<{ agreements: AgreementsBundle }>(load, { backdropDismiss: false });

/** The passenger may also stay on the network of now. */
export const TERMS_OF_NETWORK = sheet<{ agreements: AgreementsBundle; networkToUpdate: string; showCloseButton: true }>(load);
