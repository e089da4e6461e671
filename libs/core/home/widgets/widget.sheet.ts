/*
 * Defines the widget chooser's sheet, importing its component only on demand.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const WIDGETS = sheet(async () => (await import('./widget.component')).WidgetComponent, { cssClass: 'modal' });
