import { Component, CUSTOM_ELEMENTS_SCHEMA, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { TranslatePipe } from '@ngx-translate/core';
import { register, type SwiperContainer } from 'swiper/element';
import { tutoNotificationsLink } from './tuto-notifications-link';

type SlideChange = CustomEvent<[swiper: { activeIndex: number }]>;

/** Explains the notifications in two slides. Shown once, before the notification centre opens for the first time. */
@Component({
  selector: 'app-tuto-notifications',
  imports: [DsButtonComponent, DsButtonLightComponent, TranslatePipe],
  templateUrl: './tuto-notifications.page.html',
  styleUrl: './tuto-notifications.page.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
export class TutoNotificationsPage {
  private readonly i18n = inject(I18nService);
  private readonly localDb = inject(LocalDbService);
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);
  private readonly statusbar = inject(StatusbarService);

  protected readonly iconEnum = IconEnum;
  protected readonly slides = [1, 2].map((step) => ({
    title: this.i18n.instant('quenvo.core.notifications.tuto.firstSlide.title'),
    text: this.i18n.instant(`quenvo.core.notifications.tuto.firstSlide.step${step}`),
    image: `assets/images/tuto/tuto-notif-0${step}.svg`,
  }));
  protected readonly indexSlide = signal(0);
  private readonly carousel = viewChild.required<ElementRef<SwiperContainer>>('carousel');

  /**
   * Creates the carousel once the page has a width: without one it opens on its last slide. The status bar's colour is also set
   * here, after the colour that each navigation sets.
   */
  ionViewWillEnter(): void {
    register();
    this.statusbar.setStatusBar('#161b1f', true, false);
  }

  protected turn(slides: 1 | -1): void {
    const { swiper } = this.carousel().nativeElement;
    if (slides > 0) swiper?.slideNext();
    else swiper?.slidePrev();
  }

  protected follow(event: Event): void {
    this.indexSlide.set((event as SlideChange).detail[0].activeIndex);
  }

  /** Opens the page that was asked for, and doesn't show the tutorial again. */
  protected async endTuto(): Promise<void> {
    const { name, keys } = StorageKeys.DEFAULT;
    await this.localDb.set(name, keys.TUTO_NOTIFICATIONS, true);
    const { route = '/notifications', state } = this.pages.enter(tutoNotificationsLink);
    await this.router.navigateByUrl(route, { state, replaceUrl: true });
  }
}
