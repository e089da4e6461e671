import {
  afterNextRender,
  afterRenderEffect,
  Component,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  inject,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import type { ChosenTab } from '@core/journeys/planners/itinerary-params';
import { register, type SwiperContainer } from 'swiper/element';
import { GeoveloItineraryComponent } from './geovelo-itinerary.component';
import { KarosItineraryComponent } from './karos-itinerary.component';
import { NavitiaItineraryComponent } from './navitia-itinerary.component';
import type { ShownJourney } from './shown-journey';

register();

const TABLET_PX = 768;

/** The journeys, as cards in a carousel. The map shows the journey in the middle. */
@Component({
  selector: 'app-swiper-itinerary',
  imports: [GeoveloItineraryComponent, KarosItineraryComponent, NavitiaItineraryComponent],
  templateUrl: './swiper-itinerary.component.html',
  styleUrl: './swiper-itinerary.component.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
})
export class SwiperItineraryComponent {
  readonly listItinerary = input.required<ShownJourney[]>();
  readonly optionsIti = input<ChosenTab | null>();
  /** Index of the card that comes to the middle when the list changes. */
  readonly activeIndex = input(0);
  /** The best journey. Its card shows the name of the chosen sort, such as "Le + rapide". */
  readonly best = input<ShownJourney>();

  readonly callbackActiveIndex = output<number>();
  readonly callbackDetailFn = output<ShownJourney>();

  protected readonly slideOpt = {
    slidesPerView: inject(DeviceService).isGreaterThan(TABLET_PX) ? 2 : 1.15,
    spaceBetween: 20,
    centeredSlides: true,
    slideActiveClass: 'slide-active',
  };
  private readonly carousel = viewChild.required<ElementRef<SwiperContainer>>('carousel');

  constructor() {
    afterNextRender(() => {
      const carousel = this.carousel().nativeElement;
      Object.assign(carousel, this.slideOpt, { initialSlide: this.activeIndex() }).initialize();
      this.callbackActiveIndex.emit(carousel.swiper?.activeIndex ?? 0);
    });
    afterRenderEffect(() => {
      this.listItinerary();
      const index = untracked(this.activeIndex);
      const { swiper } = this.carousel().nativeElement;
      swiper?.update();
      swiper?.slideTo(index, 0);
    });
  }

  protected slideChanged(): void {
    this.callbackActiveIndex.emit(this.carousel().nativeElement.swiper?.activeIndex ?? 0);
  }

  /** Moves a card to the middle when it gets the focus by keyboard. */
  protected follow({ target }: FocusEvent, index: number): void {
    if ((target as Element).matches(':focus-visible')) this.carousel().nativeElement.swiper?.slideTo(index);
  }

  protected showDetailItinerary(journey: ShownJourney): void {
    this.callbackDetailFn.emit(journey);
  }
}
