import { inject } from '@angular/core';
import type { OperationVariables } from '@apollo/client';
import { Apollo, type Mutation, type Query } from 'apollo-angular';
import { firstValueFrom } from 'rxjs';

export interface Answer<Data> {
  data?: Data;
}
type Sender<Data, Variables extends OperationVariables> = Query<Data, Variables> | Mutation<Data, Variables>;
type MaybeVariables<Variables> = Record<never, never> extends Variables ? [variables?: Variables] : [variables: Variables];

/** What the fetch services are made of: each of their methods sends one operation and gives its raw answer, or rejects. */
export abstract class FetchService {
  private readonly apollo = inject(Apollo);

  /**
   * Without a policy, the cache answers a query when it holds everything asked for, and keeps a mutation's answer.
   * A named client reaches a gateway of its own.
   */
  protected send<Data, Variables extends OperationVariables>(
    operation: new (apollo: Apollo) => Sender<Data, Variables>,
    fetchPolicy?: 'no-cache' | 'network-only',
    client = 'default',
  ): (...[variables]: MaybeVariables<Variables>) => Promise<Answer<Data>> {
    return async (...[variables]) => {
      if (!this.apollo.use(client)) throw new Error(`No GraphQL client is called "${client}"`);
      const sender = new operation(this.apollo);
      sender.client = client;
      const options = { variables, fetchPolicy } as never;
      return firstValueFrom<Answer<Data>>('fetch' in sender ? sender.fetch(options) : sender.mutate(options));
    };
  }
}
