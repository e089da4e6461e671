/*
 * Draws a button that stays locked while a gauge counts down, then either runs the parent's
 * callback or closes the sheet around it. The gauge's expiry event unlocks it through a signal,
 * which also drives the button's look and its ARIA state. Without the spinner there is no gauge to
 * report an expiry, so the button starts unlocked.
 */
import { Component, input, linkedSignal } from '@angular/core';
import { TravelTimeComponent } from '@core/design/gauges/travel-time.component';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';

const LOCKED_MS = 4000;

/** The button "Later". It is locked for a moment, so that nobody leaves a test by a hasty tap. */
@Component({
  selector: 'app-skip',
  imports: [TranslatePipe, TravelTimeComponent],
  template: `
    <button type="button" [class.active]="canSkipStep()" [attr.aria-disabled]="!canSkipStep() || null" (click)="skipStep()">
      {{ 'diagnostic.skip.text' | translate }}
      @if (withSpinner()) {
        <app-travel-time
          [departure]="timeLeft"
          [size]="18"
          [stroke]="3"
          [intervalTimeOut]="1000"
          [color]="canSkipStep() ? 'var(--yd-expired)' : 'var(--yd-back2)'"
          (callbackExpired)="ableSkipStep()"
        />
      }
    </button>
  `,
  styles: `
    :host {
      justify-self: center;
    }
    button {
      display: flex;
      gap: var(--s8);
      align-items: center;
      min-height: 44px;
      padding: 0 var(--s16);
      font: 700 var(--t14) var(--font);
      opacity: 0.4;
      transition: opacity 200ms ease-out;
    }
    .active {
      opacity: 1;
    }
  `,
})
export class SkipComponent {
  private readonly sheet = thisSheet();

  /** Called instead of closing the sheet. */
  readonly callback = input<() => void>();
  readonly withSpinner = input(true);

  /**
   * Computed once per component, so the countdown starts when the button is created and change
   * detection doesn't move its end.
   */
  protected readonly timeLeft = { departureDateTime: new Date(Date.now() + LOCKED_MS) };
  /**
   * Linked rather than computed, because the gauge has to overwrite it. A change of withSpinner
   * discards that value and derives it anew.
   */
  protected readonly canSkipStep = linkedSignal(() => !this.withSpinner());

  protected ableSkipStep(): void {
    this.canSkipStep.set(true);
  }

  protected skipStep(): void {
    // The template sets only aria-disabled, which doesn't stop clicks, so early taps arrive here
    // and are dropped.
    if (!this.canSkipStep()) return;
    const callback = this.callback();
    if (callback) callback();
    else void this.sheet.close();
  }
}
