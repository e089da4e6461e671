import { inject } from '@angular/core';
import { CHANGE_MS, endInTime, until } from '@core/foundation/connectivity/in-time';
import type { Answer, Manner } from './client/gateway';
import { GATEWAY } from './client/gateway.token';
import { asUnsent, markIfLate } from './is-answer';
import { isChange, type Operation } from './operation';

export type { Answer };
type Given<Variables> =
  Record<never, never> extends Variables ? [variables?: Variables, limitMs?: number] : [variables: Variables, limitMs?: number];

/**
 * Base class of the fetch services. Each of their methods sends one operation and resolves to its raw answer. It rejects on an
 * error, or when no answer comes in time: then nothing is sent later, either. `fateOf` tells what became of a change that failed,
 * and the calling service decides what the passenger reads.
 */
export abstract class FetchService {
  private readonly gateway = inject(GATEWAY);

  /**
   * Without a policy, the cache answers a query if it holds all the fields, and keeps the answer to a mutation. Queries with a
   * position or a time among their variables need a policy: each of them differs, so the cache would only grow.
   */
  protected send<Data, Variables extends Record<string, unknown>>(
    operation: Operation<Data, Variables>,
    fetchPolicy?: 'no-cache' | 'network-only',
    manner?: Manner,
  ): (...[variables, limitMs]: Given<Variables>) => Promise<Answer<Data>> {
    const isQuestion = !isChange(operation);
    return (...[variables, limitMs = isQuestion ? undefined : CHANGE_MS]) => {
      let isHere = true;
      let sentAt = Date.now();
      const answer = endInTime(async (deadline) => {
        const gateway = await until(deadline, this.gateway());
        isHere = isQuestion; // a query changes nothing, so its errors count as unsent
        sentAt = Date.now();
        return gateway.send(operation, { variables, fetchPolicy, deadline }, manner);
      }, limitMs);
      return answer.catch((error: unknown) => {
        markIfLate(error, sentAt);
        throw isHere ? asUnsent(error) : error;
      });
    };
  }
}
