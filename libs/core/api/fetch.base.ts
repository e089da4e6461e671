import { inject } from '@angular/core';
import { CHANGE_MS, endInTime, until } from '@core/foundation/connectivity/in-time';
import type { Answer, Manner } from './client/gateway';
import { GATEWAY } from './client/gateway.token';
import { asUnsent } from './is-answer';
import { isChange, type Operation } from './operation';

export type { Answer };
type Given<Variables> =
  Record<never, never> extends Variables ? [variables?: Variables, limitMs?: number] : [variables: Variables, limitMs?: number];

/**
 * What the fetch services are made of: each of their methods sends one operation and gives its raw answer, or rejects: in time,
 * so that nobody waits for an answer that got lost. `fateOf` tells what a failed change has come to.
 */
export abstract class FetchService {
  private readonly gateway = inject(GATEWAY);

  /**
   * Without a policy, the cache answers a query when it holds everything asked for, and keeps a mutation's answer. It never holds
   * what depends on a position or a time among the variables: those change with each question.
   */
  protected send<Data, Variables extends Record<string, unknown>>(
    operation: Operation<Data, Variables>,
    fetchPolicy?: 'no-cache' | 'network-only',
    manner?: Manner,
  ): (...[variables, limitMs]: Given<Variables>) => Promise<Answer<Data>> {
    const isQuestion = !isChange(operation);
    return (...[variables, limitMs = isQuestion ? undefined : CHANGE_MS]) => {
      let isHere = true;
      const answer = endInTime(async (deadline) => {
        const gateway = await until(deadline, this.gateway());
        isHere = isQuestion; // it changes nothing, whatever becomes of it
        return gateway.send(operation, { variables, fetchPolicy, deadline }, manner);
      }, limitMs);
      return answer.catch((error: unknown) => {
        throw isHere ? asUnsent(error) : error;
      });
    };
  }
}
