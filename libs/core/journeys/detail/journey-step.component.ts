import { Component, input } from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { TranslatePipe } from '@ngx-translate/core';
import type { SectionDisplayRow } from './format-journey-sections';

/** One step of a way: its time, its piece of the way, and what there is to know of it. */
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
          <span class="spoken-only">{{ 'other.stop' | translate }}</span> {{ name | placeName }}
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
  /** "HH:mm"; absent where a step goes on. */
  readonly time = input<string>();
  /** Days after the journey began. */
  readonly day = input(0);
  readonly lasts = input<Pick<SectionDisplayRow, 'hours' | 'minutes'>>();
  /** Of the vehicle's line; one walks without. */
  readonly color = input<string>();
  /** The first step is a walk from where one is. */
  readonly isStart = input(false);
  /** The place where the step begins, and its town. */
  readonly name = input<string | null>();
  readonly region = input<string | null>();
}
