import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { ProductVariant } from '@core/shop/catalogue/product';

type SmsManagerError =
  | 'SEND_CANCELLED'
  | 'ERR_SEND_FAILED'
  | 'ERR_SEND_UNKNOWN_STATE'
  | 'UNIMPLEMENTED'
  | 'ERR_NO_NUMBERS'
  | 'ERR_NO_TEXT'
  | 'ERR_SERVICE_NOTFOUND';

/** Opens the phone's own screen for a text message. The message of an error is one of the codes above. */
interface SmsManagerPlugin {
  send(message: { numbers: string[]; text: string }): Promise<void>;
}

const SmsManager = registerPlugin<SmsManagerPlugin>('SmsManager');

/** Tickets that are bought by text message and paid with the phone bill. */
@Service()
export class SmsTicketService {
  private readonly toaster = inject(ToasterService);
  private readonly config = inject(ConfigService);

  /** Opens the message that buys the ticket. The passenger sends or discards it. */
  async openSmsApp({ product }: ProductVariant): Promise<void> {
    const { phone, phoneCode } = product.customFields ?? {};
    try {
      await SmsManager.send({ numbers: [phone ?? ''], text: phoneCode ?? '' });
      console.log(`[SMS] "${phoneCode}" sent to ${phone}`);
    } catch (error) {
      if ((error as { message: SmsManagerError }).message === 'SEND_CANCELLED') return;
      this.toaster.enabled({
        id: 'errorSmsApp',
        content: 'tickets.smsTicket.errorSmsApp',
        type: ToastType.ALERT,
        image: this.config.getConfig('global.image.zibo').ZIBO_NOT_OK,
        priority: 1,
        time: 5000,
      });
    }
  }
}
