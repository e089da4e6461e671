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

/** A way to reach the passenger, by e-mail or SMS, with its switch. */
export interface ConsentToggle {
  agreement: Agreement;
  /** Whether the switch is on. */
  consent: boolean;
}

/** The passenger's consents to messages by e-mail and SMS. */
@Service({ autoProvided: false })
export class BroadcastConsentsService {
  private readonly agreements = inject(AgreementsService);
  private readonly boxes = inject(ConsentBoxesService);
  private readonly users = inject(UserService);
  readonly ways = loaded(thisPassenger(), async () => {
    const { network } = await this.agreements.getAgreements(await this.users.getReady());
    return network.filter(({ category }) => category === RECEIVE_EMAIL || category === RECEIVE_SMS);
  });
  /** Consent to text messages, given before the phone number was certified. Sent once it is. */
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

  /** Loads the consents again: they may have changed on another page. */
  initConsents(): void {
    this.ways.more();
  }

  /** Gives or withdraws a consent. Only a consent to text messages may have to wait for a certified number. */
  switchToggle(agreement: Agreement, consent: boolean): void {
    const isHeld = consent && agreement.category === RECEIVE_SMS && !this.isPhoneCertified();
    this.held.set(isHeld ? agreement : this.held() === agreement ? null : this.held());
    if (!isHeld) this.boxes.turn(agreement, consent);
  }

  /** Drops the consent that waits for a certified number. */
  leave(): void {
    this.held.set(null);
  }
}
