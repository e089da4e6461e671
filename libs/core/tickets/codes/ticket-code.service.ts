import { inject, injectAsync, Service } from '@angular/core';
import { ExternalQrCodeType } from '@core/api/schema.generated';
import { inTime } from '@core/foundation/connectivity/in-time';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { isEncrypted } from '@core/foundation/browser/outside-link';
import { AuthService } from '@core/identity/token/auth.service';
import { BarcodeType, drawCode, escapeBytes } from './draw-code';

const { QRCODE, AZTECCODE } = BarcodeType;
const REFUSED = 'error';

const toPicture = (png?: string) => `data:image/png;base64, ${png || REFUSED}`;

/** Provides the picture that an inspector scans: the ticket's own code, or that of another operator. */
@Service()
export class TicketCodeService {
  private readonly auth = inject(AuthService);
  private readonly modules = inject(SharedComponentService);
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));

  /** Rejects only if the other operator doesn't answer. */
  async getPicture({ id, service, lastValidValidation }: Ticket): Promise<string> {
    const { type, value } = lastValidValidation?.externalQrCode ?? {};
    switch (type) {
      case ExternalQrCodeType.ACTOLL:
        return this.drawText(value ? await this.ask(value) : REFUSED);
      case ExternalQrCodeType.KUBA:
        return toPicture(value);
      case ExternalQrCodeType.CONDUENT:
        return this.drawBytes(value);
      case ExternalQrCodeType.CB2D_WORDLINE:
        return toPicture(value && (await this.drawOnPhone(value, service.id)));
      default:
        return this.getOwnCode({ id });
    }
  }

  getOwnCode({ id }: Pick<Ticket, 'id'>): Promise<string> {
    return drawCode(QRCODE, id);
  }

  /**
   * Returns the barcode that the vendor's plugin draws with this phone's key. Undefined if that fails, or if the service's module
   * has no such vendor.
   */
  private async drawOnPhone(staticData: string, serviceId: string): Promise<string | undefined> {
    if (!this.modules.findModule(serviceId)?.CB2DService) return undefined;
    try {
      const barcode = await (await this.barcodes()).generateQRCodeWithEnrollRetry(staticData, serviceId);
      return 'bitmap' in barcode ? barcode.bitmap : undefined;
    } catch (error) {
      console.warn('[CB2D]\u00a0Fail to generate code', error);
      return undefined;
    }
  }

  /** Draws a QR code. If the text is too long for one, the code says "error". */
  private drawText(text: string): Promise<string> {
    return drawCode(QRCODE, text).catch(() => drawCode(QRCODE, REFUSED));
  }

  private async drawBytes(base64?: string): Promise<string> {
    try {
      if (base64) return await drawCode(AZTECCODE, escapeBytes(base64));
    } catch (error) {
      console.warn(error);
    }
    return drawCode(AZTECCODE, REFUSED);
  }

  private async ask(address: string): Promise<string> {
    // The passenger's token must not be sent unencrypted.
    if (!isEncrypted(address)) return REFUSED;
    const { access_token: Authorization } = await this.auth.getToken();
    const answer = await inTime(fetch(address, { headers: { Authorization } }));
    // Without a connection, the service worker answers with such a status in place of the operator.
    if (answer.status >= 500) throw new Error(`No answer from ${address}: ${answer.status}`);
    return answer.ok ? answer.text() : REFUSED;
  }
}
