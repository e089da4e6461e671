/*
 * Shows the ticket cards, rings and framed cards with sample data. Two signals link the samples: a
 * tap on the first card raises `taps`, which is shown below the cards, and the swipe writes
 * `tear`, which the ripped card reads. One ticket, made when the component is created, feeds the
 * first card and the large ring, and the sheet gets an extended copy of it.
 */
import { Component, inject, signal } from '@angular/core';
import { DsTimeLeftComponent } from './time-left.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ModalService } from '@core/foundation/modals/modal.service';
import { sheet } from '@core/foundation/modals/sheet';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { DsCardingLeftComponent } from './carding-left.component';
import { CardingRippedComponent } from './carding-ripped.component';
import { DsCardingTicketComponent } from './carding-ticket.component';
import { CardingType } from './carding-type';
import { DsCardingComponent } from './carding.component';

/**
 * The import sits inside a function, which puts off loading the validation component until that
 * function is called.
 */
const CONFIRMATION = sheet<{
  selectedTicket: Ticket;
  validItemFunction: () => Promise<void>;
}>(async () => (await import('@core/tickets/validation/validation.component')).ValidationComponent);

/**
 * Negative minutes give a time in the past: at 12:00 UTC, -15 gives 11:45 as an ISO text in UTC.
 */
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

@Component({
  selector: 'app-ticket-cards-demo',
  imports: [
    CardingRippedComponent,
    DsCardingComponent,
    DsCardingLeftComponent,
    DsCardingTicketComponent,
    DsTimeLeftComponent,
    SwipeToActionComponent,
  ],
  template: `
    <section>
      <h2>In use, to use, several, refused</h2>
      <app-ds-carding-ticket
        title="Ticket 1 heure"
        subtitle="Jusqu’à 18h21"
        rightText="other.show"
        [isLive]="true"
        [isTorn]="true"
        [hasTimeLeft]="true"
        [ticket]="ticket"
        (clicked)="taps.set(taps() + 1)"
      />
      <app-ds-carding-ticket title="Ticket 1 heure" rightText="Valider" [rightIcon]="icons.FAC.SWIPE" />
      <app-ds-carding-ticket
        title="Ticket journée Aubrane et périphérie"
        subtitle="Valable 24 h"
        rightText="Valider"
        [quantity]="3"
        [rightIcon]="icons.FAC.SWIPE"
      />
      <app-ds-carding-ticket
        title="Abonnement -26 ans"
        textError="Tu n’as plus l’âge de ce titre."
        rightText="Corriger"
        [hasError]="true"
        [rightIcon]="icons.FAR.faIdCard"
      />
      <app-ds-carding-ticket title="Ticket 1 heure" rightText="Valider" [rightIconLoading]="true" />
      <app-ds-carding-ticket [loading]="true" />
      <p role="status">{{ taps() }}</p>
    </section>
    <section>
      <h2>Tears with the swipe</h2>
      <app-carding-ripped text="Ticket 1 heure" subText="Valide du 01/03/26 au 31/03/26" [tearPercentage]="tear()" />
      <br />
      <app-swipe-to-action text="Glisse pour valider" (swiperPercentage)="tear.set($event)" />
      <button type="button" (click)="confirm()">In a sheet</button>
    </section>
    <section>
      <h2>Rings</h2>
      <app-ds-time-left color="var(--yd-valid)" [size]="210" [ticket]="ticket" />
      <app-ds-time-left type="timer" [size]="60" [refreshData]="true" [intervalTime]="1000" />
    </section>
    <section>
      <h2>Framed cards</h2>
      <app-ds-carding border="var(--yd-primary)">
        <app-ds-carding-left background="var(--yd-back1)" [type]="types.ICON" [icon]="icons.FAR.faBus" />
        <b>Mon bus</b>
      </app-ds-carding>
      <app-ds-carding [loading]="true" />
    </section>
  `,
  styles: `
    section > * + * {
      margin-top: 16px;
    }
    section {
      --ground: var(--yd-back1);
      padding: 16px;
      background: var(--ground);
    }
  `,
})
export class TicketCardsDemo {
  private readonly modals = inject(ModalService);

  protected readonly icons = IconEnum;
  protected readonly types = CardingType;
  protected readonly taps = signal(0);
  protected readonly tear = signal(0);
  /**
   * First validated 15 minutes ago and ending in 45, so 15 of 60 minutes have passed and the ring
   * starts at 0.25. The start ten hours ago doesn't enter into that share, which counts from the
   * first validation. The cast is needed because only a few fields of a ticket are filled in.
   */
  protected readonly ticket = {
    dateFrom: inMinutes(-600),
    dateUntil: inMinutes(45),
    firstValidation: { createdAt: inMinutes(-15) },
  } as unknown as RuledTicket;

  protected async confirm(): Promise<void> {
    // A copy, so that the ticket behind the card and the ring stays as it is when the sheet's
    // extra fields are added.
    const ticket = { ...this.ticket, name: 'Ticket 1 heure', translations: [], service: { id: 'ydv2-ostrel:plume' } };
    await this.modals.ask(CONFIRMATION, {
      selectedTicket: ticket as unknown as Ticket,
      // Validates nothing: the promise resolves after a second and never rejects, so the demo only
      // shows the sheet's way through a success.
      validItemFunction: () => new Promise((resolve) => setTimeout(resolve, 1000)),
    });
  }
}
