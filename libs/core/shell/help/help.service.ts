import { inject, Service } from '@angular/core';
import { MessageOriginEnum } from '@core/api/schema.generated';
import { SupportsFetchService } from '@core/api/supports/supports-fetch.service';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';

/** Sends messages to support. */
@Service()
export class HelpService {
  private readonly supports = inject(SupportsFetchService);
  private readonly networks = inject(NetworkService);

  /** Sends a message. `group` is the id of the service that answers; without one, the app's support does. */
  createMessage(content: string, phone: string, email: string, lastName: string, firstName: string, group?: string | null) {
    const network = this.networks.getId();
    const date = localNow().toFormat('dd/MM/yyyy');
    return this.supports.sendMessage({
      input: {
        group: group || `${network.includes('ydv2') ? 'ydv2' : network}:tech`,
        title: '',
        origin: MessageOriginEnum.APP_FORM,
        content,
        network,
        meta: { date, phone, email, lastName, firstName },
      },
    });
  }
}
