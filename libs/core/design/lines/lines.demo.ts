/*
 * Shows the badges, bubbles, chips and real-time marks side by side, so that their looks can be
 * compared. Badges and marks share one set of sample lines, while the bubbles get their values in
 * the template.
 */
import { Component } from '@angular/core';
import { BubbleComponent } from './bubble.component';
import { ChipComponent } from './chip.component';
import { LineBadgeComponent } from './line-badge.component';
import { RealtimeMarkComponent } from './realtime-mark.component';

/**
 * Of the three badge sizes, 48 stays fixed, as its lower and upper bounds are both 48 pixels. The
 * other two can grow to 44 pixels with the text size.
 */
@Component({
  selector: 'app-lines-demo',
  imports: [BubbleComponent, ChipComponent, LineBadgeComponent, RealtimeMarkComponent],
  template: `
    <section>
      <h2>In a row of 48, of 40, in a text</h2>
      @for (size of [48, 40, 25]; track size) {
        <p>
          @for (line of lines; track line.code) {
            <app-line-badge [line]="line" [size]="size" />
          }
        </p>
      }
    </section>
    <section>
      <h2>With an alert, with a border</h2>
      <p>
        <app-bubble label="C3" backgroundColor="#d6246e" color="#ffffff" borderColor="#d6246e" [hasAlert]="true" />
        <app-bubble label="B" backgroundColor="#FFFFFF" color="#000000" borderColor="#000000" />
        <app-chip />
      </p>
    </section>
    <section>
      <h2>Real time</h2>
      <p>
        @for (line of lines; track line.code) {
          <app-realtime-mark [line]="line" />
        }
      </p>
    </section>
  `,
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 12px;
    }
  `,
})
export class LinesDemo {
  /**
   * Codes must differ, since the loops track rows by them. "B" is white and gets a ring, and "A"
   * has its white text replaced by a dark one. "TER 214" has 7 characters and stays large, while
   * "EXPRESS 2-14" has 12, above the limit of 8, and is written smaller.
   */
  protected readonly lines = [
    { code: 'C3', color: 'd6246e', textColor: 'ffffff' },
    { code: 'B', color: 'ffffff', textColor: '000000' },
    { code: 'A', color: 'ffd400', textColor: 'ffffff' },
    { code: 'N1', color: '000000', textColor: 'ffffff' },
    { code: 'TER 214', color: '0a4ea3', textColor: 'ffffff' },
    { code: 'EXPRESS 2-14', color: '0b7347', textColor: 'ffffff' },
  ];
}
