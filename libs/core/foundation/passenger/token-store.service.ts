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

/** Keeps the token record of the signed-in passenger or the visitor, and tells who is signed in. */
@Service()
export class TokenStoreService {
  private readonly localDb = inject(LocalDbService);
  private readonly document = inject(DOCUMENT);
  /** Runs changes of the record one after another, so that none can undo a newer one. */
  private readonly change = inTurn();
  private changesOfUser = 0;
  /** The record as last read or written. Saves the first page from waiting for the database. */
  latest: KeycloakToken | null = null;
  /** The claims of the signed-in passenger's token; undefined for a visitor. */
  private readonly holder = signal<TokenClaims | undefined>(undefined);
  /**
   * The id of the signed-in passenger. Known before the first page and without a connection, when their record hasn't been loaded
   * yet. Undefined for a visitor, and until the passenger has confirmed their e-mail address.
   */
  readonly owner = computed(() => (this.holder()?.email_verified === true ? this.holder()?.sub : undefined));

  constructor() {
    whenAppReturns(() => void this.read().catch(() => null)); // the database isn't open yet during the start
  }

  /**
   * Returns a function that tells whether the same passenger is still signed in. Call this before the first request of a chain,
   * and the returned function before each further request, and before an answer is shown or stored. Otherwise one passenger's
   * data reaches the next one.
   */
  followSession(): () => boolean {
    const session = this.changesOfUser;
    return () => session === this.changesOfUser;
  }

  /**
   * Like `followSession`, for what the passenger writes: it must not be sent in another passenger's name. A visitor may sign in
   * meanwhile.
   */
  followWriter(): () => boolean {
    return this.holder() ? this.followSession() : () => true;
  }

  /** Whether a passenger is signed in and this token belongs to another one. */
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

  /** Stores the record if the former one is still in place. Otherwise returns null. */
  replaceIfStill(former: KeycloakToken | null, record: KeycloakToken): Promise<KeycloakToken | null> {
    return this.change(async () => ((await this.load())?.access_token === former?.access_token ? this.write(record) : null));
  }

  /**
   * Marks an access token as expired, so that the next request gets a new one by the refresh token. Takes the token as the
   * Authorization header has it.
   */
  expire(accessToken: string): Promise<void> {
    return this.change(async () => {
      const record = await this.load();
      if (record && formatToken(record).access_token === accessToken) await this.write({ ...record, expirationDate: LONG_AGO });
    });
  }

  /**
   * Removes the token and everything else that is stored for the session. `followSession` tells at once that it is over, so that
   * a late answer isn't stored again.
   */
  remove(): Promise<void> {
    return this.change(async () => {
      this.changesOfUser++;
      this.holder.set(undefined);
      this.latest = null;
      await Promise.all(keysThatGoWith('session').map((key) => this.localDb.remove(STORE, key)));
    });
  }

  /**
   * Reloads the app after another tab has signed this passenger out. Their data must not stay on the screen, nor be sent in the
   * next passenger's name.
   */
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

/** The claims of a signed-in passenger's token. Undefined for a visitor's. */
function readClaims(record: KeycloakToken | null): TokenClaims | undefined {
  if (!record?.refresh_token) return undefined;
  try {
    return jwtDecode<TokenClaims>(record.access_token);
  } catch {
    return undefined; // requests work with a token that can't be read
  }
}
