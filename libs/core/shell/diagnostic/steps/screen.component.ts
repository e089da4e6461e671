import { afterNextRender, Component, ElementRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

const PICTURES = 'libs/core/assets/images/diagnostic/';

/**
 * Layout of a step: heading, text and picture, with the answers at the bottom, within reach of the thumb. The texts are
 * translation keys, whose translations may contain simple markup.
 */
@Component({
  selector: 'app-diagnostic-screen',
  imports: [TranslatePipe],
  template: `
    <h1>
      {{ heading() | translate }}
      @if (heading2(); as second) {
        <br />{{ second | translate }}
      }
    </h1>
    @if (text(); as text) {
      <p [innerHTML]="text | translate"></p>
    }
    <ng-content select="[before]" />
    @if (picture(); as name) {
      <img alt="" [src]="pictures + name + '.svg'" />
    }
    <ng-content />
    <div class="answers"><ng-content select="[answers]" /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex: 1 0 auto;
      flex-direction: column;
      padding: var(--s24) var(--s16) var(--s16);
    }
    h1 {
      margin: 0 0 var(--s12);
      font-size: min(var(--t26), 10vw);
    }
    p {
      margin: 0 0 var(--s12);
    }
    img {
      flex: 0 1 clamp(120px, 100vh - 470px, 240px); /* the first answer stays in sight */
      width: 100%;
      min-height: 120px;
      margin: var(--s16) auto;
      object-fit: contain;
    }
    .answers {
      display: grid;
      gap: var(--s12);
      margin-top: auto;
      padding-top: var(--s16);
    }
  `,
})
export class ScreenComponent {
  protected readonly pictures = PICTURES;

  readonly heading = input.required<string>();
  /** Second line of the heading. */
  readonly heading2 = input<string>();
  readonly text = input<string>();
  /** File name of the picture, without its ending. */
  readonly picture = input<string>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Shows the step from its top: on a small phone, the passenger has scrolled down to the button that led here.
    afterNextRender(() => {
      const steps = host.closest('.steps');
      steps?.scrollTo({ top: 0 });
      steps?.scrollIntoView();
    });
  }
}
