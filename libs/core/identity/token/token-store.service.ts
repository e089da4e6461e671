import { inject, Service } from '@angular/core';
import { LocalDbService } from '../../foundation/storage/local-db.service';
import { StorageKeys } from '../../foundation/storage/storage-keys';
import type { KeycloakToken } from './keycloak-token';
import { withExpirationDates } from './token-dates';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The stored token record. Its changes run one after the other, so that none can undo a newer one. */
@Service()
export class TokenStoreService {
  private readonly localDb = inject(LocalDbService);
  private lastChange: Promise<unknown> = Promise.resolve();
  private changesOfUser = 0;

  /** Another number after each sign-in and sign-out: what began under the former one belongs to somebody else. */
  getSession(): number {
    return this.changesOfUser;
  }

  read(): Promise<KeycloakToken | null> {
    return this.localDb.get<KeycloakToken>(STORE, keys.KEYCLOAK_TOKEN);
  }

  replace(answer: KeycloakToken): Promise<KeycloakToken> {
    return this.change(() => this.write(answer).finally(() => this.changesOfUser++));
  }

  /** Null, and nothing stored, when another record has taken the place of the former one. */
  replaceIfStill(former: KeycloakToken | null, answer: KeycloakToken): Promise<KeycloakToken | null> {
    return this.change(async () => ((await this.isStill(former)) ? this.write(answer) : null));
  }

  remove(): Promise<void> {
    return this.change(() => this.localDb.remove(STORE, keys.KEYCLOAK_TOKEN).finally(() => this.changesOfUser++));
  }

  private async isStill(former: KeycloakToken | null): Promise<boolean> {
    return (await this.read())?.access_token === former?.access_token;
  }

  private async write(answer: KeycloakToken): Promise<KeycloakToken> {
    const record = withExpirationDates(answer);
    await this.localDb.set(STORE, keys.KEYCLOAK_TOKEN, record);
    return record;
  }

  private change<T>(run: () => Promise<T>): Promise<T> {
    const change = this.lastChange.then(run, run);
    this.lastChange = change;
    return change;
  }
}
