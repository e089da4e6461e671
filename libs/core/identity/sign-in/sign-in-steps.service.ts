import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { mailVerifLink } from '@core/identity/mail-verification/mail-verif-link';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { CREDENTIALS } from './credentials.sheet';

/**
 * The steps after a sign-in or a registration. They don't need the sign-in window: a passenger who closes it while the server
 * answers is signed in all the same.
 */
@Service()
export class SignInStepsService {
  private readonly session = inject(TokenStoreService);
  private readonly auth = inject(AuthService);
  private readonly users = inject(UserService);
  private readonly tickets = inject(TicketingService);
  private readonly prepareTicketsOfflineMode = inject(ConfigService).getConfig('offline.purchase.allow');
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);
  private readonly pages = inject(PagesService);
  private readonly modals = inject(ModalService);

  /**
   * Finishes a sign-in. False if the e-mail address isn't confirmed yet. Rejects if the passenger's record can't be loaded: the
   * window then stays open.
   */
  async successLogin(): Promise<boolean> {
    if (!(await this.auth.checkIfUserHaveEmailVerified())) return false;
    await this.users.getReady();
    this.users.updateQuenvoAccount();
    await this.dismiss(true);
    // Meanwhile, the page that opened the window goes on too.
    return this.welcome();
  }

  async successRegister(email: string): Promise<void> {
    await this.dismiss(true);
    await this.pages.open(mailVerifLink, { email });
  }

  /** Makes the language of this phone that of the account's mails. */
  async updateLocale(): Promise<void> {
    await this.users.update({ attributes: { locale: this.i18n.returnKnownLanguage() } });
  }

  async dismiss(success: boolean): Promise<void> {
    // The passenger may have closed the window already.
    await this.modals.disable(success, CREDENTIALS.id).catch(() => undefined);
  }

  /** Welcomes the passenger. A step that fails doesn't stop the next ones, but a sign-out does. */
  private async welcome(): Promise<boolean> {
    const isHere = this.session.followSession();
    const steps = [
      () => this.users.checkAgreementsAndDebts(),
      async () => this.toaster.enabled({ content: 'account.happyToSeeYou', onlyAlone: true }),
      () => this.updateLocale(),
      async () => this.prepareTicketsOfflineMode && this.tickets.getTickets(),
    ];
    for (const step of steps) if (isHere()) await step().catch((error: unknown) => isHere() && console.error(error));
    return isHere();
  }
}
