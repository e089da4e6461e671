import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { DEBT_MESSAGE, DEBTS } from './regularization.sheet';

/**
 * Tells passengers what they owe, in one sheet at a time: with the message that the server holds for them, or else with the list
 * of their unpaid journeys.
 */
@Service()
export class DebtService {
  private readonly session = inject(TokenStoreService);
  private readonly env = inject(EnvService);
  private readonly http = inject(HttpClient);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  /** Whether the sheet is open, or its message is being loaded. */
  private isDisplayed = false;

  /** Opens the sheet with the server's message for this user. Rejects if there is none. */
  async showDebtModal(userId: string | undefined, isConnected: boolean): Promise<true> {
    if (!userId || !isConnected || this.isDisplayed) return true;
    await this.present(async (isSameUser) => {
      const htmlFile = await this.fetchMessage(userId);
      // The user has signed out meanwhile: the next one must not read this message.
      if (!isSameUser()) return undefined;
      return this.modals.open(DEBT_MESSAGE, { htmlFile, callbackOnAppResume: () => this.checkAgain(userId) });
    });
    return true;
  }

  async showBaseModalDebt(user: UserState): Promise<void> {
    if (!this.isDisplayed) await this.present(() => this.modals.open(DEBTS, { debt: user.debtInvoices?.[0], user }));
  }

  private async present(open: (isSameUser: () => boolean) => Promise<HTMLIonModalElement | undefined>): Promise<void> {
    this.isDisplayed = true;
    let modal: HTMLIonModalElement | undefined;
    try {
      modal = await open(this.session.followSession());
    } finally {
      this.isDisplayed = !!modal;
    }
    void modal?.onWillDismiss().then(() => (this.isDisplayed = false));
  }

  /** The time in the address keeps caches from answering. */
  private fetchMessage(userId: string): Promise<string> {
    const url = `${this.env.getEnv().url_profiles}/${userId}/message.html?time=${Date.now()}`;
    return firstValueFrom(this.http.get(url, { responseType: 'text' }));
  }

  /** Closes the sheet if the debt is paid: the server has then removed the message. */
  private async checkAgain(userId: string): Promise<void> {
    const isPaid = await this.fetchMessage(userId).then(
      () => false,
      ({ status }: { status?: number }) => status === 404,
    );
    if (!isPaid) return;
    await this.modals.disable(undefined, DEBT_MESSAGE.id);
    this.toaster.enabled({ content: 'payments.debt.externalDebtSuccess' });
  }
}
