import { ApolloClient } from '@apollo/client';
import { asUnsent } from '@core/api/is-answer';
import { isChange, type Operation } from '@core/api/operation';
import { documentOf } from './document';

export interface Answer<Data> {
  data?: Data;
}

/** How an operation differs from others when it is sent. */
export interface Manner {
  /** Name of the GraphQL client, for an operation with a gateway of its own. */
  client?: string;
  /**
   * Whether two calls are always two changes, even with the same variables: these don't tell for which number, address or card.
   */
  isNeverTheSame?: boolean;
}

interface SendOptions {
  variables?: Record<string, unknown>;
  fetchPolicy?: 'no-cache' | 'network-only';
  /** Cancels the request. */
  deadline?: AbortSignal;
}

interface Change {
  variables: string;
  answer: Promise<Answer<unknown>>;
}

/** Sends operations through one GraphQL client for each gateway. The clients are large and are loaded at the first request. */
export class Gateway {
  private readonly clients: ReadonlyMap<string, ApolloClient>;
  /** The latest change of each operation, by the operation's text, while its answer is awaited. */
  private readonly latest = new Map<string, Change>();

  constructor(options: Record<string, ApolloClient.Options>) {
    this.clients = new Map(Object.entries(options).map(([name, client]) => [name, new ApolloClient(client)]));
  }

  /**
   * Sends an operation. A change that is made again while its first request is under way isn't sent twice: both get the same
   * answer.
   */
  async send<Data, Variables>(
    operation: Operation<Data, Variables>,
    options: SendOptions,
    manner: Manner = {},
  ): Promise<Answer<Data>> {
    const { text } = operation;
    if (!isChange(operation) || manner.isNeverTheSame) return this.sendAnew(operation, options, manner);
    const variables = JSON.stringify(options.variables ?? {});
    const former = this.latest.get(text);
    if (former?.variables === variables) return former.answer as Promise<Answer<Data>>;
    const answer = this.sendAnew(operation, options, manner).finally(() => {
      if (this.latest.get(text) === change) this.latest.delete(text);
    });
    const change = { variables, answer };
    this.latest.set(text, change);
    return answer;
  }

  /** Empties the cache, but lets requests finish: `clearStore` would cancel them. */
  async forget(): Promise<void> {
    this.latest.clear();
    await this.clients.get('default')?.cache.reset();
  }

  private async sendAnew<Data, Variables>(
    operation: Operation<Data, Variables>,
    { deadline, ...options }: SendOptions,
    { client: clientName = 'default' }: Manner,
  ): Promise<Answer<Data>> {
    const client = this.clients.get(clientName);
    if (!client) throw asUnsent(new Error(`No GraphQL client is called "${clientName}"`));
    const document = documentOf(operation.text, operation.fragments);
    const common = { ...options, context: { deadline } };
    const answer = isChange(operation)
      ? client.mutate({ ...common, mutation: document })
      : client.query({ ...common, query: document });
    return answer as Promise<Answer<Data>>;
  }
}
