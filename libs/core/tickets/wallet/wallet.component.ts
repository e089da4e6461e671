import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { TicketPaperComponent } from '@core/design/cards/ticket-paper.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { VALID } from '@core/tickets/validation/valid.sheet';
import { TranslatePipe } from '@ngx-translate/core';

/** The passenger's tickets, by name and dates. */
@Component({
  selector: 'app-wallet',
  imports: [LoadedComponent, TicketPaperComponent, TranslatePipe],
  templateUrl: './wallet.component.html',
  styleUrl: './wallet.component.scss',
})
export class WalletComponent {
  private readonly modals = inject(ModalService);
  protected readonly ticketing = inject(TicketingService);

  /** Another number each time that the page is entered. */
  readonly entry = input(0);
  /** The ticket that shows as soon as it is there. */
  readonly stateTicketId = input<string>();
  readonly opened = output();

  protected readonly tickets = loaded(thisPassenger(), () => this.ticketing.getTickets());

  constructor() {
    let entry = untracked(this.entry);
    effect(() => {
      if (entry !== this.entry()) untracked(() => this.tickets.refresh());
      entry = this.entry();
    });
    effect(() => {
      const ticket = this.tickets.value()?.find(({ id }) => id === this.stateTicketId());
      if (ticket) untracked(() => this.open(ticket));
    });
  }

  protected open(ticket: Ticket): void {
    this.opened.emit();
    void this.modals.open(VALID, { ticket });
  }
}
