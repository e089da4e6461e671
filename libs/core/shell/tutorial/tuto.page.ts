import { Component, CUSTOM_ELEMENTS_SCHEMA, type ElementRef, inject, signal, viewChildren } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { register, type SwiperContainer } from 'swiper/element';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { I18nService } from '@core/foundation/language/i18n.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

/** Name of each step's texts, and name of its picture. */
const STEPS = [
  ['orvane', 'le-orvane'],
  ['accueil', 'accueil'],
  ['services', 'services'],
  ['activation', 'activation'],
  ['consommation', 'consommation'],
  ['facturation', 'facturation'],
  ['welcome', 'bienvenue'],
];

type SlideChange = CustomEvent<[swiper: { activeIndex: number }]>;

/** Presents the app in seven steps. Pictures, titles and texts are three carousels that turn together. */
@Component({
  selector: 'app-tuto',
  imports: [DsButtonComponent, DsButtonLightComponent, IonContent, TranslatePipe],
  templateUrl: './tuto.page.html',
  styleUrl: './tuto.page.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
export class TutoPage {
  private readonly i18n = inject(I18nService);
  private readonly router = inject(Router);

  protected readonly icons = IconEnum;
  protected readonly stepTuto = STEPS.map(([name, picture]) => ({
    title: this.i18n.instant(`firstStep.tuto.${name}.title`),
    text: this.i18n.instant(`firstStep.tuto.${name}.text`),
    image: `assets/images/tuto/${picture}.png`,
  }));
  protected readonly useButtonText = this.i18n.instant('firstStep.tuto.useYondra');
  protected readonly indexSlide = signal(0);
  private readonly carousels = viewChildren<ElementRef<SwiperContainer>>('carousel');

  constructor() {
    const { name, keys } = StorageKeys.DEFAULT;
    void inject(LocalDbService).set(name, keys.TUTO_SHOWN, true);
  }

  /** Creates the carousels once the page has a width: without one they open on their last slide. */
  ionViewWillEnter(): void {
    register();
    // Makes the carousel of titles stop at each title: their widths differ.
    const titles = this.carousels()[1].nativeElement.swiper;
    if (titles) titles.snapGrid = [...titles.slidesGrid];
  }

  protected nextSlideTuto(): void {
    this.carousels()[0].nativeElement.swiper?.slideNext();
  }

  protected prevSlideTuto(): void {
    this.carousels()[0].nativeElement.swiper?.slidePrev();
  }

  /** Turns the other two carousels to the slide of the one that was swiped. */
  protected synchronize(event: Event): void {
    const { activeIndex } = (event as SlideChange).detail[0];
    this.indexSlide.set(activeIndex);
    for (const { nativeElement } of this.carousels()) {
      if (nativeElement.swiper?.activeIndex !== activeIndex) nativeElement.swiper?.slideTo(activeIndex);
    }
  }

  protected async enterApp(): Promise<void> {
    await this.router.navigateByUrl('/home', { replaceUrl: true });
  }
}
