/*
 * Defines the sheet through a dynamic import, so that opening code can refer to it without
 * importing the component itself.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const CARDS_CONFIRMATION = sheet(async () => (await import('./cards-confirmation.component')).CardsConfirmationComponent, {
  cssClass: 'modal modal-cards',
});
