import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { DEFAULT__PREFERENCES, type TravelPreferences } from './travel-preferences';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** What the passenger prefers by bike and in shared cars. It stays on the phone. */
@Service()
export class PreferencesService {
  private readonly localDb = inject(LocalDbService);
  /** A choice made while the stored one is still being read counts. */
  private readonly inTurn = inTurn();

  readonly preferences$ = new BehaviorSubject(DEFAULT__PREFERENCES);

  constructor() {
    // What can't be read now is not lost: it is neither replaced nor written over.
    this.inTurn(() => this.load()).catch((error: unknown) => console.error(error));
  }

  setPreferences(value: TravelPreferences = DEFAULT__PREFERENCES): Promise<void> {
    return this.inTurn(() => this.save(value));
  }

  private async load(): Promise<void> {
    await this.save((await this.localDb.get<TravelPreferences>(STORE, keys.PREFERENCES)) ?? DEFAULT__PREFERENCES);
  }

  private async save(value: TravelPreferences): Promise<void> {
    await this.localDb.set(STORE, keys.PREFERENCES, value);
    this.preferences$.next(value);
  }
}
