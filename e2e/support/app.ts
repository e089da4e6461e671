import { expect, type Page } from '@playwright/test';
import type { Language } from '../../tools/texts/text-files.ts';
import type { Backend } from './backend.ts';
import { imitatePhone, type Phone } from './phone.ts';
import type { EditionName } from './servers.ts';
import { store } from './storage.ts';

export interface Visit {
  edition?: EditionName;
  language?: Language;
  /** Whether the terms are accepted. False for a first start. */
  terms?: boolean;
  /** Id of the network that was chosen last. */
  network?: string | null;
  /** Signed-in account of the seed data: "in-debt", or a whole e-mail address. */
  account?: string;
  phone?: Phone;
  /** Further records in the app's storage, by their key. */
  stored?: Record<string, unknown>;
}

/** The app in a browser, with what an earlier visit has stored. */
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

  /** Opens the app. By default as a visitor who has accepted the terms and chosen the first network. */
  async open(path = '/home', visit: Visit = {}): Promise<Page> {
    const { edition = 'ostrel', phone } = visit;
    this.url = await this.urlOf(edition);
    if (phone) await imitatePhone(this.page, phone);
    // Opens a file of the app, which gives access to its storage while the app itself doesn't run.
    await this.page.goto(`${this.url}/assets/images/icons/network.svg`);
    await store(this.page, { ...(await this.records(visit, edition)), ...visit.stored });
    return this.go(path);
  }

  /** Loads a page as after a restart of the app. The storage is kept. */
  async go(path: string): Promise<Page> {
    await this.page.goto(this.url + path);
    return this.page;
  }

  /**
   * Waits until the service worker has stored all files, so that a restart needs no connection. The journey has to allow service
   * workers.
   */
  async waitUntilKept(): Promise<void> {
    const askWorker = async () => {
      await fetch('/index.html');
      return (await fetch('/ngsw/state')).text();
    };
    await expect.poll(() => this.page.evaluate(askWorker), { timeout: 0 }).toMatch(/Clients: \S/);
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

/** Sets what the scanner reads from the next load on, since the browser has no camera. */
export const toScan = (page: Page, qrText: string): Promise<unknown> => changeSettings(page, { qrText });

/** Changes settings of the build from the next load on. Those in `shared` count for all environments. */
export const changeSettings = (page: Page, own: { qrText?: string; cardScript?: string; shared?: object }): Promise<unknown> =>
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
