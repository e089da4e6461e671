import { DOCUMENT, inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { jwtDecode } from 'jwt-decode';
import { fromEvent } from 'rxjs';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { keysThatGoWith, StorageKeys } from '@core/foundation/storage/storage-keys';
import type { KeycloakToken, TokenClaims } from './keycloak-token';
import { withExpirationDates } from './token-dates';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The stored token record. Its changes run one after the other, so that none can undo a newer one. */
@Service()
export class TokenStoreService {
  private readonly localDb = inject(LocalDbService);
  private readonly document = inject(DOCUMENT);
  private lastChange: Promise<unknown> = Promise.resolve();
  private changesOfUser = 0;
  private readonly signedIn = signal<string | undefined>(undefined);
  /** Who is signed in, as the token tells: known before the first page and without a connection. None for a visitor. */
  readonly owner = this.signedIn.asReadonly();

  constructor() {
    fromEvent(this.document, 'visibilitychange')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.document.hidden || this.read().catch(() => null)); // the store opens during the start
  }

  /** Another number after each sign-in and sign-out: what began under the former one belongs to somebody else. */
  getSession(): number {
    return this.changesOfUser;
  }

  /** Whether somebody is signed in, and the answer is for somebody else. */
  isOfAnother(answer: KeycloakToken): boolean {
    return !!this.owner() && this.owner() !== ownerOf(answer);
  }

  read(): Promise<KeycloakToken | null> {
    return this.change(async () => {
      const record = await this.load();
      const owner = ownerOf(record);
      if (this.owner() && owner !== this.owner()) await this.startAnew();
      this.signedIn.set(owner);
      return record;
    });
  }

  replace(answer: KeycloakToken): Promise<KeycloakToken> {
    return this.change(() => this.write(answer).finally(() => this.changesOfUser++));
  }

  /** Null, and nothing stored, when another record has taken the place of the former one. */
  replaceIfStill(former: KeycloakToken | null, answer: KeycloakToken): Promise<KeycloakToken | null> {
    return this.change(async () => ((await this.isStill(former)) ? this.write(answer) : null));
  }

  /** The session ends first: what is still being asked for is then known to be late, and isn't stored again. */
  remove(): Promise<void> {
    return this.change(async () => {
      this.changesOfUser++;
      this.signedIn.set(undefined);
      await Promise.all(keysThatGoWith('session').map((key) => this.localDb.remove(STORE, key)));
    });
  }

  /** Another tab has signed this one's user out: nothing of them may be seen here, nor sent under the next one's name. */
  private startAnew(): Promise<never> {
    this.document.location.reload();
    return new Promise(() => undefined);
  }

  private load(): Promise<KeycloakToken | null> {
    return this.localDb.get<KeycloakToken>(STORE, keys.KEYCLOAK_TOKEN);
  }

  private async isStill(former: KeycloakToken | null): Promise<boolean> {
    return (await this.load())?.access_token === former?.access_token;
  }

  private async write(answer: KeycloakToken): Promise<KeycloakToken> {
    const record = withExpirationDates(answer);
    await this.localDb.set(STORE, keys.KEYCLOAK_TOKEN, record);
    this.signedIn.set(ownerOf(record));
    return record;
  }

  private change<T>(run: () => Promise<T>): Promise<T> {
    const change = this.lastChange.then(run, run);
    this.lastChange = change;
    return change;
  }
}

function ownerOf(record: KeycloakToken | null): string | undefined {
  if (!record?.refresh_token) return undefined;
  try {
    return jwtDecode<TokenClaims>(record.access_token).sub;
  } catch {
    return undefined; // a token that tells nothing is still good for requests
  }
}
