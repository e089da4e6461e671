/*
 * Puts the three kinds of card on one page with fixed sample data, so that their variants can be
 * seen and clicked without a backend. Each section feeds one card component through its inputs.
 * Clicks end in a single text signal, shown in a status line at the bottom: use and transfer cards
 * are heard through the native click that bubbles up, budget cards through their own output.
 */
import { Component, signal } from '@angular/core';
import type { Transfer } from '@core/consumption/transfers/transfer';
import { TransferState } from '@core/api/schema.generated';
import { DsAlertBudgetComponent } from './alert-budget.component';
import { DsConsumptionCardComponent } from './consumption-card.component';
import { aConsumption } from './consumption.fixture';
import { DsTransferCardComponent } from './transfer-card.component';

@Component({
  selector: 'app-consumption-cards-demo',
  imports: [DsAlertBudgetComponent, DsConsumptionCardComponent, DsTransferCardComponent],
  template: `
    <section>
      <h2>Uses: each kind, several passengers, pending, in another currency, without a price</h2>
      @for (use of uses; track use.id) {
        <app-ds-consumption-card
          [ticket]="use"
          [typeOfConsumption]="use.transportInfo?.__typename"
          (click)="outcome.set(use.id)"
        />
      }
    </section>
    <section>
      <h2>Budget: none yet, set, on its way</h2>
      <app-ds-alert-budget [showAlertBudget]="true" (clickElement)="outcome.set('Create')" />
      <app-ds-alert-budget [showAlertBudget]="true" [alertBudget]="{ maxAmount: 8000 }" (clickElement)="outcome.set('Edit')" />
      <app-ds-alert-budget [showAlertBudget]="true" [loading]="true" />
    </section>
    <section>
      <h2>Tickets: given, received, on their way</h2>
      <app-ds-transfer-card [transfer]="transfer" [isSender]="true" (click)="outcome.set('Given')" />
      <app-ds-transfer-card [transfer]="transfer" (click)="outcome.set('Received')" />
      <app-ds-transfer-card [loading]="true" />
      <p role="status">{{ outcome() }}</p>
    </section>
  `,
  styles: `
    section > * + * {
      margin-top: 12px;
    }
  `,
})
export class ConsumptionCardsDemo {
  /**
   * Holds the id of the clicked use or a fixed word for the other cards; empty until the first
   * click.
   */
  protected readonly outcome = signal('');
  /**
   * Each entry overrides the fixture's ride field by field at the top level, without a deep merge.
   * That is why a changed transportInfo is written out in full. Ids must differ, since the list is
   * tracked by them; the first entry keeps the fixture's "ride". Between them the entries reach
   * every branch of the card's name, including the default one through a null transportInfo. The
   * charge has no order but keeps the fixture's price of 170, so the card gets no currency for it.
   */
  protected readonly uses = [
    aConsumption(),
    aConsumption({
      id: 'group',
      transportInfo: { __typename: 'PublicTransport', name: 'Ticket groupe', passengers: 3, translations: [] },
      status: 'PENDING',
    }),
    aConsumption({
      id: 'car',
      service: { id: 'aubrane:citiz' },
      transportInfo: { __typename: 'CarSharing', exceptionalFees: null, vehicleName: 'Citadine 14' },
      price: 25_000,
      order: { currencyCode: 'XOF' },
    }),
    aConsumption({
      id: 'charge',
      service: { id: 'aubrane:izivia' },
      title: { text: 'Recharge à', vars: [] },
      transportInfo: {
        __typename: 'CarCharging',
        energy: 21.4,
        kwhPrice: '0,39 €',
        locationLabel: 'Place Saint-Ferjeux',
        stationLabel: '3',
        evseLabel: 'A',
      },
      order: null,
    }),
    aConsumption({
      id: 'bike',
      service: { id: 'aubrane:mob' },
      transportInfo: { __typename: 'BikeSharing', exceptionalFees: null },
      price: 0,
    }),
    aConsumption({
      id: 'unheard-of',
      service: { id: 'aubrane:unheard-of' },
      title: { text: null, vars: [{ key: 'name', value: 'Un service tout neuf au nom vraiment très long' }] },
      transportInfo: null,
      price: null,
      status: 'REFUSED',
    }),
  ];
  /**
   * Shared by the given and the received card. With isSender set, the card names the recipient,
   * Noé; without it, the sender, Camille.
   */
  protected readonly transfer: Transfer = {
    id: 'transfer',
    createdAt: '2026-03-12T17:41:00+01:00',
    state: TransferState.OK,
    ticket: { id: 'ticket', name: 'Ticket 1 heure', translations: [], completeOrderLine: null },
    fromUser: { id: 'complete', firstName: 'Camille', lastName: 'Morvan' },
    toUser: { id: 'subscribed', firstName: 'Noé', lastName: 'Lambert-Fournier', email: 'subscribed@example.org' },
    histories: { histories: [] },
  };
}
