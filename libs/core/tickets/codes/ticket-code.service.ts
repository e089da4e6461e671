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

/** The picture that an inspector reads: the ticket's own code, or the one of another operator. */
@Service()
export class TicketCodeService {
  private readonly auth = inject(AuthService);
  private readonly modules = inject(SharedComponentService);
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));

  /** Rejects only when the other operator didn't answer. */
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

  /** With the key that the vendor gave this phone, for whom the service's module has one. */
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

  /** Some texts are too long for a code. */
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
    // A passenger's token goes over no open line.
    if (!isEncrypted(address)) return REFUSED;
    const { access_token: Authorization } = await this.auth.getToken();
    const answer = await inTime(fetch(address, { headers: { Authorization } }));
    // Without a connection a service worker answers so, in the operator's place.
    if (answer.status >= 500) throw new Error(`No answer from ${address}: ${answer.status}`);
    return answer.ok ? answer.text() : REFUSED;
  }
}
