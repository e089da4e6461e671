import { Component, effect, type ElementRef, input, output, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The end of a list that comes in pages. It asks for the next page before the passenger gets there, also when the
 * list is too short to scroll; after a failure it waits for a tap.
 */
@Component({
  selector: 'app-load-more',
  imports: [TranslatePipe],
  template: `
    <span #edge></span>
    @if (hasFailed()) {
      <button type="button" (click)="loadMore.emit()">{{ 'other.retry' | translate }}</button>
    } @else {
      <p>{{ 'other.loadData' | translate }}</p>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      place-items: center;
      min-height: 60px;
    }
    span {
      position: absolute;
      bottom: 0;
      width: 1px;
      height: 800px;
      pointer-events: none;
    }
    p {
      color: var(--soft);
      font-size: var(--t14);
    }
    button {
      min-height: 44px;
      padding: 0 24px;
      color: var(--yd-primary);
      font: 700 var(--t14) var(--font);
    }
  `,
})
export class LoadMoreComponent {
  readonly isLoading = input.required<boolean>();
  readonly hasFailed = input(false);

  readonly loadMore = output();

  private readonly edge = viewChild.required<ElementRef<HTMLElement>>('edge');

  constructor() {
    effect((onCleanup) => {
      if (this.isLoading() || this.hasFailed()) return;
      // A new observer reports at once: another page follows if the last one didn't fill the screen.
      const observer = new IntersectionObserver((entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) this.loadMore.emit();
      });
      observer.observe(this.edge().nativeElement);
      onCleanup(() => observer.disconnect());
    });
  }
}
