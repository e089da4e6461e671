import { daysAgo } from '../days-ago.ts';
import type { PaymentScheduler, Product, Ticket, Validation } from '../schema.generated.ts';
import { FUNICULAR_TICKET, SINGLE_TICKET } from '../shops/neighbours.seed.ts';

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
  /** Being made until then. Milliseconds of the real clock. */
  shownAt: number;
  /** The oldest first. */
  validations: Validation[];
};

/** A single ticket of Ostrel, good for an hour from its validation. */
export const aTicket = (own: Pick<TicketRecord, 'id' | 'owner'> & Partial<TicketRecord>): TicketRecord => ({
  network: 'ydv2-ostrel',
  service: 'ydv2-ostrel:plume',
  orderLine: null,
  renewal: null,
  shownAt: 0,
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

/** A ticket is called like its product. */
export const namedAfter = ({
  name,
  description,
  translations,
}: Product): Pick<Ticket, 'name' | 'description' | 'translations'> => ({
  name,
  description,
  translations: translations.map(({ languageCode, name, description }) => ({ languageCode, name, description })),
});

/** Belongs to the order line that it was bought with. */
function ticketOfTheWay(network: string, product: Product, validations: Validation[], line: number): TicketRecord {
  const orderLine = `${network}-${line}`;
  return aTicket({
    ...{ id: `ticket-${orderLine}`, owner: 'complete', network: `ydv2-${network}`, service: `${network}:vosca` },
    ...{ ...namedAfter(product), orderLine, validations, createdAt: daysAgo(1) },
  });
}

/** Ten minutes ago, for an hour. */
const justValidated = (): Validation => ({
  id: 'validated-on-the-way',
  coordinates: null,
  createdAt: daysAgo(10 / 1440),
  validUntil: daysAgo(-50 / 1440),
  state: 'VALID',
  passengers: 1,
  externalQrCode: null,
});

export const seedTickets = (): TicketRecord[] => [
  ...['sebral', 'conduent'].flatMap((network) => [
    ticketOfTheWay(network, SINGLE_TICKET, [], 1),
    ticketOfTheWay(network, FUNICULAR_TICKET, [justValidated()], 2),
  ]),
  aTicket({ id: 'single-of-complete', owner: 'complete' }),
  aTicket({ id: 'single-given', owner: 'subscribed' }),
];
