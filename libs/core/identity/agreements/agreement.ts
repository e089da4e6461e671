import type { GetAgreementsOfClientNetworkServicesQuery } from '@core/api/agreements/agreements.generated';

type Agreements = NonNullable<GetAgreementsOfClientNetworkServicesQuery['network']>['agreements'];

/** A text that passengers accept or refuse, with this passenger's last answer. */
export type Agreement = Agreements[number];

/** As a network's record lists them: without anybody's answer. */
export type AgreementText = Omit<Agreement, 'lastConsent'>;

export interface AgreementsBundle {
  client: Agreement[];
  /** Mandatory ones first. */
  network: Agreement[];
  /** By service id, for the services that the user has subscribed to. */
  services: Record<string, Agreement[]>;
  /** Only ever true when new agreements were asked for. */
  newAgreements: boolean;
}
