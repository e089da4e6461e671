/*
 * Keeps the chosen position in `current`, which feeds the slider, the highlighted label and the
 * spoken text. A move of the slider goes through `choose`, which updates `current` first and then
 * tells the parent.
 */
import { Component, input, linkedSignal, output } from '@angular/core';
import { IonRange } from '@ionic/angular/ion-range';

/** A slider with three positions, from good to bad, and a label below each. */
@Component({
  selector: 'app-range-jauge',
  imports: [IonRange],
  template: `
    <ion-range
      [attr.aria-label]="jaugeContent()?.join(', ')"
      [min]="0"
      [max]="2"
      [step]="1"
      [snaps]="true"
      [ticks]="false"
      [value]="current()"
      (ionInput)="choose($any($event).detail.value)"
    />
    <p aria-hidden="true">
      @for (label of jaugeContent(); track $index) {
        <span [class.active]="$index === current()">{{ label }}</span>
      }
    </p>
    <!-- For screen readers: the slider itself says only a number. -->
    <span class="spoken-only" role="status">{{ jaugeContent()?.[current()] }}</span>
  `,
  styleUrl: './range-jauge.component.scss',
})
export class RangeJaugeComponent {
  readonly activeIndex = input(0);
  readonly jaugeContent = input<string[] | null>([]);
  readonly callback = output<number>();
  /**
   * Writable, yet set back whenever the parent passes a different `activeIndex`. Passing the same
   * number again changes nothing: after 1 and a move to 2, another 1 leaves it at 2.
   */
  protected readonly current = linkedSignal(() => this.activeIndex());

  protected choose(index: number): void {
    // Input events that repeat the current position are not reported.
    if (index === this.current()) return;
    this.current.set(index);
    this.callback.emit(index);
  }
}
