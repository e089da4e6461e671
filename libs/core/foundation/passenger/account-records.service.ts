import { inject, Service } from '@angular/core';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { keysThatGoWith, StorageKeys, type KeyThatGoesWith } from '@core/foundation/storage/storage-keys';
import { TokenStoreService } from './token-store.service';

const { name: STORE } = StorageKeys.DEFAULT;

interface Entry<T> {
  passenger: string;
  value: T;
}

/**
 * Keeps things for an account beyond a sign-out, such as a trip that the server doesn't know of yet. One stored record holds the
 * entries of all accounts. `read` and `change` only reach those of one passenger: by default, of the one who is signed in.
 */
@Service()
export class AccountRecordsService {
  private readonly localDb = inject(LocalDbService);
  private readonly owner = inject(TokenStoreService).owner;
  private readonly takeTurn = inTurn();

  /** The entries in the order in which they were added. Empty for a visitor. */
  async read<T>(key: KeyThatGoesWith<'account'>, passenger = this.owner()): Promise<T[]> {
    return (await this.readAll<T>(key)).filter((entry) => entry.passenger === passenger).map(({ value }) => value);
  }

  /**
   * Replaces a passenger's entries by what `change` makes of them. Changes run one after another. False when the phone can only
   * keep the entries until the app is closed.
   */
  change<T>(key: KeyThatGoesWith<'account'>, change: (own: T[]) => T[], passenger = this.owner()): Promise<boolean> {
    return this.takeTurn(async () => {
      if (!passenger) throw new Error('Nobody is signed in');
      const others = (await this.readAll<T>(key)).filter((entry) => entry.passenger !== passenger);
      const own = change(await this.read<T>(key, passenger)).map((value) => ({ passenger, value }));
      return this.localDb.set(STORE, key, [...others, ...own]);
    });
  }

  /** Removes what the phone keeps for an account that was deleted. */
  async forget(passenger: string): Promise<void> {
    for (const key of keysThatGoWith('account')) await this.change(key, () => [], passenger);
  }

  private async readAll<T>(key: KeyThatGoesWith<'account'>): Promise<Entry<T>[]> {
    return (await this.localDb.get<Entry<T>[]>(STORE, key)) ?? [];
  }
}
