import { expect, type Page } from '@playwright/test';
import type { Language } from '../../tools/texts/text-files.ts';
import type { Backend } from './backend.ts';
import { imitatePhone, type Phone } from './phone.ts';
import type { EditionName } from './servers.ts';
import { store } from './storage.ts';

export interface Visit {
  edition?: EditionName;
  language?: Language;
  /** False for somebody who opens the app for the first time. */
  terms?: boolean;
  /** The network last travelled on. */
  network?: string | null;
  /** A seeded account, signed in: "in-debt", or a whole address. */
  account?: string;
  phone?: Phone;
  /** More of what the device keeps, by its key. */
  stored?: Record<string, unknown>;
}

/** The app in a browser, opened by somebody of whom the device knows something. */
export class App {
  readonly page: Page;
  private readonly backend: Backend;
  private readonly urlOf: (edition: EditionName) => Promise<string>;
  private url = '';

  constructor(page: Page, backend: Backend, urlOf: (edition: EditionName) => Promise<string>) {
    this.page = page;
    this.backend = backend;
    this.urlOf = urlOf;
  }

  /** Opens the app on an address; without further word as a visitor who returns to the first network. */
  async open(path = '/home', visit: Visit = {}): Promise<Page> {
    const { edition = 'ostrel', phone } = visit;
    this.url = await this.urlOf(edition);
    if (phone) await imitatePhone(this.page, phone);
    // Any file of the app gives access to its storage while the app does not run.
    await this.page.goto(`${this.url}/assets/images/icons/network.svg`);
    await store(this.page, { ...(await this.records(visit, edition)), ...visit.stored });
    return this.go(path);
  }

  /** Loads an address anew, as after a restart: the device keeps everything. */
  async go(path: string): Promise<Page> {
    await this.page.goto(this.url + path);
    return this.page;
  }

  /** Until the service worker has every file, and a restart needs no connection. The journey must allow it. */
  async waitUntilKept(): Promise<void> {
    const askWorker = async () => {
      await fetch('/index.html');
      return (await fetch('/ngsw/state')).text();
    };
    await expect.poll(() => this.page.evaluate(askWorker), { timeout: 30_000 }).toMatch(/Clients: \S/);
  }

  private async records(visit: Visit, edition: string): Promise<Record<string, unknown>> {
    const { language = 'fr', terms = true, network = 'ydv2-ostrel', account } = visit;
    const records: Record<string, unknown> = { LANG: language };
    if (terms) {
      records['TERMS'] = { appTerms: { CGU: true, RGPD: true }, specificTerms: null, optionalTerms: { option1: false } };
      if (network) records['CURRENT_LOCATION'] = { id: network };
    }
    if (account) {
      const now = await this.page.evaluate(() => Date.now());
      records['KEYCLOAK_TOKEN'] = withDates(await this.backend.grant(account, edition), now);
    }
    return records;
  }
}

/** What the scanner reads from now on: a browser has no camera for it. */
export const toScan = (page: Page, qrText: string): Promise<unknown> => changeSettings(page, { qrText });

/** From the next load on. `shared` holds for all environments. */
export const changeSettings = (page: Page, own: { qrText?: string; shared?: object }): Promise<unknown> =>
  page.addInitScript((changes) => {
    document.addEventListener('readystatechange', () => {
      const place = document.getElementById('settings');
      if (document.readyState !== 'interactive' || !place) return;
      const settings = JSON.parse(place.textContent ?? '{}') as { shared?: object };
      place.textContent = JSON.stringify({ ...settings, ...changes, shared: { ...settings.shared, ...changes.shared } });
    });
  }, own);

function withDates(token: Record<string, unknown>, now: number): Record<string, unknown> {
  const inSeconds = (seconds: unknown) => new Date(now + Number(seconds) * 1000).toISOString();
  const { expires_in, refresh_expires_in } = token;
  const expirationRefreshDate = refresh_expires_in ? inSeconds(refresh_expires_in) : undefined;
  return { ...token, expirationDate: inSeconds(expires_in), expirationRefreshDate };
}
