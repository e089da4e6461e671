/*
 * Drives both gauges with sample values and shows what they report. The slider writes its new
 * position to `chosen`; the ring raises `expired` by one when a countdown ends, and the button
 * hands it a new departure to start another.
 */
import { Component, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { RangeJaugeComponent } from './range-jauge.component';
import { TravelTimeComponent, type TimedDeparture } from './travel-time.component';

/**
 * Counts from the moment of the call. Each call returns a new object, which makes the ring start
 * again.
 */
const inSeconds = (seconds: number): TimedDeparture => ({ departureDateTime: new Date(Date.now() + seconds * 1000) });

@Component({
  selector: 'app-gauges-demo',
  imports: [DsButtonComponent, RangeJaugeComponent, TravelTimeComponent],
  template: `
    <section>
      <h2>How good is the position?</h2>
      <app-range-jauge
        [activeIndex]="1"
        [jaugeContent]="['Correcte', 'Imprécise', 'Incorrecte']"
        (callback)="chosen.set($event)"
      />
      <p role="status">{{ chosen() }}</p>
    </section>
    <section>
      <h2>Time until a departure</h2>
      <app-travel-time
        colorExpired="var(--yd-secondary)"
        color="var(--yd-back2)"
        [departure]="departure()"
        [size]="48"
        [stroke]="4"
        [intervalTimeOut]="500"
        (callbackExpired)="expired.set(expired() + 1)"
      />
      <p>{{ expired() }}</p>
      <app-ds-button text="Dans 4 secondes" (clickElement)="departure.set(inSeconds(4))" />
    </section>
  `,
})
export class GaugesDemo {
  protected readonly inSeconds = inSeconds;
  /**
   * Matches `activeIndex` in the template, because the slider reports changes but not its first
   * position.
   */
  protected readonly chosen = signal(1);
  protected readonly expired = signal(0);
  protected readonly departure = signal(inSeconds(10));
}
