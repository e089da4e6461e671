import { ApolloLink } from '@apollo/client';
import { ClientAwarenessLink } from '@apollo/client/link/client-awareness';
import { SetContextLink } from '@apollo/client/link/context';
import type { EnvConfig } from '@core/foundation/environment/env-config';

export const DEFAULT_CLIENT = 'VANTOR';
export const MOB_CLIENT = 'MOB';

interface TokenSource {
  getToken(): Promise<{ access_token: string }>;
}
interface MobTokenSource {
  getMobToken(): Promise<string>;
}

/** Every request goes to the environment chosen at this start and carries the freshest token. */
export function createGraphqlClientLinks(
  httpLink: { create(options: { uri: string }): ApolloLink },
  auth: TokenSource | null,
  clientName: string,
  mob: MobTokenSource | null,
  getEnvironment: () => EnvConfig,
): ApolloLink {
  const request = new SetContextLink(async ({ headers }) => {
    const environment = getEnvironment();
    const token = await auth?.getToken();
    return {
      uri: clientName === DEFAULT_CLIENT ? environment.url_api_graphql : environment.endpoints_services[clientName],
      headers: {
        ...(headers as Record<string, string> | undefined),
        Authorization: token?.access_token ?? '',
        ...(mob ? { 'Authorization-mob': await mob.getMobToken() } : {}),
      },
    };
  });
  return ApolloLink.from([request, new ClientAwarenessLink(), httpLink.create({ uri: clientName })]);
}
