import type { GetAgreementsOfClientNetworkServicesQuery } from '@core/api/agreements/agreements.generated';

type Agreements = NonNullable<GetAgreementsOfClientNetworkServicesQuery['network']>['agreements'];

/** A text that passengers accept or refuse, with this passenger's last answer. */
export type Agreement = Agreements[number];

/** An agreement as a network's record lists it, without an answer. */
export type AgreementText = Omit<Agreement, 'lastConsent'>;

export interface AgreementsBundle {
  client: Agreement[];
  /** The network's agreements, mandatory ones first. */
  network: Agreement[];
  /** Agreements by service id, for the services to which the passenger has subscribed. */
  services: Record<string, Agreement[]>;
  /** Whether there are agreements without an answer. Always false unless only new agreements were asked for. */
  newAgreements: boolean;
}
