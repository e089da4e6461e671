import { Component, computed, input } from '@angular/core';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { ticketTime } from './ticket-time';

/** Since when and until when a ticket is good. */
@Component({
  selector: 'app-ticket-dates',
  imports: [TranslatePipe],
  template: `
    <p>
      {{ 'tickets.validation.lastValidation' | translate }}
      <b>{{ validatedAt() }}</b>
    </p>
    @if (lastDay(); as day) {
      <p class="end">
        {{ 'tickets.validation.expire' | translate }} {{ 'tickets.validation.the' | translate }} {{ day }}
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
  `,
})
export class TicketDatesComponent {
  readonly ticket = input.required<Ticket>();

  protected readonly validatedAt = computed(() => ticketTime(this.ticket().lastValidValidation?.createdAt, 'dd/MM/yy, HH:mm'));
  protected readonly lastDay = computed(() => ticketTime(this.ticket().dateUntil, 'dd/MM/yy'));
  protected readonly lastHour = computed(() => ticketTime(this.ticket().dateUntil, 'HH:mm'));
}
