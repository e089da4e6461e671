import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { FirstConsentsService } from './first-consents.service';
import { GeolocateNetworkComponent } from './geolocate-network.component';
import { MessageBoxComponent } from './message-box.component';
import type { StoredTerms } from './stored-terms';
import { TermsFormComponent, type TermsFormUpdate } from './terms-form.component';

const { name: STORE, keys } = StorageKeys.DEFAULT;
/** Then Zibo says that he can't go on. */
const WAIT_MS = 10_000;

/** The first screen of all: Zibo asks for the network, where there is a choice, and for the terms. */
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

  protected readonly chatIcon = this.config.getConfig('global.image.zibo').ZIBO_CHAT;
  protected readonly buttonImageUrl = this.config.getConfig('chatbot.button.icon') ?? IconEnum.FAR.farArrowRight;
  protected readonly chooseNetworkChatbot = this.config.getConfig('network.can-choose');
  protected readonly isZiboWriting = signal(false);
  protected readonly isFormValid = signal(false);
  protected readonly selectingNetwork = signal(false);
  protected readonly isLoadingNetwork = signal(false);
  protected readonly isLoadingAgreement = signal(false);
  protected readonly hasFailed = signal(false);
  protected readonly agreements = signal<Agreement[]>([]);
  private readonly content = viewChild.required(IonContent);
  private readonly conversation = viewChild.required<ElementRef<HTMLElement>>('conversation');
  private chosenNetworkId?: string;

  protected readonly isLoading = computed(() => this.isLoadingNetwork() || this.isLoadingAgreement());
  protected readonly canContinue = computed(() => this.isFormValid() && !this.isZiboWriting() && !this.isLoading());
  protected readonly question = computed(() => this.i18n.instant(this.questionKey()).replace('Zibo', '<b>Zibo</b>'));
  private readonly questionKey = computed(() => {
    if (!this.chooseNetworkChatbot) return 'firstStep.chatbotReglementation';
    return this.isFormValid() ? 'firstStep.chatBotNoAgreements' : 'firstStep.chatbotReglementationSpecific';
  });

  constructor() {
    if (this.chooseNetworkChatbot) this.followConversation();
    else void this.initAgreements();
    // The network came with the connection: nobody has to ask for the rest.
    effect(() => {
      if (this.networks.current() && untracked(() => this.hasFailed() && !this.isLoading())) void this.initAgreements();
    });
  }

  async handleChosenNetwork(networkId: string): Promise<void> {
    this.chosenNetworkId = networkId;
    this.selectingNetwork.set(true);
    await this.loadNetwork();
    await this.initAgreements();
  }

  async initAgreements(): Promise<void> {
    this.isLoadingAgreement.set(true);
    try {
      if (!this.hasNetwork()) throw new Error('There is no network to ask for its terms');
      this.agreements.set(await inTime(this.agreementsService.getAgreementsToStart(), WAIT_MS));
      this.hasFailed.set(false);
    } catch (error) {
      console.error(error);
      this.hasFailed.set(true);
    }
    this.isLoadingAgreement.set(false);
  }

  protected async retry(): Promise<void> {
    if (!this.hasNetwork()) await this.loadNetwork();
    await this.initAgreements();
  }

  protected handleTermsFormUpdate({ value, agreements, isValid }: TermsFormUpdate): void {
    this.isFormValid.set(isValid);
    for (const [category, isTicked] of Object.entries(value)) {
      const agreement = agreements.find((one) => one.category === category);
      if (agreement) this.consents.send(agreement.id, !!isTicked);
    }
    const terms: StoredTerms = { appTerms: value, specificTerms: null, optionalTerms: { option1: false } };
    void this.localDb.set(STORE, keys.TERMS, terms);
  }

  protected async handleSubmitButtonClick(): Promise<void> {
    if (this.isFormValid()) await this.router.navigateByUrl('/home', { replaceUrl: true });
  }

  /** The newest bubble stays in sight. */
  private followConversation(): void {
    const observer = new ResizeObserver(() => void this.content().scrollToBottom(300));
    afterNextRender(() => observer.observe(this.conversation().nativeElement));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  private hasNetwork(): boolean {
    const current = this.networks.current();
    return !!current && (!this.chosenNetworkId || current.id === this.chosenNetworkId);
  }

  private async loadNetwork(): Promise<void> {
    this.isLoadingNetwork.set(true);
    this.isLoadingAgreement.set(true); // the form waits for the new network's terms
    await this.networks.initNetwork(this.chosenNetworkId).catch((error: unknown) => console.error(error));
    this.isLoadingNetwork.set(false);
  }
}
