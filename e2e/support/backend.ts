import type { LogEntry } from '../../backend/control/log.ts';
import type { Next } from '../../backend/control/control.ts';
import type { Statement } from '../../backend/payments/statement.ts';
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { localSettings } from '../../backend/local-settings.ts';

/** Marks the requests of the tests themselves, which the log leaves out. */
const OWN = 'x-journey';

/** What a journey asks of its backend. */
export class Backend {
  readonly url: string;

  constructor(url: string) {
    this.url = url;
  }

  reset = () => this.post('reset');
  /** What the next request of that name meets: a delay, a GraphQL error or an HTTP status. */
  next = (next: Partial<Next> & { name: string }) => this.post('next', next);
  /** Lifetimes in seconds of the tokens granted from now on. */
  tokens = (lifetimes: { access?: number; refresh?: number }) => this.post('tokens', lifetimes);
  /** Gateway and identity server drop every connection. */
  down = (down = true) => this.post('down', { down });
  /** From now on every answer comes so much later. */
  delay = (ms: number) => this.post('delay', { ms });
  /** Answers of that name, or all of them, wait until `letGo`. */
  hold = (name?: string) => this.post('hold', { name });
  letGo = () => this.post('let-go');
  /** The backend's time goes on from there. */
  clock = (at: string) => this.post('clock', { at });
  /** The town gets so many lines in all. */
  lines = (count: number) => this.post('lines', { count });
  /** What the books hold of a passenger: money taken, tickets, top-ups and transfers. */
  books = async (account: string) => (await this.get<Record<string, Statement>>('books'))[account];
  outbox = () => this.get<{ to: string; kind: string; code: string; link?: string }[]>('outbox');

  /** The app's requests since the last reset, or those of one operation or path. */
  async log(name?: string): Promise<LogEntry[]> {
    const all = await this.get<LogEntry[]>('log');
    return all.filter((entry) => !(OWN in entry.headers) && (!name || entry.name === name));
  }

  /** Signs in as the app does; "in-debt" stands for in-debt@example.org. */
  async grant(account: string, edition: string): Promise<Record<string, unknown>> {
    const { clientId, credentials } = localSettings(this.url, edition).shared.keycloakConfig;
    const form = new URLSearchParams({
      username: account.includes('@') ? account : `${account}@example.org`,
      password: PASSWORD,
      client_id: clientId,
      client_secret: credentials.secret,
      grant_type: 'password',
    });
    const path = '/auth/realms/quenvo/protocol/openid-connect/token';
    const answer = await fetch(this.url + path, { method: 'POST', body: form, headers: { [OWN]: 'sign-in' } });
    if (!answer.ok) throw new Error(`"${account}" cannot sign in: ${await answer.text()}`);
    return (await answer.json()) as Record<string, unknown>;
  }

  private async post(name: string, body: object = {}): Promise<void> {
    const answer = await fetch(`${this.url}/control/${name}`, { method: 'POST', body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(`The backend refuses ${name}: ${answer.status}`);
  }

  private async get<T>(name: string): Promise<T> {
    return (await (await fetch(`${this.url}/control/${name}`)).json()) as T;
  }
}
