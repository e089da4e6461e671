/*
 * Listens to the scrolling of a list that the parent passes in, turns the position into a card
 * number and derives each dot's distance from it.
 */
import { Component, computed, effect, input, signal } from '@angular/core';

/** Dots that show which card of a scrolling row is in view. The farther a dot is from the active one, the smaller it is. */
@Component({
  selector: 'app-carousel-dots',
  template: `
    @for (distance of distances(); track $index) {
      <i [class.is-active]="distance === 0" [class.is-small]="distance === 2" [class.is-far]="distance > 2"></i>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 6px;
      align-items: center;
      justify-content: center;
      min-height: 8px;
    }
    i {
      width: 8px;
      height: 8px;
      border-radius: 4px;
      background: var(--yd-color-bar);
      transition: width 200ms;
    }
    .is-active {
      width: 24px;
      background: var(--yd-primary);
    }
    .is-small {
      scale: 0.7;
    }
    .is-far {
      display: none;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class CarouselDotsComponent {
  readonly list = input.required<HTMLElement>();
  readonly count = input.required<number>();

  private readonly inView = signal(0);
  /**
   * With 5 cards and the second in view, the distances are 1, 0, 1, 2, 3, and the last dot is
   * hidden. A single card needs no dots.
   */
  protected readonly distances = computed(() =>
    this.count() > 1 ? Array.from({ length: this.count() }, (_, index) => Math.abs(index - this.inView())) : [],
  );

  constructor() {
    effect((onCleanup) => {
      const list = this.list();
      const follow = () => {
        const way = list.scrollWidth - list.clientWidth;
        // The scrolled share of the way is spread over the gaps between cards: 450 of 900 pixels
        // with 4 cards gives 1.5, rounded to index 2. If nothing can scroll, the check avoids
        // dividing by zero.
        this.inView.set(way > 0 ? Math.round((list.scrollLeft / way) * (this.count() - 1)) : 0);
      };
      list.addEventListener('scroll', follow, { passive: true });
      // Runs when another list is passed in or the component is destroyed, so that the old list
      // doesn't move the dots any more.
      onCleanup(() => list.removeEventListener('scroll', follow));
    });
  }
}
