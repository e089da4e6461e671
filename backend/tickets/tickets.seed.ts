import { daysAgo } from '../days-ago.ts';
import type { PaymentScheduler, Ticket, Validation } from '../schema.generated.ts';

type Told =
  | 'userId'
  | 'service'
  | 'transfers'
  | 'ticketOrderLine'
  | 'completeOrderLine'
  | 'validations'
  | 'nbValidations'
  | 'firstValidation'
  | 'lastValidationStatus'
  | 'lastValidValidation';

export type TicketRecord = Omit<Ticket, Told> & {
  /** Whoever may use it: a transfer changes it. */
  owner: string;
  network: string;
  /** Ids. */
  service: string;
  orderLine: string | null;
  renewal: PaymentScheduler | null;
  /** The oldest first. */
  validations: Validation[];
};

/** A single ticket of Ostrel, good for an hour from its validation. */
export const aTicket = (own: Pick<TicketRecord, 'id' | 'owner'> & Partial<TicketRecord>): TicketRecord => ({
  network: 'ydv2-ostrel',
  service: 'ydv2-ostrel:plume',
  orderLine: null,
  renewal: null,
  validations: [],
  deviceId: null,
  createdAt: daysAgo(3),
  enabled: true,
  ready: true,
  signature: null,
  language: 'fr',
  name: 'Ticket 1 trajet',
  description: null,
  translations: [
    { languageCode: 'fr', name: 'Ticket 1 trajet', description: null },
    { languageCode: 'en', name: 'Single ticket', description: null },
  ],
  origin: null,
  destination: null,
  allowTransfer: true,
  autoValidation: false,
  dateFrom: daysAgo(3),
  dateUntil: null,
  maxValidations: 1,
  maxValidationDelay: -1,
  validationDuration: 3600,
  antiPassback: null,
  minPassengers: 1,
  maxPassengers: 1,
  isPhotoRequired: 'NO',
  ageFrom: null,
  ageUntil: null,
  ageCanValidUntil: null,
  profiles: [],
  passengers: [],
  ...own,
});

export const seedTickets = (): TicketRecord[] => [
  aTicket({ id: 'single-of-complete', owner: 'complete' }),
  aTicket({ id: 'single-given', owner: 'subscribed' }),
];
