import { daysAgo } from '../days-ago.ts';
import type { ExternalQrCodeType, PaymentScheduler, Product, Ticket, Validation } from '../schema.generated.ts';
import type { ProductRecord, Rides } from '../shops/product.ts';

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

export type ValidationRecord = Omit<Validation, 'externalQrCode'> & {
  /** Type of the code that an outside operator issues for this validation. */
  code: ExternalQrCodeType | null;
  /** Time from which the code exists, in milliseconds of the real clock. */
  codeFrom: number;
};

export type TicketRecord = Omit<Ticket, Told> & {
  /** Id of the user who may travel with the ticket. A transfer changes it. */
  owner: string;
  network: string;
  /** Ids of the service and of the order line. */
  service: string;
  orderLine: string | null;
  /** Whether the shop has deleted the product with which the ticket was bought. */
  isDiscontinued: boolean;
  renewal: PaymentScheduler | null;
  /** Operator that issues the codes of the validations. */
  operator: ExternalQrCodeType | null;
  /** Time from which the phone sees the ticket, in milliseconds of the real clock. */
  shownAt: number;
  /** With the oldest first. */
  validations: ValidationRecord[];
};

/** A single ticket of Ostrel, valid for an hour from its validation. */
export const aTicket = (own: Pick<TicketRecord, 'id' | 'owner'> & Partial<TicketRecord>): TicketRecord => ({
  network: 'ydv2-ostrel',
  service: 'ydv2-ostrel:plume',
  orderLine: null,
  isDiscontinued: false,
  renewal: null,
  operator: null,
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
  dateFrom: own.createdAt ?? daysAgo(3),
  dateUntil: null,
  ...usageOf({ trips: 1, lasts: 3600 }),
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

/**
 * Validation rules by kind of ticket. Tickets by the hour are validated again at each change. The trips of a book are counted, so
 * no other may begin during a trip. A pass is limited by its days alone.
 */
function usageOf({ trips, lasts, days }: Rides) {
  const isByTheHour = trips === 1 && !days;
  return {
    validationDuration: lasts,
    maxValidations: isByTheHour ? -1 : trips,
    maxValidationDelay: isByTheHour ? lasts : -1,
    antiPassback: trips > 1 ? lasts : null,
  };
}

/** Name and description of a ticket, copied from its product. */
const namedAfter = ({ name, description, translations }: Product): Pick<Ticket, 'name' | 'description' | 'translations'> => ({
  name,
  description,
  translations: translations.map(({ languageCode, name, description }) => ({ languageCode, name, description })),
});

/** Properties that a ticket takes over from its product. Passes can't be given away. */
export function madeOf({ rides, ...product }: ProductRecord) {
  if (!rides) throw new Error(`${product.id} is no ticket`);
  const { minPassengers, maxPassengers, ageFrom, ageUntil, profiles } = product.customFields ?? {};
  return {
    ...namedAfter(product),
    ...usageOf(rides),
    allowTransfer: !rides.days,
    isPhotoRequired: rides.photo ?? 'NO',
    minPassengers: minPassengers ?? 1,
    maxPassengers: maxPassengers ?? 1,
    ageFrom: ageFrom ?? null,
    ageUntil: ageUntil ?? null,
    profiles: profiles ?? [],
  } satisfies Partial<TicketRecord>;
}
