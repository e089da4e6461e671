/*
 * Lays out the departure, duration and arrival of a journey, with room for further content beside
 * the duration. The two times are split into hour and day by the same method, while the duration
 * is shown as the text that it is given.
 */
import { Component, computed, inject, input } from '@angular/core';
import { DepartureHourPipe } from '@core/design/display/departure-hour.pipe';
import { followToday } from '@core/foundation/language/today.base';
import { TranslatePipe } from '@ngx-translate/core';

/** The times on a journey's card: departure, duration and arrival. */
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
  /**
   * The component provides this pipe itself, as a pipe can't be injected without a provider.
   */
  private readonly hours = inject(DepartureHourPipe);
  private readonly today = followToday();

  readonly departure = input.required<string>();
  readonly arrival = input.required<string>();
  readonly duration = input.required<string>();
  /** Translation key of the text above the duration. */
  readonly label = input.required<string>();

  protected readonly leaves = computed(() => this.read(this.departure()));
  protected readonly arrives = computed(() => this.read(this.arrival()));

  /** Returns "17h45" and, for another day than today, "le 13/03". */
  private read(time: string): { hour: string; day: string } {
    // The result isn't used. The call makes leaves and arrives depend on the current day, since
    // the same time reads differently once the day has changed.
    this.today();
    // "17h45 le 13/03" gives the hour "17h45" and the day "le 13/03"; without a date the day is
    // empty. An untrimmed space in front would leave the hour empty.
    const [hour, ...day] = this.hours.transform(time).trim().split(' ');
    return { hour, day: day.join(' ') };
  }
}
