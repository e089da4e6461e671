import { expect } from '@playwright/test';
import type { LogEntry } from '../../backend/control/log.ts';
import type { Next } from '../../backend/control/control.ts';
import type { Statement } from '../../backend/payments/statement.ts';
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { localSettings } from '../../backend/local-settings.ts';

/** Header of the tests' own requests, which `log` leaves out. */
const OWN = 'x-journey';

/** Controls the backend of a journey. */
export class Backend {
  readonly url: string;

  constructor(url: string) {
    this.url = url;
  }

  reset = () => this.post('reset');
  /** Sets what happens to the next request of this name: a delay, an error, or no answer. */
  next = (next: Partial<Next> & { name: string }) => this.post('next', next);
  /** Sets how long new tokens are valid, in seconds. */
  tokens = (lifetimes: { access?: number; refresh?: number }) => this.post('tokens', lifetimes);
  /** Makes gateway and identity server drop all connections, or accept them again. */
  down = (down = true) => this.post('down', { down });
  /** Delays all answers. */
  delay = (ms: number) => this.post('delay', { ms });
  /** Holds back answers of this name, or all answers, until `letGo`. */
  hold = (name?: string) => this.post('hold', { name });
  /** Sends the held answers. Waits until there is one: the app may not have sent its request yet. */
  letGo = () => expect(() => this.post('let-go')).toPass({ timeout: 10_000 });
  /** Sets the backend's clock, which goes on from there. */
  clock = (at: string) => this.post('clock', { at });
  /** Sets the number of lines in the town. */
  lines = (count: number) => this.post('lines', { count });
  /** A passenger's payments, tickets, top-ups and transfers, as the backend has recorded them. */
  books = async (account: string) => (await this.get<Record<string, Statement>>('books'))[account];
  outbox = () => this.get<{ to: string; kind: string; code: string; link?: string }[]>('outbox');

  /** The app's requests since the last reset. With `name`, only those of one operation or path. */
  async log(name?: string): Promise<LogEntry[]> {
    const all = await this.get<LogEntry[]>('log');
    return all.filter((entry) => !(OWN in entry.headers) && (!name || entry.name === name));
  }

  /** Gets a token as the app does. "in-debt" stands for in-debt@example.org. */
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
