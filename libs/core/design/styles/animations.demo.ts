import { Component, signal } from '@angular/core';

@Component({
  selector: 'app-animations-demo',
  template: `
    <section>
      <h2>slideLeft, slideRight: the first content stands still, thanks to "parent"</h2>
      <button type="button" (click)="isFirst.set(!isFirst())">Change tabs</button>
      <div class="frame" animate.enter="parent">
        @if (isFirst()) {
          <p style="--delay: 0ms" animate.enter="slideLeft" animate.leave="slideLeft leaving">Lines</p>
        } @else {
          <p style="--delay: 0ms" animate.enter="slideRight" animate.leave="slideRight leaving">Stops</p>
        }
      </div>
    </section>
    <section>
      <h2>spinner, loading, dataAppear, menuAppear, schedulesAppear</h2>
      <button type="button" (click)="isLoading.set(!isLoading())">Load</button>
      <div class="frame">
        @if (isLoading()) {
          <p animate.enter="spinner" animate.leave="loading leaving">Loading…</p>
        } @else {
          <p animate.enter="dataAppear">What was loaded</p>
          <p animate.enter="menuAppear">An entry of the menu</p>
          <p animate.enter="schedulesAppear">The title of a line</p>
        }
      </div>
    </section>
    <section>
      <h2>growAndShrink</h2>
      <button type="button" (click)="isSmall.set(!isSmall())">Fold</button>
      <div class="growAndShrink frame" style="--grown-height: auto" [class.shrink]="isSmall()" [class.grow]="!isSmall()">
        <p>Folds while the keyboard is open</p>
      </div>
    </section>
  `,
  styles: `
    button {
      min-height: 44px;
      background: none;
      color: var(--yd-primary);
      font: inherit;
      font-weight: 700;
    }
    .frame {
      position: relative;
      overflow: clip;
    }
    p {
      margin: 0 0 8px;
      padding: 16px;
      border-radius: var(--yd-radius);
      background: var(--yd-white);
    }
  `,
})
export class AnimationsDemo {
  /**
   * A change removes one paragraph and creates the other. The old one stays in the frame until its
   * leave animation ends, so both are there for a moment.
   */
  protected readonly isFirst = signal(true);
  protected readonly isLoading = signal(false);
  /**
   * Sets exactly one of the two classes: false gives `grow`, true gives `shrink`.
   */
  protected readonly isSmall = signal(false);
}
