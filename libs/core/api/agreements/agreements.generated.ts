/*
 * Holds the typed queries for the agreements of a client and of a network. Each operation pairs
 * its text with the fragments it needs, and its type parameters tie the variables to the shape of
 * the answer. One query can filter the agreements; the other takes no filter but adds those of the
 * network's services.
 */
import type * as Types from '../schema.generated';

import type { FragmentAnsweredAgreementFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentAgreement, fragmentAnsweredAgreement, fragmentConsents } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * `service` narrows only the client's agreements, whereas `mandatory` narrows those of both the
 * client and the network.
 */
export type GetAgreementsOfClientAndNetworkQueryVariables = Exact<{
  clientId: string;
  user?: string | null | undefined;
  service?: string | null | undefined;
  mandatory?: boolean | null | undefined;
  networkId: string;
}>;


/**
 * `client` and `network` can be null independently, so check each before reading its agreements.
 */
export type GetAgreementsOfClientAndNetworkQuery = { client: { __typename?: 'Client', agreements: Array<(
      { __typename?: 'Agreement' }
      & FragmentAnsweredAgreementFragment
    )> } | null, network: { __typename?: 'Network', agreements: Array<(
      { __typename?: 'Agreement' }
      & FragmentAnsweredAgreementFragment
    )> } | null };

export type GetAgreementsOfClientNetworkServicesQueryVariables = Exact<{
  clientId: string;
  user?: string | null | undefined;
  networkId: string;
}>;


/**
 * The agreements of a service are nested under its `id` and are not repeated from the network's
 * own list by this type; a caller who wants them all must go through three places.
 */
export type GetAgreementsOfClientNetworkServicesQuery = { client: { __typename?: 'Client', agreements: Array<(
      { __typename?: 'Agreement' }
      & FragmentAnsweredAgreementFragment
    )> } | null, network: { __typename?: 'Network', agreements: Array<(
      { __typename?: 'Agreement' }
      & FragmentAnsweredAgreementFragment
    )>, services: Array<{ __typename?: 'Service', id: string, agreements: Array<(
        { __typename?: 'Agreement' }
        & FragmentAnsweredAgreementFragment
      )> }> } | null };


/**
 * The asterisk after a field isn't GraphQL syntax, so this text can't be sent as it stands. In
 * these operations it follows the fields typed as arrays.
 */
export const GetAgreementsOfClientAndNetworkGQL: Operation<GetAgreementsOfClientAndNetworkQuery, GetAgreementsOfClientAndNetworkQueryVariables> = {
  text: 'query getAgreementsOfClientAndNetwork($clientId:String!$user:ID$service:ID$mandatory:Boolean$networkId:ID!){client(id:$clientId){agreements(service:$service mandatory:$mandatory)*{...fragmentAnsweredAgreement}}network(id:$networkId){agreements(mandatory:$mandatory)*{...fragmentAnsweredAgreement}}}',
  fragments: [fragmentAgreement, fragmentAnsweredAgreement, fragmentConsents],
};

/**
 * The text spreads only `fragmentAnsweredAgreement`, but a GraphQL document must also define the
 * fragments reached through another one. `$user` isn't used in the text itself either; only the
 * fragments can refer to it.
 */
export const GetAgreementsOfClientNetworkServicesGQL: Operation<GetAgreementsOfClientNetworkServicesQuery, GetAgreementsOfClientNetworkServicesQueryVariables> = {
  text: 'query getAgreementsOfClientNetworkServices($clientId:String!$user:ID$networkId:ID!){client(id:$clientId){agreements*{...fragmentAnsweredAgreement}}network(id:$networkId){agreements*{...fragmentAnsweredAgreement}services*{agreements*{...fragmentAnsweredAgreement}id}}}',
  fragments: [fragmentAgreement, fragmentAnsweredAgreement, fragmentConsents],
};
