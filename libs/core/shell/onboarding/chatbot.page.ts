/*
 * Shows a newcomer the terms and gathers the answers before leading on into the app. If the
 * configuration offers a choice of network, the chosen id goes into a signal and the agreements
 * are requested for it; otherwise they are requested without an id. The form's updates come back
 * through handleTermsFormUpdate, which sends the consents, stores the terms on the device and
 * records whether the form is valid. The visitor can continue once the form is valid, nothing is
 * loading and no message is being typed.
 */
import { afterNextRender, Component, computed, DestroyRef, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { FirstConsentsService } from './first-consents.service';
import { GeolocateNetworkComponent } from './geolocate-network.component';
import { MessageBoxComponent } from './message-box.component';
import type { StoredTerms } from './stored-terms';
import { TermsFormComponent, type TermsFormUpdate } from './terms-form.component';

const { name: STORE, keys } = StorageKeys.DEFAULT;
/** Time limit for the terms. After it, the page says that it can't go on. */
const WAIT_MS = 10_000;

/**
 * The first screen of all, a conversation with the mascot Zibo. He asks for the network, if there is a choice, and for the terms.
 */
@Component({
  selector: 'app-chatbot',
  imports: [DsButtonComponent, GeolocateNetworkComponent, IonContent, MessageBoxComponent, TermsFormComponent, TranslatePipe],
  templateUrl: './chatbot.page.html',
  styleUrl: './chatbot.page.scss',
})
export class ChatbotPage {
  private readonly config = inject(ConfigService);
  private readonly networks = inject(NetworkService);
  private readonly agreementsService = inject(AgreementsService);
  private readonly i18n = inject(I18nService);
  private readonly consents = inject(FirstConsentsService);
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);
  private readonly ways = inject(RoutingHelperService);

  protected readonly chatIcon = this.config.getConfig('global.image.zibo').ZIBO_CHAT;
  protected readonly buttonImageUrl = this.config.getConfig('chatbot.button.icon') ?? IconEnum.FAR.farArrowRight;
  protected readonly chooseNetworkChatbot = this.config.getConfig('network.can-choose');
  protected readonly isZiboWriting = signal(false);
  protected readonly isFormValid = signal(false);
  private readonly chosenNetworkId = signal<string | undefined>(undefined);
  /**
   * True once a network id has arrived, not while the visitor is still choosing.
   */
  protected readonly selectingNetwork = computed(() => !!this.chosenNetworkId());
  /**
   * With a network choice, the request stays undefined until an id is set. Without one it is {
   * network: undefined }, which initAgreements takes as no particular network. The limit here is
   * Infinity; initAgreements applies WAIT_MS to the terms alone, so time spent on initNetwork does
   * not count towards it.
   */
  protected readonly agreements = loaded(
    () => (this.chooseNetworkChatbot && !this.selectingNetwork() ? undefined : { network: this.chosenNetworkId() }),
    ({ network }) => this.initAgreements(network),
    { limitMs: Infinity },
  );
  private readonly content = viewChild.required(IonContent);
  private readonly conversation = viewChild.required<ElementRef<HTMLElement>>('conversation');

  protected readonly isLoadingAgreement = computed(() => this.agreements.state() === 'loading');
  protected readonly canContinue = computed(() => this.isFormValid() && !this.isZiboWriting() && !this.isLoadingAgreement());
  /**
   * Reads questionKey, which is declared below it. That works because a computed runs only when it
   * is first read.
   */
  protected readonly question = computed(() => this.i18n.instant(this.questionKey()).replace('Zibo', '<b>Zibo</b>'));
  private readonly questionKey = computed(() => {
    if (!this.chooseNetworkChatbot) return 'firstStep.chatbotReglementation';
    return this.isFormValid() ? 'firstStep.chatBotNoAgreements' : 'firstStep.chatbotReglementationSpecific';
  });

  /**
   * followConversation uses inject and afterNextRender, which need an injection context, so it has
   * to be called from here and not from a later event.
   */
  constructor() {
    if (this.chooseNetworkChatbot) this.followConversation();
  }

  protected handleChosenNetwork(networkId: string): void {
    this.chosenNetworkId.set(networkId);
  }

  /**
   * Each update sends the answers of all kinds in the form, not just the changed one: with two
   * kinds, ticking the first sends true for it and false for the other. An empty value sends
   * nothing, but the terms are still stored.
   */
  protected handleTermsFormUpdate({ value, agreements, isValid }: TermsFormUpdate): void {
    this.isFormValid.set(isValid);
    for (const [category, isTicked] of Object.entries(value)) {
      const agreement = agreements.find((one) => one.category === category);
      if (agreement) this.consents.send(agreement.id, !!isTicked);
    }
    const terms: StoredTerms = { appTerms: value, specificTerms: null, optionalTerms: { option1: false } };
    void this.localDb.set(STORE, keys.TERMS, terms);
  }

  /**
   * Replaces the history entry, so that going back does not return to this conversation.
   */
  protected async handleSubmitButtonClick(): Promise<void> {
    if (this.isFormValid()) await this.router.navigateByUrl(this.ways.takeNavigationRoute(), { replaceUrl: true });
  }

  /** Keeps the newest message in view. */
  private followConversation(): void {
    const observer = new ResizeObserver(() => void this.content().scrollToBottom(300));
    // A required view child throws if it is read before the view exists, so observing waits for
    // the render.
    afterNextRender(() => observer.observe(this.conversation().nativeElement));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  /** Returns the terms to accept, after loading the network if it is missing. */
  private async initAgreements(networkId?: string): Promise<Agreement[]> {
    // A function rather than a stored value, since the check is repeated after initNetwork.
    // Without an id any current network will do; with one, the ids must match.
    const isThere = () => !!this.networks.current() && (!networkId || this.networks.current()?.id === networkId);
    if (!isThere()) await this.networks.initNetwork(networkId);
    if (!isThere()) throw new Error('There is no network to ask for its terms');
    return inTime(this.agreementsService.getAgreementsToStart(), WAIT_MS);
  }
}
