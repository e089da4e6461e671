import { Component, input } from '@angular/core';
import { DsCardingTicketComponent } from './carding-ticket.component';

/** The ticket that tears while it is being validated. */
@Component({
  selector: 'app-carding-ripped',
  imports: [DsCardingTicketComponent],
  template: `
    <app-ds-carding-ticket
      [isButton]="false"
      [leftImg]="image()"
      [title]="text()"
      [subtitle]="subText()"
      [tearPercentage]="tearPercentage()"
    />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class CardingRippedComponent {
  readonly image = input<string | null>();
  readonly text = input('');
  readonly subText = input('');
  /** How far the stub is torn off, from 0 to 1. */
  readonly tearPercentage = input(0);
}
