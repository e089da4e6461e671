import { inject, Service } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { HELP_MESSAGE } from './help-message.sheet';

/** Opens the contact form or the help page, or the network's own page if it has one. */
@Service()
export class ContactService {
  private readonly config = inject(ConfigService);
  private readonly env = inject(EnvService);
  private readonly browser = inject(BrowserService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);

  /** Opens the contact form. The message goes to the service with this id, or without one to the app's support. */
  async open(service?: string | null, cssClass = HELP_MESSAGE.cssClass): Promise<void> {
    if (!this.openOutside()) await this.modals.open({ ...HELP_MESSAGE, cssClass }, { service });
  }

  async openHelp(address = '/help'): Promise<void> {
    if (this.openOutside()) return;
    await this.modals.closeAll();
    await this.pages.open(pageLink(address), {});
  }

  private openOutside(): boolean {
    const isExternalContact = this.config.getConfig('global.header.help.redirect_external');
    if (isExternalContact) this.browser.open(this.env.getEnv().customContactUrl);
    return isExternalContact;
  }
}
