import { sheet } from '@core/foundation/modals/sheet';
import type { DebtInvoice, UserState } from '@core/foundation/passenger/user-state';

const load = async () => (await import('./regularization.component')).RegularizationComponent;
const cssClass = 'modal modal-debt';

/** Shows the message that the server holds for one passenger. */
export const DEBT_MESSAGE = sheet<{ htmlFile: string; callbackOnAppResume: () => void }>(load, { id: 'modal-debt', cssClass });

/** Lists the unpaid journeys. */
export const DEBTS = sheet<{ debt?: DebtInvoice; user: UserState }>(load, { cssClass });
