import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DEFAULT__PREFERENCES, type TravelPreferences } from './travel-preferences';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** What the passenger prefers by bike and in shared cars. It stays on the phone. */
@Service()
export class PreferencesService {
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);
  private readonly images = inject(ConfigService).getConfig('global.image.zibo');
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

  /** What the passenger has chosen in one of the forms; the rest stays. */
  async savePart(part: Partial<TravelPreferences>): Promise<void> {
    await this.setPreferences({ ...this.preferences$.value, ...part });
    this.toaster.enabled({
      id: 'confirm-preferences',
      content: 'account.preferences.toasterConfirm',
      type: ToastType.CONFIRM,
      image: this.images.ZIBO_OK,
      priority: 2,
      time: 5000,
    });
  }

  private async load(): Promise<void> {
    await this.save((await this.localDb.get<TravelPreferences>(STORE, keys.PREFERENCES)) ?? DEFAULT__PREFERENCES);
  }

  private async save(value: TravelPreferences): Promise<void> {
    await this.localDb.set(STORE, keys.PREFERENCES, value);
    this.preferences$.next(value);
  }
}
