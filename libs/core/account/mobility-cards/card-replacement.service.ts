import { inject, Service } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { CardCreationPolicy, CardState } from '@core/api/schema.generated';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardChangesService } from './card-changes.service';
import { isSameNumber } from './card-number';

/** For a card whose creation got no answer. */
const PATIENCE_MS = 15_000;

/** Some networks hand out a card only to who has none. There the one in use goes as late as it can, and comes back if nothing follows it. */
@Service()
export class CardReplacementService {
  private readonly changes = inject(CardChangesService);
  private readonly record = inject(UserRecordService);
  private readonly networks = inject(NetworkService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);

  /** Disabled for a new one that isn't there yet; the latest first. */
  private readonly former = perPassenger<MobilityCard[]>(() => []);

  /** Whoever waits for a card gets no other. */
  isRefused(): boolean {
    return this.isAlone() && this.changes.getKnown().some(({ state }) => state === CardState.PENDING);
  }

  /** Whether a card in use has to go before a new one can be had. */
  isNeeded(): boolean {
    return this.isAlone() && this.findInUse().length > 0;
  }

  /** Whether a card in use would be disabled for the one with that number. */
  readonly wouldReplace = async (serial: string): Promise<boolean> => {
    const policy = this.networks.current()?.cardIssuer?.allowCreation;
    const cards = policy ? await this.changes.getAll().catch(() => []) : [];
    return !this.isRefused() && cards.some((card) => card.state === CardState.ENABLED && !isSameNumber(card.serial, serial));
  };

  /** Once nothing but the new card itself is left to ask for. */
  async makeRoom(): Promise<boolean> {
    for (const card of this.isAlone() ? this.findInUse() : []) {
      if (!(await this.changes.disable(card))) return false;
      this.former.update((cards) => [card, ...cards]);
    }
    return true;
  }

  /** The new card is there. */
  end(): void {
    this.former.set([]);
  }

  /** There is no new card. Only the issuer brings the former one back, by its number. `finish` hears of a new one that comes late. */
  async takeBack(failure: Error, finish: () => void): Promise<void> {
    const serial = this.findSerial();
    const failed = { content: 'account.cards.request.error' };
    const linkAgain = async () => serial && this.linkAgain(serial, finish);
    if (fateOf(failure) === 'lost')
      this.outcomes.tell(failure, failed, this.isAlone() ? this.followLost(finish, linkAgain) : undefined);
    else if (serial) await linkAgain();
    else this.toaster.enabled(failed);
  }

  /** The passenger can do it as well. */
  tellNumber(): void {
    const serial = this.findSerial();
    if (serial) this.toaster.enabled(this.describe(serial));
  }

  private async linkAgain(serial: string, finish: () => void): Promise<void> {
    const isSameUser = this.record.followSession();
    const failure = await this.changes.create(serial);
    if (!isSameUser()) return;
    if (!failure) return this.keep();
    const tellNumber = async () => this.tellNumber();
    this.outcomes.tell(failure, this.describe(serial), this.followLost(finish, tellNumber));
  }

  /** The only card that the issuer gives may still come, and it gives no second one beside it. `giveUp` once it was waited for in vain. */
  private followLost(finish: () => void, giveUp: () => Promise<unknown>): () => Promise<boolean> {
    const since = Date.now();
    return async () => {
      const card = (await this.changes.getAll()).find(({ state }) => state !== CardState.DISABLED);
      const isOver = !!card || Date.now() - since >= PATIENCE_MS;
      if (!card) await (isOver && giveUp());
      else if (isSameNumber(card.serial, this.findSerial())) this.keep();
      else finish();
      return isOver;
    };
  }

  private keep(): void {
    this.end();
    this.toaster.enabled({ content: 'account.cards.request.kept', time: 5000 });
  }

  /** Whether the network hands out a card only to passengers who have none. */
  isAlone(): boolean {
    return this.networks.current()?.cardIssuer?.allowCreation === CardCreationPolicy.IF_NONE_EXIST;
  }

  private describe(serial: string): Toast {
    return { content: this.i18n.instant('account.cards.request.former', { serial }), time: 10_000 };
  }

  private findInUse(): MobilityCard[] {
    return this.changes.getKnown().filter(({ state }) => state === CardState.ENABLED);
  }

  private findSerial(): string | undefined {
    return this.former().find(({ serial }) => serial)?.serial ?? undefined;
  }
}
