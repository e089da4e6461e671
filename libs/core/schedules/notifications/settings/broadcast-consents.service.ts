import { computed, effect, inject, Service, signal, untracked } from '@angular/core';
import { AgreementCategory } from '@core/api/schema.generated';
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
  private readonly ways = signal<Agreement[] | null>(null);
  /** A yes to text messages waits here until their number is certified. */
  private readonly held = signal<Agreement | null>(null);

  readonly isPhoneCertified = computed(() => !!this.users.current()?.certificationAttributes?.['phone']);
  readonly isLoading = computed(() => !this.ways());
  readonly toggles = computed<ConsentToggle[]>(() =>
    (this.ways() ?? []).map((agreement) => ({
      agreement,
      consent: !!this.boxes.values()[agreement.id] || agreement === this.held(),
    })),
  );

  constructor() {
    effect(() => {
      const held = this.held();
      if (!held || !this.isPhoneCertified()) return;
      untracked(() => this.boxes.turn(held, true));
      this.held.set(null);
    });
  }

  /** Without an answer the ways stay as they were. */
  async initConsents(): Promise<void> {
    const asked = this.users.getReady().then((user) => this.agreements.getAgreements(user));
    const found = await asked.catch((error: unknown) => console.error(error));
    if (!found) return this.ways.update((known) => known ?? []);
    const ways = found.network.filter(({ category }) => category === RECEIVE_EMAIL || category === RECEIVE_SMS);
    this.boxes.fill(ways);
    this.ways.set(ways);
  }

  /** Only a yes can be held back: a no counts at once. */
  switchToggle(agreement: Agreement, consent: boolean): void {
    const isHeld = consent && agreement.category === RECEIVE_SMS && !this.isPhoneCertified();
    this.held.set(isHeld ? agreement : this.held() === agreement ? null : this.held());
    if (!isHeld) this.boxes.turn(agreement, consent);
  }

  /** Whoever leaves before the number is certified has said nothing. */
  leave(): void {
    this.held.set(null);
  }
}
