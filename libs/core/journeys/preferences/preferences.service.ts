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

/** The passenger's preferences for bikes and car pools. They are kept on the phone. */
@Service()
export class PreferencesService {
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);
  private readonly images = inject(ConfigService).getConfig('global.image.zibo');
  /**
   * Runs reading and saving one after another. Otherwise the stored preferences could replace a choice that was made while they
   * were being read.
   */
  private readonly inTurn = inTurn();

  readonly preferences$ = new BehaviorSubject(DEFAULT__PREFERENCES);

  constructor() {
    // If reading fails, nothing is written: the stored preferences stay until the next choice replaces them all.
    this.inTurn(() => this.load()).catch((error: unknown) => console.error(error));
  }

  setPreferences(value: TravelPreferences = DEFAULT__PREFERENCES): Promise<void> {
    return this.inTurn(() => this.save(value));
  }

  /** Saves the choices of one form. Those of the other form stay. */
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
