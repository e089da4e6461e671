import { afterNextRender, Component, DestroyRef, type ElementRef, inject, input, output, viewChild } from '@angular/core';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { BrightnessService } from '@core/foundation/device/brightness.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { OfflineTicketComponent } from './offline-ticket.component';
import { BackToTicketsComponent } from './back-to-tickets.component';

/** What an inspector sees while there is no connection: the tickets in use, side by side on a bright screen. */
@Component({
  selector: 'app-valid-offline',
  imports: [BackToTicketsComponent, OfflineTicketComponent, TranslatePipe],
  template: `
    <app-back-to-tickets (back)="backToTicketEmitter.emit(!backToTicketList())" />
    <div #row class="row" role="group" tabindex="0" [attr.aria-label]="'tickets.myTickets' | translate">
      @for (ticket of tickets(); track ticket.id) {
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
  /** Of the one that shows first. */
  readonly index = input(0);
  /** As long as the wallet shows this screen. */
  readonly backToTicketList = input(true);
  readonly backToTicketEmitter = output<boolean>();

  constructor() {
    const destroyRef = inject(DestroyRef);
    const restore = inject(BrightnessService).raise();
    destroyRef.onDestroy(() => void restore());
    destroyRef.onDestroy(inject(InternetService).holdPage());
    afterNextRender(() => {
      // Down to its code; former validations may lie below the edge.
      const ticket = this.row().nativeElement.children[this.index()]?.firstElementChild;
      ticket?.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'instant' });
    });
  }
}
