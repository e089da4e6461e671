/*
 * Opens the passenger's code in a modal, importing its component on demand.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const MY_QR_CODE = sheet(async () => (await import('./my-qrcode.component')).MyQrcodeComponent, { cssClass: 'modal' });
