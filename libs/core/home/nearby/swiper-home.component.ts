import { Component, inject, input } from '@angular/core';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { WidgetTitleComponent } from '@core/home/home-page/widget-title.component';
import { mapLink } from '@core/map/map-page/map-link';

/** What leaves around the passenger. */
@Component({
  selector: 'app-swiper-home',
  imports: [WidgetTitleComponent],
  template: `
    @if (withTitle()) {
      <app-widget-title text="home.proximityTitle" link="home.interactiveMap" (opened)="openMap()" />
    }
  `,
})
export class SwiperHomeComponent {
  private readonly pages = inject(PagesService);

  readonly allowTTS = input(false);
  readonly withTitle = input(false);
  /** The page around it is in view: only then is anything asked for. */
  readonly inScreen = input(false);

  protected async openMap(): Promise<void> {
    await this.pages.open(mapLink, {});
  }
}
