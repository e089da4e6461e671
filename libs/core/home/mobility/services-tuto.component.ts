/*
 * Leads through a fixed set of slides in a carousel, which holds the current position; the buttons
 * only ask it for another index. Finishing stores a flag on the phone and then opens the mobility
 * page.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { Router } from '@angular/router';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { CardCarouselComponent } from '@core/home/cards/card-carousel.component';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The number of entries also sets the limit for `nextSlideTuto`.
 */
const SLIDES = ['screen1', 'screen2', 'screen3'] as const;

/** Colours of the services' states, explained on the last slide. */
const COLORS = [
  { name: 'grey', color: 'var(--yd-loading-second)' },
  { name: 'green', color: 'var(--yd-button)' },
  { name: 'yellow', color: 'var(--yd-mobility-pending)' },
  { name: 'red', color: 'var(--yd-error)' },
  { name: 'black', color: 'var(--yd-black)' },
];

/** Explains the mobility services in three slides. Shown once, before their page opens for the first time. */
@Component({
  selector: 'app-services-tuto',
  imports: [CardCarouselComponent, DsButtonComponent, DsButtonLightComponent, IconComponent, TranslatePipe],
  templateUrl: './services-tuto.component.html',
  styleUrl: './services-tuto.component.scss',
})
export class ServicesTutoComponent {
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);

  protected readonly iconEnum = IconEnum;
  protected readonly texts = 'quenvo.core.mobility.tuto.';
  protected readonly pictures = 'assets/images/mobility/tuto/';
  /**
   * The carousel takes objects with an id, not plain strings.
   */
  protected readonly slides = SLIDES.map((id) => ({ id }));
  protected readonly colors = COLORS;
  private readonly carousel = viewChild.required<CardCarouselComponent<{ id: string }>>(CardCarouselComponent);
  protected readonly indexSlide = computed(() => this.carousel().activeIndex());

  /**
   * Ionic can keep a page alive after it is left, so a new visit would otherwise begin at the
   * slide last shown.
   */
  ionViewWillEnter(): void {
    this.carousel().select(0);
  }

  nextSlideTuto(): void {
    // Stops at the last slide: from index 2, the smaller of 3 and 2 is 2.
    this.carousel().select(Math.min(this.indexSlide() + 1, SLIDES.length - 1));
  }

  prevSlideTuto(): void {
    // Stops at the first slide: from index 0, the larger of -1 and 0 is 0.
    this.carousel().select(Math.max(this.indexSlide() - 1, 0));
  }

  async endTuto(): Promise<void> {
    const { name, keys } = StorageKeys.DEFAULT;
    // Awaited, so that the flag is stored before the next page opens. If storing fails, the
    // passenger stays here.
    await this.localDb.set(name, keys.TUTO_MOBILITY, true);
    // Replaces the history entry, so that going back from the mobility page doesn't lead to the
    // slides again.
    await this.router.navigateByUrl('/mobility/home', { replaceUrl: true });
  }
}
