/*
 * Builds the options of the GraphQL clients and hands them to the gateway's base class. One
 * default client carries the cache rules, and further clients are named after the endpoints of the
 * environment. The creating functions take their services as parameters; only
 * createGraphqlClients() injects them, so it needs an injection context.
 */
import { inject, Service } from '@angular/core';
import { InMemoryCache, type ApolloClient } from '@apollo/client';
import { CACHE_POLICIES } from '@core/api/cache-policies';
import { Gateway } from '@core/api/client/gateway';
import { createGraphqlClientLinks, DEFAULT_CLIENT, MOB_CLIENT } from '@core/api/client/graphql-links';
import { POSSIBLE_TYPES } from '@core/api/client/possible-types';
import { DeviceService } from '@core/foundation/device/device.service';
import { EDITION } from '@core/foundation/environment/edition.token';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { SwitchEnvService } from '@core/shell/update/switch-env.service';
import { MobService } from '@core/identity/second-provider/mob.service';
import { AuthService } from '@core/identity/token/auth.service';
import { HttpLink } from 'apollo-angular/http';

/**
 * Only the methods that are used, so that a caller can pass a small object in place of the whole
 * service.
 */
type HttpLinkBuilder = Pick<HttpLink, 'create'>;
type Tokens = Pick<AuthService, 'getToken' | 'followWriter' | 'expireToken'>;
type MobTokens = Pick<MobService, 'getMobToken'>;
/**
 * One environment is looked up on demand, as it can be switched; the other is fixed by the build.
 */
interface EnvironmentSource {
  getEnvironment: () => EnvConfig;
  defaultEnvironment: EnvConfig;
}

/**
 * Equal queries are sent separately: the answer to an earlier one may be lost, or meant for the passenger who was signed in
 * before.
 */
const common = ({ graphqlClientName, version }: EnvConfig, isNative: boolean) => ({
  queryDeduplication: false,
  clientAwareness: { name: graphqlClientName, version: isNative ? version : `${version}-web` },
});

export function createDefaultClientOptions(
  httpLink: HttpLinkBuilder,
  auth: Tokens,
  isNative: boolean,
  { getEnvironment }: EnvironmentSource,
): ApolloClient.Options {
  // The link receives the function itself and can ask again after a switch, whereas client name
  // and version are read once, here.
  return {
    link: createGraphqlClientLinks(httpLink, auth, DEFAULT_CLIENT, null, getEnvironment),
    cache: new InMemoryCache({ resultCaching: false, possibleTypes: POSSIBLE_TYPES, typePolicies: CACHE_POLICIES }),
    ...common(getEnvironment(), isNative),
  };
}

/** Creates one client for each endpoint that the build's default environment names. */
export function createNamedClientOptions(
  httpLink: HttpLinkBuilder,
  auth: Tokens,
  isNative: boolean,
  mob: MobTokens,
  { getEnvironment, defaultEnvironment }: EnvironmentSource,
): Record<string, ApolloClient.Options> {
  // Taken from the default environment, so the set of clients doesn't depend on the one chosen at
  // the moment.
  const names = Object.keys(defaultEnvironment.endpoints_services);
  // Only the client called MOB_CLIENT gets the second provider's tokens; the others get null.
  const clients = names.map((name) => [
    name,
    {
      link: createGraphqlClientLinks(httpLink, auth, name, name === MOB_CLIENT ? mob : null, getEnvironment),
      cache: new InMemoryCache({ resultCaching: false }),
      ...common(defaultEnvironment, isNative),
    },
  ]);
  return Object.fromEntries(clients) as Record<string, ApolloClient.Options>;
}

function createGraphqlClients(): Record<string, ApolloClient.Options> {
  const httpLink = inject(HttpLink);
  const auth = inject(AuthService);
  const { isNative } = inject(DeviceService);
  const { environments, build } = inject(EDITION);
  const switchEnv = inject(SwitchEnvService);
  const source = {
    getEnvironment: () => environments[switchEnv.getEnv()],
    defaultEnvironment: environments[build.defaultEnvironment],
  };
  // The named clients come last: an endpoint called "default" would replace the first entry.
  return {
    default: createDefaultClientOptions(httpLink, auth, isNative, source),
    ...createNamedClientOptions(httpLink, auth, isNative, inject(MobService), source),
  };
}

/** Loaded by `app.config.ts` at the first request. */
@Service()
export class GraphqlClients extends Gateway {
  /**
   * A field of this class would be too late, since super() needs the options; inject() already
   * works here.
   */
  constructor() {
    super(createGraphqlClients());
  }
}
