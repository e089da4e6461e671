import { Component, computed, effect, inject, resource } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsAgreementCardComponent } from '@core/design/account/agreement-card.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { UserService } from '@core/identity/user/user.service';
import type { Agreement } from './agreement';
import { AgreementsService } from './agreements.service';
import { ConsentBoxesService } from './consent-boxes.service';

/** What this passenger accepted of the app and of the network, to be read again and changed. */
@Component({
  selector: 'app-agreements',
  imports: [DsAccountPageTitleComponent, DsAgreementCardComponent, HeaderPageClassicComponent, IonContent, TranslatePipe],
  templateUrl: './agreements.page.html',
  styleUrl: './agreements.page.scss',
  providers: [ConsentBoxesService],
})
export class AgreementsPage {
  private readonly service = inject(AgreementsService);
  private readonly users = inject(UserService);
  private readonly networks = inject(NetworkService);
  private readonly i18n = inject(I18nService);
  private readonly env = inject(EnvService);
  private readonly toaster = inject(ToasterService);
  private readonly browser = inject(BrowserService);
  private readonly selectTranslation = inject(SelectTranslationPipe);
  protected readonly boxes = inject(ConsentBoxesService);

  protected readonly hasMandatoryNote = inject(ConfigService).getConfig('agreements.mandatory.show');
  private readonly userId = computed(() => this.users.current()?.id);

  /** Ionic may keep the page for the next passenger or network; and new terms may be answered on top of it. */
  protected readonly bundle = resource({
    params: () => (this.userId() ? [this.userId(), this.networks.current()] : undefined),
    loader: () => this.service.getAgreements(this.users.current()),
  });
  protected readonly lists = computed(() => {
    if (!this.bundle.hasValue()) return [];
    const { client, network } = this.bundle.value();
    return [client, network].filter(({ length }) => length > 0);
  });

  constructor() {
    effect(() => this.boxes.fill(this.lists().flat()));
    effect(() => {
      const error = this.bundle.error();
      if (!error) return;
      console.error(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL', priority: 2 });
    });
  }

  /** Answers are given elsewhere too. */
  ionViewWillEnter(): void {
    this.bundle.reload();
  }

  /** Terms have an address in the settings; other agreements bring their own. */
  protected read(agreement: Agreement): void {
    const address = this.i18n.returnLegalUrlAccordingToLanguage(agreement.category.toLowerCase());
    this.browser.open(address ?? this.selectTranslation.transform(agreement, 'url'));
  }

  protected openPrivacyPolicy(): void {
    this.browser.open(this.env.getEnv().legalsUrls['rgpd']);
  }
}
