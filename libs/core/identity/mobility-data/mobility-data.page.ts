import { Component, effect, inject, signal, viewChild, type ElementRef } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { documentName } from '@core/account/documents/document-sides';
import { SUPPORTING_DOCUMENT } from '@core/account/documents/supporting-document.sheet';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { DsSupportingCardingComponent } from '@core/design/account/supporting-carding.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import type { Agreement } from '@core/identity/agreements/agreement';
import { ConsentBoxesService } from '@core/identity/agreements/consent-boxes.service';
import type { UserDocument } from '@core/foundation/passenger/user-state';
import { MobilityCardingServiceComponent } from './mobility-carding-service.component';
import { MobilityDataService } from './mobility-data.service';
import { ProfileFieldsComponent } from './profile-fields.component';

/** The cards stand still once they haven't scrolled for this time. */
const REST_MS = 150;

/** What the network's mobility services know about the passenger: first what they have in common, then each service. */
@Component({
  selector: 'app-mobility-data',
  imports: [
    DsAccountPageTitleComponent,
    DsButtonComponent,
    DsSupportingCardingComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    LoadedComponent,
    MobilityCardingServiceComponent,
    ProfileFieldsComponent,
    TranslatePipe,
  ],
  templateUrl: './mobility-data.page.html',
  styleUrl: './mobility-data.page.scss',
  providers: [ConsentBoxesService, MobilityDataService],
})
export class MobilityDataPage {
  private readonly modals = inject(ModalService);
  private readonly browser = inject(BrowserService);
  private readonly router = inject(Router);
  private readonly selectTranslation = inject(SelectTranslationPipe);
  private readonly config = inject(ConfigService);
  protected readonly data = inject(MobilityDataService);
  protected readonly boxes = inject(ConsentBoxesService);

  protected readonly iconEnum = IconEnum;
  protected readonly zibo = this.config.getConfig('global.image.zibo');
  protected readonly canSendDocuments = this.config.getConfig('justification.document.allowed');
  protected readonly isAutoActivated = this.config.getConfig('global.all-services.auto-activated');
  protected readonly inCheck = ServiceSubscriptionState.IN_CHECK;
  protected readonly activeIndex = signal(0);
  private readonly slides = viewChild<ElementRef<HTMLElement>>('slides');
  /** Whether a tap on a tab is scrolling to its card. The tabs of the cards in between aren't marked then. */
  private isLedByTab = false;
  private rest?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => this.boxes.fill(Object.values(this.data.known.value()?.agreements ?? {}).flat()));
    whenOutcomeKnown(() => this.data.known.refresh());
    whenSeenAgain(this.data.known.more); // the former data stays until the answer comes
  }

  protected callBackTabs(index: number): void {
    const slides = this.slides()?.nativeElement;
    this.activeIndex.set(index);
    if (!slides) return;
    const left = index * slides.clientWidth;
    this.isLedByTab = slides.scrollLeft !== left;
    slides.scrollTo({ left });
  }

  protected callBackChange(index: number): void {
    this.activeIndex.set(index);
  }

  /** During a swipe, the tab of the card in view is marked. After a tap on a tab, that one is marked already. */
  protected followSlides(slides: HTMLElement): void {
    const index = Math.round(slides.scrollLeft / slides.clientWidth);
    if (!this.isLedByTab) this.callBackChange(index);
    clearTimeout(this.rest);
    this.rest = setTimeout(() => {
      // Browsers may ignore a scroll order that comes while the cards still move, so it is given again.
      if (index !== this.activeIndex()) slides.scrollTo({ left: this.activeIndex() * slides.clientWidth, behavior: 'instant' });
      else this.isLedByTab = false;
    }, REST_MS);
  }

  protected async openModalSupportingDocument(document?: UserDocument): Promise<void> {
    const type = document?.config.type;
    await this.modals.ask(SUPPORTING_DOCUMENT, type && { documents: [{ id: type, name: documentName(type) }] });
  }

  protected setConsent(agreement: Agreement): void {
    this.boxes.turn(agreement);
  }

  protected redirectTo(path: string, external = false): void {
    if (external) this.browser.open(path);
    else this.router.navigateByUrl(path).catch(() => false); // this edition may lack the page
  }

  protected redirectToTranslatedUrl(agreement: Agreement): void {
    const url = this.selectTranslation.transform(agreement, 'url');
    if (url) this.redirectTo(url, true);
  }
}
