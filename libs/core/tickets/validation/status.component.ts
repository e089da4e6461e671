import { Component, inject, input } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';

/** A ticket by its name and dates. */
@Component({
  selector: 'app-valid',
  imports: [ModalComponent],
  template: `
    <app-modal>
      <section>
        <h1>{{ tickets.formattedTicketName(ticket()) }}</h1>
        <p>{{ tickets.formattedTicketValidation(ticket()) }}</p>
      </section>
    </app-modal>
  `,
  styles: `
    section {
      padding: var(--s32) var(--s16) var(--s48);
    }
    p {
      margin: var(--s8) 0 0;
    }
  `,
})
export class StatusComponent {
  protected readonly tickets = inject(TicketingService);

  readonly ticket = input.required<Ticket>();
}
