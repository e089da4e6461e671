import { Component } from '@angular/core';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { QrcodeComponent } from '@core/tickets/codes/qrcode.component';
import { TicketDatesComponent } from '@core/tickets/validation/ticket-dates.component';
import { TicketTripComponent } from '@core/tickets/validation/ticket-trip.component';
import { ValidTicketComponent } from '@core/tickets/validation/valid-ticket.component';
import { TranslatePipe } from '@ngx-translate/core';

/** A ticket in use for a phone without a connection. It lacks logo, photo and stamp, which would have to be loaded. */
@Component({
  selector: 'app-offline-ticket',
  imports: [QrcodeComponent, SelectTranslationPipe, TicketDatesComponent, TicketTripComponent, TranslatePipe],
  templateUrl: './offline-ticket.component.html',
  styleUrls: ['../validation/valid-ticket.component.scss', './offline-ticket.component.scss'],
})
export class OfflineTicketComponent extends ValidTicketComponent {}
