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

/** By the agreement's id. */
type Answer = Pick<NonNullable<Agreement['lastConsent']>, 'id' | 'consent' | 'createdAt'>;

/** The boxes of a page's agreements. A tap shows at once, and in the end each box shows what is recorded. */
@Service({ autoProvided: false })
export class ConsentBoxesService {
  private readonly users = inject(UserService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly session = inject(TokenStoreService);
  /** The latest that is known of: a list that was asked for before a tap may arrive after it. */
  private readonly recorded = perPassenger<Answer[]>(() => []);
  /** Until it is known what became of them. */
  private readonly taps = perPassenger<Pick<Answer, 'id' | 'consent'>[]>(() => []);
  private readonly inTurn = inTurn();

  /** By the agreement's id. Never answered counts as no. */
  readonly values = computed(() =>
    Object.fromEntries([...this.recorded(), ...this.taps()].map(({ id, consent }) => [id, consent])),
  );

  fill(agreements: Agreement[]): void {
    for (const { id, lastConsent } of agreements) if (lastConsent) this.learn(id, lastConsent);
  }

  /** Answers are sent one after the other, so that the last tap counts. */
  turn({ id }: Agreement, consent = !this.values()[id]): void {
    const tap = { id, consent };
    this.taps.update((taps) => [...taps.filter((one) => one.id !== id), tap]);
    const isSameUser = this.session.followSession();
    const change = this.changes.make({
      what: `answer to ${id}`,
      // One that still waits when its passenger signs out is not the next one's.
      send: () =>
        this.inTurn(async () => {
          const answer = isSameUser() && (await this.users.createConsent(id, consent));
          if (answer && isSameUser()) this.learn(id, answer);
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

  private learn(id: string, { consent, createdAt }: Answer): void {
    const isNewer = (one: Answer) => one.id === id && Date.parse(one.createdAt) > Date.parse(createdAt);
    this.recorded.update((all) =>
      all.some(isNewer) ? all : [...all.filter((one) => one.id !== id), { id, consent, createdAt }],
    );
  }
}
