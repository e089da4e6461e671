import type { GetAllNetworksQuery, GetAllNetworksQueryVariables, NetworkByIDQuery } from '@core/api/networks/networks.generated';

/** The network as the gateway describes it, with its parents. */
export type Network = NonNullable<NetworkByIDQuery['network']>;
/** A mobility service of a network. */
export type Service = NonNullable<Network['services']>[number];
export type NetworksQuery = Omit<GetAllNetworksQueryVariables, 'clientId' | 'enabled'>;
export type NetworksPage = NonNullable<NonNullable<GetAllNetworksQuery['client']>['networks']>;
