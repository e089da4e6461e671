import { inject, Service, untracked } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import type { Agreement } from './agreement';

/**
 * The boxes of a page's agreements. A tap shows at once; its answer is sent after the former one's,
 * and in the end each box shows what is recorded.
 */
@Service({ autoProvided: false })
export class ConsentBoxesService {
  private readonly users = inject(UserService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly session = inject(TokenStoreService);
  private readonly shown = perPassenger<Record<string, boolean>>(() => ({}));
  private readonly recorded = perPassenger<Record<string, boolean>>(() => ({}));
  private readonly takeTurn = inTurn();
  /** The last answer, while it is on its way. */
  private readonly lastSent = perPassenger<Promise<void> | undefined>(() => undefined);

  /** By the agreement's id. */
  readonly values = this.shown.asReadonly();

  /** Never answered counts as no. A tap still on its way stays as it is shown. */
  fill(agreements: Agreement[]): void {
    const values = Object.fromEntries(agreements.map(({ id, lastConsent }) => [id, !!lastConsent?.consent]));
    this.recorded.set(values);
    if (!untracked(this.lastSent)) this.shown.set(values);
  }

  turn({ id }: Agreement, consent = !this.shown()[id]): void {
    this.shown.update((values) => ({ ...values, [id]: consent }));
    const isSameUser = this.session.followSession();
    const sent = this.takeTurn(() => this.record(id, consent, isSameUser));
    this.lastSent.set(sent);
    void sent.then(() => {
      if (this.lastSent() !== sent) return;
      this.lastSent.set(undefined);
      this.shown.set(this.recorded());
    });
  }

  /** For a tap on an answer that can't be taken back here. */
  explainMandatory(): void {
    const openPolicy = () => this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
    this.toaster.enabled({
      id: 'toaster-agreement',
      content: 'account.agreements.toaster',
      type: ToastType.CONFIRM,
      priority: 2,
      time: 5000,
      image: this.config.getConfig('global.image.zibo').ZIBO_ASK,
      actions: [{ text: 'rgpd.shortTitle', callback: openPolicy }],
    });
  }

  /** An answer that still waits when its passenger signs out is not the next one's. */
  private async record(id: string, consent: boolean, isSameUser: () => boolean): Promise<void> {
    if (!isSameUser()) return;
    try {
      await this.users.createConsent(id, consent);
      if (!isSameUser()) return;
      this.recorded.update((values) => ({ ...values, [id]: consent }));
      this.toaster.enabled({ content: 'account.agreements.changeOK' });
    } catch (error) {
      console.error(error);
      if (isSameUser()) this.outcomes.tell(error, { content: 'account.agreements.changeKO' });
    }
  }
}
