/*
 * Collects a passenger's answers to a bundle of agreements, saves them together and then loads the
 * network. The bundle becomes rows of active agreements, while the ticks are kept apart by
 * agreement id; isComplete and accept bring the two together. Once the answers are saved, goOn
 * loads the network, closes the sheet and refreshes a connected user. With networkToUpdate, it
 * closes the sheet only if that network has become the current one. The box for push messages is
 * independent of this and follows the phone's permission.
 */
import { Component, computed, DestroyRef, effect, inject, input, signal } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { AgreementRowComponent } from '@core/design/account/agreement-row.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { BatchService } from '@core/foundation/push/batch.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import type { Agreement, AgreementsBundle } from './agreement';

/** The sheet with the terms that this passenger has never answered. Mandatory ones have to be accepted. */
@Component({
  selector: 'app-agreements-client',
  imports: [AgreementRowComponent, DsButtonComponent, IonCheckbox, ModalComponent, TranslatePipe],
  templateUrl: './agreements-client.component.html',
  styleUrl: './agreements-client.component.scss',
})
export class AgreementsClientComponent {
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly push = inject(BatchService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);
  private readonly selectTranslation = inject(SelectTranslationPipe);
  private readonly config = inject(ConfigService);

  readonly agreements = input.required<AgreementsBundle>();
  /** Id of the network that is loaded once the passenger has answered. */
  readonly networkToUpdate = input<string>();
  readonly showCloseButton = input(false);

  protected readonly zibo = this.config.getConfig('global.image.zibo');
  protected readonly hasPush = this.config.getConfig('global.notification.status') === NotificationStatus.PUSH;
  protected readonly hasMandatoryNote = this.config.getConfig('agreements.mandatory.show');
  protected readonly isPushGranted = signal(false);
  protected readonly hasFailed = signal(false);
  /**
   * By agreement id. A missing id counts as not ticked.
   */
  private readonly ticked = signal<Record<string, boolean>>({});

  protected readonly client = computed(() => this.rowsOf(this.agreements().client));
  protected readonly network = computed(() => this.rowsOf(this.agreements().network));
  /**
   * A service whose agreements are all inactive has no rows and is dropped.
   */
  protected readonly services = computed(() =>
    Object.entries(this.agreements().services)
      .map(([id, agreements]) => ({
        id,
        name: this.networks.getService(id)?.name ?? '',
        rows: this.rowsOf(agreements, (label) => this.nameServiceAgreement(label)),
      }))
      .filter(({ rows }) => rows.length > 0),
  );
  /**
   * Built from the rows, not from the input, so that an inactive agreement, which has no row, can
   * neither block the passenger nor be answered.
   */
  private readonly all = computed(() => [...this.client(), ...this.network(), ...this.services().flatMap(({ rows }) => rows)]);
  /**
   * With a mandatory "a" and an optional "b", ticking only "a" is enough, ticking only "b" isn't.
   * Without rows, this is true.
   */
  protected readonly isComplete = computed(() =>
    this.all().every(({ agreement: { id, mandatory } }) => !mandatory || this.ticked()[id]),
  );

  constructor() {
    const backButton = backButtonBlocker({ inSheet: true });
    backButton.block();
    // The block has to end with the component, or it would outlast the sheet.
    inject(DestroyRef).onDestroy(() => backButton.free());
    void this.readPushPermission();
    // Closes the sheet when the passenger switches to another network, which a question on top of the sheet may offer. They
    // needn't accept the former network's terms then.
    const asking = this.networks.current()?.id;
    // Does nothing if networkToUpdate is set, because goOn changes the network itself then and
    // closes the sheet afterwards.
    effect(() => {
      if (asking && !this.networkToUpdate() && this.networks.current()?.id !== asking) void this.sheet.close();
    });
  }

  protected tick(id: string, isTicked: boolean): void {
    this.ticked.update((ticked) => ({ ...ticked, [id]: isTicked }));
  }

  protected read(agreement: Agreement): void {
    this.browser.open(this.selectTranslation.transform(agreement, 'url'));
  }

  /** Asks for permission to send push messages. The phone decides, and the box shows its answer. */
  protected async changePush(box: { checked: boolean }): Promise<void> {
    await this.push.showPopUpPermission(this.users.current()?.id ?? null);
    await this.readPushPermission();
    // Set on the box directly: the tap has already ticked it, and after a refusal isPushGranted
    // stays false, which triggers no update of the view.
    box.checked = this.isPushGranted();
  }

  protected readonly accept = busy(async () => {
    if (!this.isComplete()) return;
    // Unticked optional agreements are sent as refusals, not left out: with only "a" ticked out of
    // "a" and "b", the answers are true for "a" and false for "b". areRecorded compares with this
    // same list.
    const answers = this.all().map(({ agreement: { id } }) => ({ id, consent: !!this.ticked()[id] }));
    // followChoice is called before anything is sent, so that its result covers the whole time of
    // saving.
    const isChosen = this.networkToUpdate() ? this.networks.followChoice() : () => true;
    await this.changes.make({
      what: 'answers to new terms',
      // The requests run at the same time. One rejection rejects the whole, even if other answers
      // were recorded, and a new attempt sends all of them again.
      send: () => Promise.all(answers.map(({ id, consent }) => this.users.createConsent(id, consent))),
      look: this.users.isConnected() ? () => this.areRecorded(answers) : undefined,
      done: () => this.goOn(() => isChosen() && this.sheet.isOpen()),
      failed: { content: 'account.agreements.changeKO', priority: 2 },
    });
    // After a failure, the passenger can try again or close the sheet. They are asked again at the next sign-in.
    this.hasFailed.set(this.sheet.isOpen());
  });

  /**
   * Each answer must be found with the same consent; one that is missing or differs makes the
   * result false. A missing list is treated as empty.
   */
  private async areRecorded(answers: { id: string; consent: boolean }[]): Promise<boolean> {
    const recorded = (await this.users.getConsents())?.consents ?? [];
    return answers.every((answer) =>
      recorded.some(({ agreement, consent }) => agreement.id === answer.id && consent === answer.consent),
    );
  }

  private async goOn(isWanted: () => boolean): Promise<void> {
    const picked = this.networkToUpdate();
    // Caught here because nobody awaits the promise when picked is undefined, and a failure would
    // be an unhandled rejection. A failed load of a picked network therefore shows only in the
    // comparison of ids below.
    const loading = this.networks.initNetwork(picked, isWanted).catch((error: unknown) => console.error(error));
    // Waits only for a newly chosen network. The current one can be used while it is loaded again.
    if (picked) await loading;
    // Asked again after the wait, during which the passenger may have closed the sheet.
    if (!isWanted()) return;
    if (picked && this.networks.current()?.id !== picked)
      return this.toaster.enabled({ content: 'errors.errorGraphQL', priority: 2 });
    await this.sheet.close();
    this.toaster.enabled({ content: 'quenvo.core.agreements.toaster', onlyAlone: true });
    if (this.users.isConnected()) await this.users.getUser();
  }

  private async readPushPermission(): Promise<void> {
    this.isPushGranted.set(!!(await this.push.getPermissionStatus()));
  }

  /**
   * An empty label becomes a space, so that name never gets an empty key. Services pass their own
   * way to name a label.
   */
  private rowsOf(agreements: Agreement[], name = (label: string) => this.i18n.instant(label)) {
    return agreements
      .filter(({ active }) => active)
      .map((agreement) => ({ agreement, label: name(this.selectTranslation.transform(agreement, 'label') || ' ') }));
  }

  /** Returns the name of a service's agreement. The service's module may have its own text for it. */
  private nameServiceAgreement(label: string): string {
    // For network "n1" and label "terms", the candidates are specific.n1.terms and the plain
    // label.
    return this.i18n.instant(this.i18n.findKey(`specific.${this.networks.current()?.id}.${label}`, label));
  }
}
