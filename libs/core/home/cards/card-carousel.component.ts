import {
  afterRenderEffect,
  Component,
  computed,
  contentChild,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  TemplateRef,
  untracked,
  viewChild,
} from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { findSlideInView } from '@core/design/lists/slide-in-view';
import { DeviceService } from '@core/foundation/device/device.service';

/** Number of bullets shown on each side of the active one. */
const BULLETS = 2;

interface Slide {
  id?: string;
}

/**
 * Cards side by side, with the browser's own scroll snapping. When cards are added or removed, the card in view stays in view.
 */
@Component({
  selector: 'app-card-carousel',
  imports: [NgTemplateOutlet],
  template: `
    <div #track class="track" (scroll)="follow()">
      @for (item of items(); track item.id) {
        <div class="slide"><ng-container [ngTemplateOutlet]="card()" [ngTemplateOutletContext]="{ $implicit: item }" /></div>
      }
    </div>
    @if (hasBullets()) {
      <div class="bullets" aria-hidden="true">
        @for (item of items().length > 1 ? items() : []; track item.id) {
          <button
            type="button"
            tabindex="-1"
            [class.active]="$index === activeIndex()"
            [hidden]="isFar($index)"
            (click)="show($index, 'smooth')"
          ></button>
        }
      </div>
    }
  `,
  styleUrl: './card-carousel.component.scss',
})
export class CardCarouselComponent<Item extends Slide> {
  private readonly device = inject(DeviceService);

  readonly items = input<readonly Item[]>([]);
  readonly hasBullets = input(true);
  /**
   * Whether the view stays at the first place until the passenger swipes, whichever card moves there: the nearest stop, for
   * example.
   */
  readonly keepsFirst = input(false);

  protected readonly card = contentChild.required(TemplateRef);
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');
  /** Index of the card in view. If that card is removed, index of the card that takes its place. */
  readonly activeIndex = linkedSignal<readonly Item[], number>({
    source: this.items,
    computation: (items, former) => {
      if (!former || (!former.value && this.keepsFirst())) return 0;
      const index = items.findIndex(({ id }) => id === former.source[former.value]?.id);
      const hasCommon = items.some(({ id }) => former.source.some((one) => one.id === id));
      return index >= 0 ? index : hasCommon ? Math.min(former.value, items.length - 1) : 0;
    },
  });
  readonly active = computed(() => this.items()[this.activeIndex()] as Item | undefined);
  /** The cards in view: two on a wide screen. */
  readonly shown = computed(() =>
    this.items().slice(this.activeIndex(), this.activeIndex() + (this.device.isGreaterThan() ? 2 : 1)),
  );

  /**
   * Ids of the cards in order. Unlike `items`, this text doesn't change when a card only gets new content, so that no swipe is
   * interrupted.
   */
  private readonly order = computed(() =>
    this.items()
      .map(({ id }) => id)
      .join(),
  );

  constructor() {
    let isNew = true; // the first card is in place already: scrolling to it would make the browser lay out the page twice
    afterRenderEffect(() => {
      this.order();
      if (!isNew) untracked(() => this.show(this.activeIndex(), 'instant'));
      isNew = false;
    });
  }

  /** Shows a card: scrolls to a neighbour, jumps to any other. */
  select(index: number): void {
    const isNeighbour = Math.abs(index - this.activeIndex()) === 1;
    this.activeIndex.set(index);
    this.show(index, isNeighbour ? 'smooth' : 'instant');
  }

  protected follow(): void {
    this.activeIndex.set(findSlideInView(this.track().nativeElement));
  }

  protected show(index: number, behavior: 'smooth' | 'instant'): void {
    const { children, scrollLeft } = this.track().nativeElement;
    const [first, wanted] = [children[0], children[index]] as (HTMLElement | undefined)[];
    const left = (wanted?.offsetLeft ?? 0) - (first?.offsetLeft ?? 0);
    if (Math.abs(left - scrollLeft) > 1) this.track().nativeElement.scrollTo?.({ left, behavior });
  }

  protected isFar(index: number): boolean {
    return Math.abs(index - this.activeIndex()) > BULLETS;
  }
}
