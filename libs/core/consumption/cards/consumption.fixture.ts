import type { Consumption } from '@core/consumption/history/consumption';

/** A ride of twenty minutes for 1.70 €. */
export const aConsumption = (own: Partial<Consumption> = {}): Consumption => ({
  id: 'ride',
  title: { text: 'Ticket 1 heure', vars: [] },
  label: { text: 'Ticket 1 heure', vars: [] },
  createdAt: '2026-03-12T17:41:00+01:00',
  updatedAt: '2026-03-12T17:41:00+01:00',
  transportInfo: { __typename: 'PublicTransport', name: 'Ticket 1 heure', passengers: 1, translations: [] },
  from: { id: null, date: '2026-03-12T17:21:00+01:00', label: 'Gare Centrale', location: null },
  to: { id: null, date: '2026-03-12T17:41:00+01:00', label: 'Théâtre', location: null },
  price: 170,
  order: { currencyCode: 'EUR' },
  network: { id: 'ydv2-ostrel' },
  service: { id: 'ydv2-ostrel:plume' },
  status: 'CONFIRMED',
  distance: null,
  duration: null,
  ticket: null,
  ...own,
});
