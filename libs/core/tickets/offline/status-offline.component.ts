import { afterNextRender, Component, DestroyRef, type ElementRef, inject, input, output, viewChild } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { BrightnessService } from '@core/foundation/device/brightness.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { OfflineTicketComponent } from './offline-ticket.component';
import { BackToTicketsComponent } from './back-to-tickets.component';
import { MyTicketsService } from './my-tickets.service';

/** Shows the tickets in use to an inspector while there is no connection: side by side, on a bright screen. */
@Component({
  selector: 'app-valid-offline',
  imports: [BackToTicketsComponent, OfflineTicketComponent, TranslatePipe],
  template: `
    <app-back-to-tickets (back)="backToTicketEmitter.emit(!backToTicketList())" />
    <div #row class="row" role="group" tabindex="0" [attr.aria-label]="'tickets.myTickets' | translate">
      @for (ticket of shown(); track ticket.id) {
        <app-offline-ticket [ticket]="ticket" />
      }
    </div>
  `,
  styles: `
    :host {
      --ground: var(--yd-back1);
      display: block;
    }
    .row {
      --rim: 7.25%;
      display: flex;
      align-items: flex-start;
      gap: 10px;
      margin: 0 calc(-1 * var(--page-side));
      padding: 0 var(--rim) 24px;
      overflow-x: auto;
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    app-offline-ticket {
      flex: 0 0 100%;
      scroll-snap-align: center;
    }
  `,
})
export class StatusOfflineComponent {
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  readonly tickets = input<Ticket[]>([]);
  /** Place in `tickets` of the one that shows first. */
  readonly index = input(0);
  /** Whether this screen shows in place of the list of tickets. The back button emits the opposite value. */
  readonly backToTicketList = input(true);
  readonly backToTicketEmitter = output<boolean>();

  protected readonly shown = inject(MyTicketsService).newestOf(this.tickets);

  constructor() {
    const destroyRef = inject(DestroyRef);
    const restore = inject(BrightnessService).raise();
    destroyRef.onDestroy(() => void restore());
    destroyRef.onDestroy(inject(InternetService).holdPage());
    afterNextRender(() => {
      // Scrolls to the part with the code. Earlier validations may stay below the edge of the screen.
      const ticket = this.row().nativeElement.children[this.index()]?.firstElementChild;
      ticket?.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'instant' });
    });
  }
}
