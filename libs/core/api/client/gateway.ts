import { ApolloClient } from '@apollo/client';
import { asUnsent } from '@core/api/is-answer';
import { isChange, type Operation } from '@core/api/operation';
import { documentOf } from './document';

export interface Answer<Data> {
  data?: Data;
}

/** What is particular about an operation. */
export interface Manner {
  /** Reaches a gateway of its own. */
  client?: string;
  /** Sent twice it is meant twice, though the variables are the same: they don't tell for which number, address or card. */
  isNeverTheSame?: boolean;
  /** The code that sends it tries again by itself, so the transport doesn't. */
  isRepeatedByCaller?: boolean;
}

interface SendOptions {
  variables?: Record<string, unknown>;
  fetchPolicy?: 'no-cache' | 'network-only';
  /** Ends the request. */
  deadline?: AbortSignal;
}

interface Change {
  variables: string;
  answer: Promise<Answer<unknown>>;
}

/** The GraphQL clients, one for each gateway. They are heavy and come with the first request. */
export class Gateway {
  private readonly clients: ReadonlyMap<string, ApolloClient>;
  /** The latest change of each operation, while it is under way. */
  private readonly latest = new Map<string, Change>();

  constructor(options: Record<string, ApolloClient.Options>) {
    this.clients = new Map(Object.entries(options).map(([name, client]) => [name, new ApolloClient(client)]));
  }

  /** The same change once more, while the first is under way, is the same wish: both get its answer. */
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

  /** Requests under way go on: `clearStore` would cancel them. */
  async forget(): Promise<void> {
    this.latest.clear();
    await this.clients.get('default')?.cache.reset();
  }

  private async sendAnew<Data, Variables>(
    operation: Operation<Data, Variables>,
    { deadline, ...options }: SendOptions,
    { client: clientName = 'default', isRepeatedByCaller }: Manner,
  ): Promise<Answer<Data>> {
    const client = this.clients.get(clientName);
    if (!client) throw asUnsent(new Error(`No GraphQL client is called "${clientName}"`));
    const document = documentOf(operation.text, operation.fragments);
    const common = { ...options, context: { deadline, isRepeatedByCaller } };
    const answer = isChange(operation)
      ? client.mutate({ ...common, mutation: document })
      : client.query({ ...common, query: document });
    return answer as Promise<Answer<Data>>;
  }
}
