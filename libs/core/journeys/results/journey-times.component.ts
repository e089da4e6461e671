import { Component, computed, inject, input } from '@angular/core';
import { DepartureHourPipe } from '@core/design/display/departure-hour.pipe';
import { followToday } from '@core/foundation/language/today.base';
import { TranslatePipe } from '@ngx-translate/core';

/** When a journey leaves, on the card's tile, how long it takes, and when one is there. */
@Component({
  selector: 'app-journey-times',
  imports: [TranslatePipe],
  template: `
    <p class="tile">
      {{ 'itinerary.departureAtTime' | translate }} {{ leaves().day }} <b>{{ leaves().hour }}</b>
    </p>
    <div class="way">
      <p>
        {{ label() | translate }} <b>{{ duration() }}</b>
        <ng-content />
      </p>
      <p class="arrival">
        {{ 'itinerary.arrival' | translate }} {{ arrives().day }} <b>{{ arrives().hour }}</b>
      </p>
    </div>
  `,
  styleUrl: './journey-times.component.scss',
  providers: [DepartureHourPipe],
})
export class JourneyTimesComponent {
  private readonly hours = inject(DepartureHourPipe);
  private readonly today = followToday();

  readonly departure = input.required<string>();
  readonly arrival = input.required<string>();
  readonly duration = input.required<string>();
  /** Translation key. */
  readonly label = input.required<string>();

  protected readonly leaves = computed(() => this.read(this.departure()));
  protected readonly arrives = computed(() => this.read(this.arrival()));

  /** "17h45", and "le 13/03" for another day than today. */
  private read(time: string): { hour: string; day: string } {
    this.today();
    const [hour, ...day] = this.hours.transform(time).trim().split(' ');
    return { hour, day: day.join(' ') };
  }
}
