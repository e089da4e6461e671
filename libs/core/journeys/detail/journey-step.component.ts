import { Component, input } from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { TranslatePipe } from '@ngx-translate/core';
import type { SectionDisplayRow } from './format-journey-sections';

/** One step of a journey: its time, a piece of the line that joins all steps, and its details. */
@Component({
  selector: 'app-journey-step',
  imports: [PlaceNamePipe, TranslatePipe],
  template: `
    <div class="times">
      @if (time(); as time) {
        @if (lasts()) {
          <span class="spoken-only">{{ 'aria.itinerary.departure' | translate }} {{ 'aria.itinerary.at' | translate }}</span>
        }
        <b>{{ time }}</b>
      }
      @if (day()) {
        <small>{{ 'tickets.validation.days' | translate }} +{{ day() }}</small>
      }
      @if (lasts(); as lasts) {
        <p>
          <span class="spoken-only">{{ 'aria.itinerary.tripDuration' | translate }}</span>
          @if (lasts.hours) {
            {{ lasts.hours }}{{ 'itinerary.unityHour' | translate }}{{ lasts.minutes }}
          } @else {
            {{ lasts.minutes }}{{ 'itinerary.unityTime' | translate }}
          }
        </p>
      }
    </div>
    <div class="way"></div>
    <div class="what">
      @if (name(); as name) {
        <h3>
          @if (region()) {
            <span class="spoken-only">{{ 'other.stop' | translate }}</span>
          }
          {{ name | placeName }}
          @if (region(); as region) {
            <span class="spoken-only">{{ 'aria.itinerary.at' | translate }}</span> <small>{{ region }}</small>
          }
        </h3>
      }
      <ng-content />
    </div>
  `,
  styleUrl: './journey-step.component.scss',
  host: {
    role: 'listitem',
    '[class.begins]': '!!time()',
    '[class.is-start]': 'isStart()',
    '[class.is-ridden]': '!!color()',
    '[class.is-end]': '!lasts() && !color()',
    '[style.--rail]': 'color()',
  },
})
export class JourneyStepComponent {
  /** "HH:mm". Undefined if the step continues the one before. */
  readonly time = input<string>();
  /** Number of days between the start of the journey and this time. */
  readonly day = input(0);
  readonly lasts = input<Pick<SectionDisplayRow, 'hours' | 'minutes'>>();
  /** Colour of the vehicle's line. Undefined for a walk. */
  readonly color = input<string>();
  /** Whether this is the first step, and a walk. */
  readonly isStart = input(false);
  /** The place where the step begins, and its town. Only stops have a town. */
  readonly name = input<string | null>();
  readonly region = input<string | null>();
}
