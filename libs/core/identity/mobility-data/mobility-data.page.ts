import { Component, effect, inject, signal, viewChild, type ElementRef } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { documentName } from '../../account/documents/document-sides';
import { ServiceSubscriptionState } from '../../api/schema.generated';
import { DsAccountPageTitleComponent } from '../../design/account/account-page-title.component';
import { DsSupportingCardingComponent } from '../../design/account/supporting-carding.component';
import { DsButtonComponent } from '../../design/buttons/button.component';
import { SelectTranslationPipe } from '../../design/display/select-translation.pipe';
import { IconEnum } from '../../design/icons/icon-enum';
import { IconComponent } from '../../design/icons/icon.component';
import { BrowserService } from '../../foundation/browser/browser.service';
import { ConfigService } from '../../foundation/config/config.service';
import { ModalService } from '../../foundation/modals/modal.service';
import { HeaderPageClassicComponent } from '../../shell/headers/header-page-classic.component';
import type { Agreement } from '../agreements/agreement';
import { ConsentBoxesService } from '../agreements/consent-boxes.service';
import type { UserDocument } from '../user/user-state';
import { MobilityCardingServiceComponent } from './mobility-carding-service.component';
import { MobilityDataService } from './mobility-data.service';
import { ProfileFieldsComponent } from './profile-fields.component';

/** What the network's mobility services know of the passenger: in common, then service by service. */
@Component({
  selector: 'app-mobility-data',
  imports: [
    DsAccountPageTitleComponent,
    DsButtonComponent,
    DsSupportingCardingComponent,
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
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
  /** Where a tap on a tab leads; the slides on the way don't count. */
  private target: number | null = null;

  constructor() {
    effect(() => this.boxes.fill(Object.values(this.data.agreements()).flat()));
  }

  async ionViewWillEnter(): Promise<void> {
    await this.data.load();
  }

  protected callBackTabs(index: number): void {
    const slides = this.slides()?.nativeElement;
    this.activeIndex.set(index);
    this.target = index;
    slides?.scrollTo({ left: index * slides.clientWidth });
  }

  protected callBackChange(index: number): void {
    if (this.target === index) this.target = null;
    else if (this.target === null) this.activeIndex.set(index);
  }

  protected followSwipe({ scrollLeft, clientWidth }: HTMLElement): void {
    this.callBackChange(Math.round(scrollLeft / clientWidth));
  }

  protected takeOver(): void {
    this.target = null;
  }

  protected async openModalSupportingDocument(document?: UserDocument): Promise<void> {
    const { SupportingDocumentComponent } = await import('../../account/documents/supporting-document.component');
    const type = document?.config.type;
    await this.modals.presentModal({
      component: SupportingDocumentComponent,
      componentProps: type && { documents: [{ id: type, name: documentName(type) }] },
      cssClass: 'modal modal-supporting-document',
    });
  }

  protected redirectTo(path: string, external = false): void {
    if (external) this.browser.open(path);
    else this.router.navigateByUrl(path).catch(() => false); // an edition may lack that page
  }

  protected redirectToTranslatedUrl(agreement: Agreement): void {
    const url = this.selectTranslation.transform(agreement, 'url');
    if (url) this.redirectTo(url, true);
  }
}
