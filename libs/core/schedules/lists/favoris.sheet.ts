/*
 * Defines the favourites sheet, whose component is fetched by a dynamic import.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const FAVORITES = sheet(async () => (await import('./favoris.component')).FavorisComponent, {
  cssClass: 'modal modal-favoris',
});
