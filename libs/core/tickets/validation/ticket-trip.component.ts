/*
 * Shows the two ends of a trip as plain text, each with its icon.
 */
import { Component, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';

/** From where to where the ticket is valid. */
@Component({
  selector: 'app-ticket-trip',
  imports: [IconComponent, TranslatePipe],
  template: `
    <p>
      {{ 'tickets.validation.departure' | translate }}
      <b><app-icon [icon]="iconEnum.FAR.faLocationDot" /> {{ trip().origin }}</b>
    </p>
    <p>
      {{ 'tickets.validation.destination' | translate }}
      <b><app-icon [icon]="iconEnum.FAR.faFlag" /> {{ trip().destination }}</b>
    </p>
  `,
  styleUrl: './ticket-facts.scss',
})
export class TicketTripComponent {
  /**
   * Both places are required. ValidTicketComponent computes null instead of a trip when either is
   * missing or dynamic fares are off, so half a trip is never passed on from there.
   */
  readonly trip = input.required<{ origin: string; destination: string }>();
  protected readonly iconEnum = IconEnum;
}
