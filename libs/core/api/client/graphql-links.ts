import { ApolloLink } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { ClientAwarenessLink } from '@apollo/client/link/client-awareness';
import { asUnsent } from '@core/api/is-answer';
import { catchError, defer, from, mergeMap, type Observable, tap, throwError } from 'rxjs';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { fillGaps } from './fill-gaps';
import { sendUntilKnown } from './send-until-known';

export const DEFAULT_CLIENT = 'VANTOR';
export const MOB_CLIENT = 'MOB';

interface TokenSource {
  getToken(): Promise<{ access_token: string }>;
  /** Returns a function that tells later whether the person who made a change is still signed in. */
  followWriter(): () => boolean;
  /** Called when the gateway refuses a token: the token has expired, whatever the phone's clock says. */
  expireToken(accessToken: string): Promise<void>;
}
interface Context {
  headers?: Record<string, string>;
  deadline?: AbortSignal;
}
type Leave = (request: Observable<ApolloLink.Result>) => Observable<ApolloLink.Result>;
interface MobTokenSource {
  getMobToken(): Promise<string>;
}

const EXPIRED = new Error('The gateway has refused the token');
/** Whether the errors in an answer refuse the token. Many gateways send them with the status 200, 400 or 500. */
const tellsOfExpiry = (errors = '') => /"code"\s*:\s*"UNAUTHENTICATED"/.test(errors);
const isExpiry = (error: unknown) =>
  error === EXPIRED || (ServerError.is(error) && (error.statusCode === 401 || tellsOfExpiry(error.bodyText)));

/**
 * Creates the links that send requests to the environment chosen at this start, with the latest token. If the gateway refuses
 * that token, they send the request once more with a new one. A passenger's change is never sent with another passenger's token,
 * nor without any.
 */
export function createGraphqlClientLinks(
  httpLink: { create(options: { uri: string }): ApolloLink },
  auth: TokenSource | null,
  clientName: string,
  mob: MobTokenSource | null,
  getEnvironment: () => EnvConfig,
): ApolloLink {
  const request = new ApolloLink((operation, forward) => {
    const isMutation = operation.operationType === 'mutation';
    const isWriterHere = isMutation ? auth?.followWriter() : undefined;
    // Browsers and `sendUntilKnown` repeat a change when its connection breaks: by this id the gateway recognises the repetition.
    if (isMutation) operation.extensions['requestId'] = crypto.getRandomValues(new Uint32Array(4)).join('-');
    const { headers, deadline } = operation.getContext() as Context;
    const authorize = async () => {
      const environment = getEnvironment();
      const Authorization = (await auth?.getToken())?.access_token ?? '';
      const mobToken = mob && { 'Authorization-mob': await mob.getMobToken() };
      if (isWriterHere?.() === false) throw new Error('The passenger who wrote this has signed out');
      if (isMutation && auth && !Authorization) throw new Error('There is no token to send this with');
      operation.setContext({
        uri:
          clientName === DEFAULT_CLIENT
            ? environment.url_api_graphql
            : environment.endpoints_services[clientName as keyof EnvConfig['endpoints_services']],
        headers: { ...headers, Authorization, ...mobToken },
        includeExtensions: isMutation,
      });
      return Authorization;
    };
    const send = (leave: Leave, isLastTry = false): ReturnType<typeof forward> =>
      defer(authorize).pipe(
        catchError((error: unknown) => throwError(() => asUnsent(error))),
        mergeMap((token) => {
          const canRenew = !!auth && !!token && !isLastTry;
          return leave(forward(operation)).pipe(
            tap(({ errors }) => {
              // If only a field within the answer to a change is refused, the change is made, and must not be sent again.
              const refusals = errors?.filter(({ path }) => !isMutation || (path?.length ?? 0) < 2);
              if (canRenew && tellsOfExpiry(JSON.stringify(refusals))) throw EXPIRED;
            }),
            catchError((error: unknown) => {
              if (!canRenew || !isExpiry(error)) return throwError(() => error);
              return from(auth.expireToken(token)).pipe(mergeMap(() => send(leave, true)));
            }),
          );
        }),
      );
    const isRepeatable = isMutation && !!getEnvironment().knowsRequestIds;
    return sendUntilKnown((leave) => send(leave), { deadline, isRepeatable });
  });
  return ApolloLink.from([fillGaps, request, new ClientAwarenessLink(), httpLink.create({ uri: clientName })]);
}
