import { computed, DOCUMENT, inject, Service, signal } from '@angular/core';
import { jwtDecode } from 'jwt-decode';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { keysThatGoWith, StorageKeys } from '@core/foundation/storage/storage-keys';
import type { KeycloakToken, TokenClaims } from './keycloak-token';
import { formatToken } from './token-dates';

const { name: STORE, keys } = StorageKeys.DEFAULT;
const LONG_AGO = new Date(0).toISOString();

/** The stored token record, and who is signed in by it. */
@Service()
export class TokenStoreService {
  private readonly localDb = inject(LocalDbService);
  private readonly document = inject(DOCUMENT);
  /** Changes of the record run one after the other, so that none can undo a newer one. */
  private readonly change = inTurn();
  private changesOfUser = 0;
  /** The record as last read or written here: enough for the first page, which waits for it. */
  latest: KeycloakToken | null = null;
  /** What the token tells of the passenger who is signed in; a visitor's tells nothing. */
  private readonly holder = signal<TokenClaims | undefined>(undefined);
  /**
   * The id of the passenger who is signed in: known before the first page and without a connection, when their record isn't there
   * yet. None for a visitor, nor while an e-mail address is still to be confirmed.
   */
  readonly owner = computed(() => (this.holder()?.email_verified === true ? this.holder()?.sub : undefined));

  constructor() {
    whenAppReturns(() => void this.read().catch(() => null)); // the store opens during the start
  }

  /** Returns a function that tells later whether the same passenger is signed in: an answer for somebody else is dropped. */
  followSession(): () => boolean {
    const session = this.changesOfUser;
    return () => session === this.changesOfUser;
  }

  /**
   * The same for what is being written: a passenger's words never go out under another name, but a visitor may sign in meanwhile.
   */
  followWriter(): () => boolean {
    return this.holder() ? this.followSession() : () => true;
  }

  /** Whether somebody holds the session, and the answer is for somebody else. */
  isOfAnother(answer: KeycloakToken): boolean {
    return !!this.holder() && this.holder()?.sub !== readClaims(answer)?.sub;
  }

  read(): Promise<KeycloakToken | null> {
    return this.change(async () => {
      const record = await this.load();
      const holder = readClaims(record);
      if (this.holder() && holder?.sub !== this.holder()?.sub) await this.startAnew();
      this.holder.set(holder);
      return record;
    });
  }

  replace(record: KeycloakToken): Promise<KeycloakToken> {
    return this.change(() => {
      this.changesOfUser++;
      return this.write(record);
    });
  }

  /** Null, and nothing stored, when another record has taken the place of the former one. */
  replaceIfStill(former: KeycloakToken | null, record: KeycloakToken): Promise<KeycloakToken | null> {
    return this.change(async () => ((await this.load())?.access_token === former?.access_token ? this.write(record) : null));
  }

  /** Marks an access token, given as a request's header has it, as over. The session goes on with its refresh token. */
  expire(accessToken: string): Promise<void> {
    return this.change(async () => {
      const record = await this.load();
      if (record && formatToken(record).access_token === accessToken) await this.write({ ...record, expirationDate: LONG_AGO });
    });
  }

  /** The session ends first: what is still being asked for is then known to be late, and isn't stored again. */
  remove(): Promise<void> {
    return this.change(async () => {
      this.changesOfUser++;
      this.holder.set(undefined);
      this.latest = null;
      await Promise.all(keysThatGoWith('session').map((key) => this.localDb.remove(STORE, key)));
    });
  }

  /** Another tab has signed this one's user out: nothing of them may be seen here, nor sent under the next one's name. */
  private startAnew(): Promise<never> {
    this.document.location.reload();
    return new Promise(() => undefined);
  }

  private async load(): Promise<KeycloakToken | null> {
    return (this.latest = await this.localDb.get<KeycloakToken>(STORE, keys.KEYCLOAK_TOKEN));
  }

  private async write(record: KeycloakToken): Promise<KeycloakToken> {
    await this.localDb.set(STORE, keys.KEYCLOAK_TOKEN, record);
    this.holder.set(readClaims(record));
    this.latest = record;
    return record;
  }
}

/** Undefined for a visitor's token. */
function readClaims(record: KeycloakToken | null): TokenClaims | undefined {
  if (!record?.refresh_token) return undefined;
  try {
    return jwtDecode<TokenClaims>(record.access_token);
  } catch {
    return undefined; // a token that tells nothing is still good for requests
  }
}
