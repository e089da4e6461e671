/*
 * Asks the passenger to confirm and then runs the one way out that the configuration allows:
 * deleting the account, opening a web form or opening the contact. The configuration is read at
 * each request, so a change applies to the next one.
 */
import { inject, Service } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { ContactService } from '@core/shell/help/contact.service';

/**
 * Deletes the passenger's account. Where an edition forbids that in the app, opens a form or a message to the support instead.
 */
@Service()
export class AccountClosureService {
  private readonly config = inject(ConfigService);
  private readonly users = inject(UserService);
  private readonly contact = inject(ContactService);
  private readonly browser = inject(BrowserService);
  private readonly toaster = inject(ToasterService);

  readonly deleteAccount = busy(() => this.users.delete());

  ask(): void {
    // Only an explicit true blocks the deletion; a missing or null isBlocked leads to it.
    const { isBlocked, redirectUrl } = this.config.getConfig('account.anonymization');
    if (isBlocked !== true) this.confirm('account.deleteAccountText', () => void this.deleteAccount());
    else {
      // A null or empty redirectUrl falls through to the contact. Nothing opens before the
      // passenger has answered yes.
      const redirectToClosureForm = () => (redirectUrl ? this.browser.open(redirectUrl) : void this.contact.open());
      this.confirm('account.deleteAccountAnonymizationBlocked', redirectToClosureForm);
    }
  }

  private confirm(content: string, onYes: () => void): void {
    const image = this.config.getConfig('global.image.zibo').ZIBO_ASK;
    // The second action has no callback, so answering no starts nothing here.
    const actions = [{ text: 'other.yes', callback: onYes }, { text: 'other.no' }];
    this.toaster.enabled({ id: 'manage-field', type: ToastType.CONFIRM, content, image, actions });
  }
}
