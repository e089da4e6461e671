import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
  type OnInit,
} from '@angular/core';
import { register, type SwiperContainer } from 'swiper/element';
import type { TabDefinition } from '@core/design/tabs/tab-definition';

register();

const PER_VIEW = 3;

/** Tall filter cards. Up to three share the width; with more, the passenger swipes through them. */
@Component({
  selector: 'app-filter-carding',
  templateUrl: './filter-carding.component.html',
  styleUrl: './filter-carding.component.scss',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  host: { '[style.height.px]': 'heightElement()' },
})
export class FilterCardingComponent implements OnInit {
  /** Texts come translated, icons are paths of pictures. */
  readonly tabs = input<TabDefinition[] | null>([]);
  readonly heightElement = input<number | null>();
  readonly callbackClickElement = output<{ type: TabDefinition['id']; tabs: TabDefinition[] }>();

  protected readonly current = linkedSignal(() => this.tabs() ?? []);
  protected readonly isCarousel = computed(() => this.current().length > PER_VIEW);
  protected readonly id = `filter-carding-${Math.floor(Math.random() * Date.now())}`;
  protected readonly slideOpts = { initialSlide: 0, slidesPerView: PER_VIEW };
  /** Whether cards are hidden before or after the visible ones. The edge on that side fades. */
  protected readonly hidden = signal({ before: false, after: false });
  private readonly carousel = viewChild<ElementRef<SwiperContainer>>('carousel');

  constructor() {
    afterRenderEffect(() => {
      const carousel = this.carousel()?.nativeElement;
      if (!carousel || carousel.swiper) return;
      Object.assign(carousel, this.slideOpts, { spaceBetween: 8 }).initialize();
      this.updateSlides();
    });
  }

  /** Makes the carousel open with the active card in the middle. Later it stays where the passenger has swiped to. */
  ngOnInit(): void {
    this.slideOpts.initialSlide = Math.max(0, this.current().findIndex(({ active }) => active) - 1);
  }

  clickElement(id: TabDefinition['id'], isClickable: boolean | undefined): void {
    if (!isClickable) return;
    const tabs = this.current().map((tab) => ({ ...tab, active: tab.id === id }));
    this.current.set(tabs);
    this.callbackClickElement.emit({ type: id, tabs });
  }

  updateSlides(): void {
    this.carousel()?.nativeElement.swiper?.update();
    this.markEdges();
  }

  protected markEdges(): void {
    const swiper = this.carousel()?.nativeElement.swiper;
    if (swiper) this.hidden.set({ before: !swiper.isBeginning, after: !swiper.isEnd });
  }

  /** Scrolls to a card that the keyboard has focused. A card under a finger must not move, or the click would miss it. */
  protected show({ target }: Event, index: number): void {
    if ((target as Element).matches(':focus-visible')) this.carousel()?.nativeElement.swiper?.slideTo(index - 1);
  }
}
