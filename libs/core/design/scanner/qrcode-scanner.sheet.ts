/*
 * Pairs the scanner's lazily imported component with its input and CSS classes.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const SCANNER = sheet<{ getQrData: (text: string) => unknown }>(
  async () => (await import('./qrcode-scanner.component')).QrcodeScannerComponent,
  { cssClass: 'modal modal-scanner' },
);
