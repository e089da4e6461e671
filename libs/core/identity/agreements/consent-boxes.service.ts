import { computed, inject, Service } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import type { Agreement } from './agreement';

/** An answer to an agreement. `id` is that of the agreement. */
type Answer = Pick<NonNullable<Agreement['lastConsent']>, 'id' | 'consent' | 'createdAt'>;

/** The checkboxes of a page's agreements. A tap shows at once. In the end, each box shows the recorded answer. */
@Service({ autoProvided: false })
export class ConsentBoxesService {
  private readonly users = inject(UserService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly session = inject(TokenStoreService);
  /** The latest recorded answers. Compared by date, since a list that was requested before a tap may arrive after it. */
  private readonly recorded = perPassenger<Answer[]>(() => []);
  /** Taps whose outcome isn't known yet. */
  private readonly taps = perPassenger<Pick<Answer, 'id' | 'consent'>[]>(() => []);
  private readonly inTurn = inTurn();

  /** Whether each agreement is accepted, by the agreement's id. An agreement without an answer counts as refused. */
  readonly values = computed(() =>
    Object.fromEntries([...this.recorded(), ...this.taps()].map(({ id, consent }) => [id, consent])),
  );

  fill(agreements: Agreement[]): void {
    for (const { id, lastConsent } of agreements) if (lastConsent) this.learn(id, lastConsent);
  }

  /** Changes an answer. Changes are sent one after the other, so that the last tap counts. */
  turn({ id }: Agreement, consent = !this.values()[id]): void {
    const tap = { id, consent };
    this.taps.update((taps) => [...taps.filter((one) => one.id !== id), tap]);
    const isSameUser = this.session.followSession();
    const change = this.changes.make({
      what: `answer to ${id}`,
      // A change that still waits when its passenger signs out must not be sent for the next one.
      send: () =>
        this.inTurn(async () => {
          if (isSameUser()) await this.users.createConsent(id, consent);
          if (isSameUser()) this.learn(id, { consent, createdAt: this.getNextDate(id) });
        }),
      look: async () => {
        const found = (await this.users.getConsents())?.consents.find(({ agreement }) => agreement.id === id);
        if (found) this.learn(id, found);
        return found?.consent === consent;
      },
      done: { content: 'account.agreements.changeOK' },
      failed: { content: 'account.agreements.changeKO' },
    });
    void change.then(() => this.taps.update((taps) => taps.filter((one) => one !== tap)));
  }

  /** Explains that this agreement is mandatory, after a tap on its box. */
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

  /** Returns the present time, or if the phone's clock is slow, a time after the agreement's last answer. */
  private getNextDate(id: string): string {
    const last = this.recorded().find((one) => one.id === id)?.createdAt;
    return new Date(Math.max(Date.now(), last ? Date.parse(last) + 1 : 0)).toISOString();
  }

  private learn(id: string, { consent, createdAt }: Omit<Answer, 'id'>): void {
    const isNewer = (one: Answer) => one.id === id && Date.parse(one.createdAt) > Date.parse(createdAt);
    this.recorded.update((all) =>
      all.some(isNewer) ? all : [...all.filter((one) => one.id !== id), { id, consent, createdAt }],
    );
  }
}
