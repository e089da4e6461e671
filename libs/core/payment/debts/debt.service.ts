import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService, type ModalOptions } from '@core/foundation/modals/modal.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import type { UserState } from '@core/foundation/passenger/user-state';

/** Asks for what a passenger owes: one window at a time, with the message kept for them or else the unpaid journeys. */
@Service()
export class DebtService {
  private readonly auth = inject(AuthService);
  private readonly env = inject(EnvService);
  private readonly http = inject(HttpClient);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  /** Set from the moment on which the message is fetched. */
  private isDisplayed = false;

  /** Rejects when no message is kept for that user. */
  async showDebtModal(userId: string | undefined, isConnected: boolean): Promise<true> {
    if (!userId || !isConnected || this.isDisplayed) return true;
    await this.present(async () => ({
      id: 'modal-debt',
      componentProps: { htmlFile: await this.fetchMessage(userId), callbackOnAppResume: () => this.checkAgain(userId) },
    }));
    return true;
  }

  async showBaseModalDebt(user: UserState): Promise<void> {
    if (this.isDisplayed) return;
    await this.present(async () => ({ componentProps: { debt: user.debtInvoices?.[0], user } }));
  }

  private async present(prepare: () => Promise<Partial<ModalOptions>>): Promise<void> {
    this.isDisplayed = true;
    const isSameUser = this.auth.followSession();
    try {
      const options = await prepare();
      // Signed out meanwhile: the next passenger owes nothing of this.
      if (!isSameUser()) {
        this.isDisplayed = false;
        return;
      }
      const { RegularizationComponent } = await import('./regularization.component');
      const modal = await this.modals.presentModal({
        component: RegularizationComponent,
        cssClass: 'modal modal-debt',
        ...options,
      });
      void modal.onDidDismiss().then(() => (this.isDisplayed = false));
    } catch (error) {
      this.isDisplayed = false;
      throw error;
    }
  }

  /** The time keeps caches from answering. */
  private fetchMessage(userId: string): Promise<string> {
    const url = `${this.env.getEnv().url_profiles}/${userId}/message.html?time=${Date.now()}`;
    return firstValueFrom(this.http.get(url, { responseType: 'text' }));
  }

  /** The message is taken away once the debt is paid. */
  private async checkAgain(userId: string): Promise<void> {
    const isPaid = await this.fetchMessage(userId).then(
      () => false,
      ({ status }: { status?: number }) => status === 404,
    );
    if (!isPaid) return;
    await this.modals.disable();
    this.toaster.enabled({ content: 'payments.debt.externalDebtSuccess' });
  }
}
