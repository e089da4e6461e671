import { inject, Service } from '@angular/core';
import { ExternalQrCodeType } from '@core/api/schema.generated';
import { inTime } from '@core/foundation/connectivity/in-time';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { AuthService } from '@core/identity/token/auth.service';
import { BarcodeType, drawCode, escapeBytes } from './draw-code';

const { QRCODE, AZTECCODE } = BarcodeType;
const REFUSED = 'error';

/** A passenger's token goes over no open line. */
const isSafe = (address: string): boolean => {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return protocol === 'https:' || (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname));
};

/** The picture that an inspector reads: the ticket's own code, or the one of another operator. */
@Service()
export class TicketCodeService {
  private readonly auth = inject(AuthService);

  /** Rejects only when the other operator didn't answer. */
  async getPicture({ id, lastValidValidation }: Ticket): Promise<string> {
    const { type, value } = lastValidValidation?.externalQrCode ?? {};
    switch (type) {
      case ExternalQrCodeType.ACTOLL:
        return this.drawText(value ? await this.ask(value) : REFUSED);
      case ExternalQrCodeType.KUBA:
        return `data:image/png;base64, ${value || REFUSED}`;
      case ExternalQrCodeType.CONDUENT:
        return this.drawBytes(value);
      case ExternalQrCodeType.CB2D_WORDLINE:
        // Only the vendor's own drawing counts, never the ticket's id.
        return drawCode(QRCODE, REFUSED);
      default:
        return drawCode(QRCODE, id);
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
    if (!isSafe(address)) return REFUSED;
    const { access_token: Authorization } = await this.auth.getToken();
    const answer = await inTime(fetch(address, { headers: { Authorization } }));
    return answer.ok ? answer.text() : REFUSED;
  }
}
