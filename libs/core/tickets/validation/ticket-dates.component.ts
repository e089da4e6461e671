/*
 * Writes the time of the last validation and the end of the ticket, and marks the end once it has
 * passed. One computed end feeds both the written date and the comparison with the clock, so the
 * two can't disagree. The template leaves out the paragraph about the end if there is no day to
 * show.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ClockService } from '@core/foundation/language/clock.service';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { endOf } from '@core/tickets/offline/offline-validation';
import { TranslatePipe } from '@ngx-translate/core';

/** When the ticket was last validated, and when it ends. */
@Component({
  selector: 'app-ticket-dates',
  imports: [TranslatePipe],
  template: `
    <p>
      {{ 'tickets.validation.lastValidation' | translate }}
      <b>{{ validatedAt() }}</b>
    </p>
    @if (lastDay(); as day) {
      <p class="end" [class.over]="isOver()">
        {{ (isOver() ? 'tickets.validation.expired' : 'tickets.validation.expire') | translate }}
        {{ 'tickets.validation.the' | translate }} {{ day }}
        <b>{{ lastHour() }}</b>
      </p>
    }
  `,
  styleUrl: './ticket-facts.scss',
  styles: `
    b {
      width: max-content;
      max-width: 100%;
    }
    .end b {
      margin-left: auto;
    }
    .over b {
      color: var(--yd-invalid);
    }
  `,
})
export class TicketDatesComponent {
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly ticket = input.required<Ticket>();

  private readonly end = computed(() => endOf(this.ticket()));
  /** Whether the ticket has ended. Follows the clock, since the ticket may stay on the screen for hours. */
  protected readonly isOver = computed(() => {
    // The current time isn't a signal, so without this read the computed would keep its first
    // answer until the ticket changed.
    this.tick();
    const end = this.end();
    // A ticket without an end is never over. The comparison is strict: one that ends at 22:50 is
    // not over at exactly 22:50.
    return !!end && toLocalTime(end) < localNow();
  });

  protected readonly validatedAt = computed(() => writeDate(this.ticket().lastValidValidation?.createdAt, 'dd/MM/yy, HH:mm'));
  /**
   * Day and hour are written apart because the template sets only the hour in bold, pushed to the
   * far side: 18/03/26, then 22:50.
   */
  protected readonly lastDay = computed(() => writeDate(this.end(), 'dd/MM/yy'));
  protected readonly lastHour = computed(() => writeDate(this.end(), 'HH:mm'));
}
