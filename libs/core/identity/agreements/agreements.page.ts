import { Component, computed, effect, inject, untracked } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsAgreementCardComponent } from '@core/design/account/agreement-card.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import type { Agreement } from './agreement';
import { AgreementsService } from './agreements.service';
import { ConsentBoxesService } from './consent-boxes.service';

/** The passenger's answers to the agreements of the app and the network. They can be read and changed here. */
@Component({
  selector: 'app-agreements',
  imports: [
    DsAccountPageTitleComponent,
    DsAgreementCardComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './agreements.page.html',
  styleUrl: './agreements.page.scss',
  providers: [ConsentBoxesService],
})
export class AgreementsPage {
  private readonly service = inject(AgreementsService);
  private readonly i18n = inject(I18nService);
  private readonly env = inject(EnvService);
  private readonly browser = inject(BrowserService);
  private readonly selectTranslation = inject(SelectTranslationPipe);
  protected readonly boxes = inject(ConsentBoxesService);

  protected readonly hasMandatoryNote = inject(ConfigService).getConfig('agreements.mandatory.show');

  protected readonly bundle = loaded(thisPassenger(), ({ id }) => this.service.getAgreements({ id }));
  protected readonly lists = computed(() => {
    const { client = [], network = [] } = this.bundle.value() ?? {};
    return [client, network].filter(({ length }) => length > 0);
  });

  constructor() {
    whenOutcomeKnown(() => this.bundle.refresh());
    effect(() => this.boxes.fill(this.lists().flat()));
    // New terms may be answered in a sheet on top of this page. The network is loaded again after that, which updates the answers
    // here.
    const { current } = inject(NetworkService);
    effect(() => current() && untracked(() => this.bundle.refresh()));
    whenSeenAgain(() => this.bundle.refresh()); // the answers may have changed on another phone
  }

  /** Opens the text of an agreement. General terms have their address in the settings, others bring their own. */
  protected read(agreement: Agreement): void {
    const address = this.i18n.returnLegalUrlAccordingToLanguage(agreement.category.toLowerCase());
    this.browser.open(address ?? this.selectTranslation.transform(agreement, 'url'));
  }

  protected openPrivacyPolicy(): void {
    this.browser.open(this.env.getEnv().legalsUrls['rgpd']);
  }
}
