import { inject, Service, signal } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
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
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly shown = signal<Record<string, boolean>>({});
  private recorded: Record<string, boolean> = {};
  private lastSent = Promise.resolve();

  /** By the agreement's id. */
  readonly values = this.shown.asReadonly();

  /** Never answered counts as no. */
  fill(agreements: Agreement[]): void {
    this.recorded = Object.fromEntries(agreements.map(({ id, lastConsent }) => [id, !!lastConsent?.consent]));
    this.shown.set(this.recorded);
  }

  turn({ id }: Agreement, consent = !this.shown()[id]): void {
    this.shown.update((values) => ({ ...values, [id]: consent }));
    const sent = this.lastSent.then(() => this.record(id, consent));
    this.lastSent = sent;
    void sent.then(() => this.lastSent === sent && this.shown.set(this.recorded));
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

  private async record(id: string, consent: boolean): Promise<void> {
    try {
      await this.users.createConsent(id, consent);
      this.recorded = { ...this.recorded, [id]: consent };
      this.toaster.enabled({ content: 'account.agreements.changeOK' });
    } catch (error) {
      console.error(error);
      this.toaster.enabled({ content: 'account.agreements.changeKO' });
    }
  }
}
