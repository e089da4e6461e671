import { ApolloClient } from '@apollo/client';
import type { Operation } from '@core/api/operation';
import { documentOf } from './document';

export interface Answer<Data> {
  data?: Data;
}

interface SendOptions {
  variables?: Record<string, unknown>;
  fetchPolicy?: 'no-cache' | 'network-only';
}

/** The GraphQL clients, one for each gateway. They are heavy and come with the first request. */
export class Gateway {
  private readonly clients: ReadonlyMap<string, ApolloClient>;

  constructor(options: Record<string, ApolloClient.Options>) {
    this.clients = new Map(Object.entries(options).map(([name, client]) => [name, new ApolloClient(client)]));
  }

  async send<Data, Variables>(
    { text, fragments }: Operation<Data, Variables>,
    options: SendOptions,
    clientName: string,
  ): Promise<Answer<Data>> {
    const client = this.clients.get(clientName);
    if (!client) throw new Error(`No GraphQL client is called "${clientName}"`);
    const document = documentOf(text, fragments);
    const answer = text.startsWith('mutation')
      ? client.mutate({ ...options, mutation: document })
      : client.query({ ...options, query: document });
    return answer as Promise<Answer<Data>>;
  }

  /** Requests under way go on: `clearStore` would cancel them. */
  async forget(): Promise<void> {
    await this.clients.get('default')?.cache.reset();
  }
}
