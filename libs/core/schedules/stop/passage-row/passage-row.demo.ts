/*
 * Shows the departure row in its variants: as cards, as rows inside one card, with the planned
 * time, with a long line code, and while loading. The departures are built from the current time
 * when the component is created, so the minutes left start out the same on each visit. The
 * sections share some of them, such as the first card, which appears again with its planned time.
 */
import { Component } from '@angular/core';
import { DataFreshness } from '@core/api/schema.generated';
import type { LineColors } from '@core/design/lines/line-colors';
import { localNow } from '@core/foundation/language/local-time';
import { CardingOnePassageComponent, type ShownPassage } from './carding-one-passage.component';

/**
 * The satisfies check holds each entry to LineColors but keeps the exact keys, so a misspelt line
 * such as LINES.C4 fails to compile.
 */
const LINES = {
  C3: { code: 'C3', color: 'D8246E', textColor: 'FFFFFF' },
  A: { code: 'A', color: 'FFD400', textColor: '14203A' },
  B: { code: 'B', color: 'FFFFFF', textColor: '14203A' },
  N1: { code: 'N1', color: '000000', textColor: 'FFFFFF' },
  long: { code: 'NOCTAMBULES', color: '14203A', textColor: 'FFFFFF' },
} satisfies Record<string, LineColors>;

/** A departure in this many minutes. `late` is its delay in minutes; without it, only the planned time is known. */
const passage = (line: LineColors, name: string, minutes: number, late?: number): ShownPassage => {
  // The extra 30 seconds keep the count steady just after the page opens: a departure in 7 minutes
  // would otherwise fall to 6 almost at once.
  const planned = localNow().plus({ minutes, seconds: 30 });
  // A delay of 0 is not the same as none: 0 means live and on time, with the real-time mark, while
  // undefined means that only the schedule is known.
  const dataFreshness = late === undefined ? DataFreshness.BASE_SCHEDULE : DataFreshness.REALTIME;
  const arrival = { baseDateTime: planned.toISO(), rtDateTime: planned.plus({ minutes: late ?? 0 }).toISO(), dataFreshness };
  // The label differs from the name on purpose of the demo: the row shows the name, but its spoken
  // text is made from the label.
  return { route: { line, direction: { name, label: `${name} (Ostrel)` } }, stopDateTime: { arrival } };
};

@Component({
  selector: 'app-passage-row-demo',
  imports: [CardingOnePassageComponent],
  template: `
    <section>
      <h2>Cards</h2>
      @for (element of cards; track $index) {
        <app-carding-one-passage [element]="element" [withBackground]="true" [isNext]="$first" />
      }
    </section>
    <section>
      <h2>Rows of a card</h2>
      <div class="card parted">
        @for (element of rows; track $index) {
          <app-carding-one-passage [element]="element" [isNext]="$first" />
        }
      </div>
    </section>
    <section>
      <h2>With what was planned</h2>
      <app-carding-one-passage [element]="cards[0]" [withBackground]="true" [withReport]="true" />
    </section>
    <section>
      <h2>Long code</h2>
      @for (element of long; track $index) {
        <app-carding-one-passage [element]="element" [withBackground]="true" [isNext]="$first" />
      }
    </section>
    <section>
      <h2>Loading, at first and again</h2>
      @for (element of [null, null, cards[2]]; track $index) {
        <app-carding-one-passage [element]="element" [isLoading]="true" [withBackground]="true" [isNext]="$first" />
      }
    </section>
  `,
  styles: `
    app-carding-one-passage + app-carding-one-passage {
      margin-top: 10px;
    }
    .parted app-carding-one-passage {
      margin: 0;
    }
  `,
})
export class PassageRowDemo {
  /**
   * The first is planned in a minute and a half and runs 2 minutes late, so it shows 3 minutes.
   * That gap between planned and live time is what the section with the planned time needs. The
   * last has no live time and pairs the longest code with a long name in capitals.
   */
  protected readonly cards = [
    passage(LINES.C3, 'Université Bibliothèque', 1, 2),
    passage(LINES.A, 'Port Fluvial', 7, 0),
    passage(LINES.long, 'SAINT-AUBIN-LES-VANNES HÔPITAL NORD', 11),
  ];
  /**
   * The last row is a full day ahead (24 * 60 minutes), so it shows a clock time and a day label
   * instead of minutes.
   */
  protected readonly rows = [
    passage(LINES.B, 'Saint-Aubin-les-Vannes Hôpital Nord', 12, 0),
    passage(LINES.N1, 'Gare Centrale', 18, 0),
    passage(LINES.A, 'Port Fluvial', 24 * 60),
  ];
  /**
   * Both are beyond the hour up to which minutes are shown: 75 minutes gives a clock time, and
   * 1500 minutes, or 25 hours, also falls on a later day.
   */
  protected readonly long = [passage(LINES.long, 'Gare Centrale', 75, 0), passage(LINES.long, 'Gare Centrale', 1500, 0)];
}
