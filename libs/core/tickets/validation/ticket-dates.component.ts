import { Component, computed, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { ticketTime } from './ticket-time';

/** Since when and until when a ticket is good, and for which way. */
@Component({
  selector: 'app-ticket-dates',
  imports: [IconComponent, TranslatePipe],
  template: `
    <div>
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
    </div>
    @if (trip(); as trip) {
      <div>
        <p>
          {{ 'tickets.validation.departure' | translate }}
          <b><app-icon [icon]="iconEnum.FAR.faLocationDot" /> {{ trip.origin }}</b>
        </p>
        <p>
          {{ 'tickets.validation.destination' | translate }}
          <b><app-icon [icon]="iconEnum.FAR.faFlag" /> {{ trip.destination }}</b>
        </p>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    div {
      display: flex;
      justify-content: space-between;
      gap: 12px;
      margin-bottom: 8px;
    }
    p {
      font-size: var(--t14);
      line-height: 1.25;
    }
    b {
      display: block;
    }
    .end {
      text-align: end;
    }
    .end b {
      color: var(--yd-valid);
      font-size: var(--t26);
      font-weight: 900;
      line-height: 1;
    }
  `,
})
export class TicketDatesComponent {
  readonly ticket = input.required<Ticket>();
  readonly trip = input<{ origin: string; destination: string } | null>();

  protected readonly iconEnum = IconEnum;
  protected readonly validatedAt = computed(() => ticketTime(this.ticket().lastValidValidation?.createdAt, 'dd/MM/yy, HH:mm'));
  protected readonly lastDay = computed(() => ticketTime(this.ticket().dateUntil, 'dd/MM/yy'));
  protected readonly lastHour = computed(() => ticketTime(this.ticket().dateUntil, 'HH:mm'));
}
