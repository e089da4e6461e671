import { computed, effect, inject, Service, untracked } from '@angular/core';
import { AgreementCategory } from '@core/api/schema.generated';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { ConsentBoxesService } from '@core/identity/agreements/consent-boxes.service';
import { UserService } from '@core/identity/user/user.service';

const { RECEIVE_EMAIL, RECEIVE_SMS } = AgreementCategory;

/** One way in which the network may write to the passenger. */
export interface ConsentToggle {
  agreement: Agreement;
  /** What the switch shows. */
  consent: boolean;
}

/** By which ways a passenger wants the network's messages. */
@Service({ autoProvided: false })
export class BroadcastConsentsService {
  private readonly agreements = inject(AgreementsService);
  private readonly boxes = inject(ConsentBoxesService);
  private readonly users = inject(UserService);
  readonly ways = loaded(thisPassenger(), async () => {
    const { network } = await this.agreements.getAgreements(await this.users.getReady());
    return network.filter(({ category }) => category === RECEIVE_EMAIL || category === RECEIVE_SMS);
  });
  /** A yes to text messages waits here until their number is certified. */
  private readonly held = perPassenger<Agreement | null>(() => null);

  readonly isPhoneCertified = computed(() => !!this.users.current()?.certificationAttributes?.['phone']);
  readonly toggles = computed<ConsentToggle[]>(() =>
    (this.ways.value() ?? []).map((agreement) => ({
      agreement,
      consent: !!this.boxes.values()[agreement.id] || agreement === this.held(),
    })),
  );

  constructor() {
    whenOutcomeKnown(() => this.ways.refresh());
    effect(() => this.boxes.fill(this.ways.value() ?? []));
    effect(() => {
      const held = this.held();
      if (!held || !this.isPhoneCertified()) return;
      untracked(() => this.boxes.turn(held, true));
      this.held.set(null);
    });
  }

  /** Reads the answers anew: they may have changed on another page. */
  initConsents(): void {
    this.ways.more();
  }

  /** Only a yes can be held back: a no counts at once. */
  switchToggle(agreement: Agreement, consent: boolean): void {
    const isHeld = consent && agreement.category === RECEIVE_SMS && !this.isPhoneCertified();
    this.held.set(isHeld ? agreement : this.held() === agreement ? null : this.held());
    if (!isHeld) this.boxes.turn(agreement, consent);
  }

  /** Drops a yes that still waits for the number to be certified. */
  leave(): void {
    this.held.set(null);
  }
}
