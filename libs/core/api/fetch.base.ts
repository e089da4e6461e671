import { inject } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import type { Answer } from './client/gateway';
import { GATEWAY } from './client/gateway.token';
import type { Operation } from './operation';

export type { Answer };
type MaybeVariables<Variables> = Record<never, never> extends Variables ? [variables?: Variables] : [variables: Variables];

/** What the fetch services are made of: each of their methods sends one operation and gives its raw answer, or rejects: in time, so that nobody waits for an answer that got lost. */
export abstract class FetchService {
  private readonly gateway = inject(GATEWAY);

  /**
   * Without a policy, the cache answers a query when it holds everything asked for, and keeps a mutation's answer.
   * A named client reaches a gateway of its own.
   */
  protected send<Data, Variables extends Record<string, unknown>>(
    operation: Operation<Data, Variables>,
    fetchPolicy?: 'no-cache' | 'network-only',
    client = 'default',
  ): (...[variables]: MaybeVariables<Variables>) => Promise<Answer<Data>> {
    return (...[variables]) =>
      inTime(this.gateway().then((gateway) => gateway.send(operation, { variables, fetchPolicy }, client)));
  }
}
