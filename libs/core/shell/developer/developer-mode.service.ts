import { inject, Service } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { type Toast, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

const TAPS = 7;

/** Developer mode, which staff turn on by tapping the version several times. Its texts are in French only. */
@Service()
export class DeveloperModeService {
  private readonly toaster = inject(ToasterService);
  private readonly localDb = inject(LocalDbService);
  private readonly staffDomain = inject(SETTINGS).staffDomain;
  private readonly zibo = inject(ConfigService).getConfig('global.image.zibo');

  isStaff(email: string | null | undefined): boolean {
    return !!this.staffDomain && email?.split('@').at(-1) === this.staffDomain;
  }

  async isOn(): Promise<boolean> {
    return (await this.localDb.get(StorageKeys.DEFAULT.name, StorageKeys.DEFAULT.keys.IS_DEVELOPER)) === true;
  }

  /**
   * Counts a tap on the version, shows how many are left, and turns the mode on after the last one. `earlierTaps` starts at 0.
   */
  async tap(earlierTaps: number): Promise<void> {
    const toast = { time: 5000, type: ToastType.CONFIRM } satisfies Partial<Toast>;
    if (earlierTaps < TAPS) {
      const content = `Clique restant pour devenir développeur: ${TAPS - earlierTaps}`;
      this.toaster.enabled({ ...toast, id: 'beingDev', content, priority: earlierTaps, image: this.zibo.ZIBO_CHAT });
    } else if (earlierTaps === TAPS) {
      const content = 'Tu es désormais développeur !';
      this.toaster.enabled({ ...toast, id: 'devMode', content, priority: TAPS + 1, image: this.zibo.ZIBO_OK });
      await this.localDb.set(StorageKeys.DEFAULT.name, StorageKeys.DEFAULT.keys.IS_DEVELOPER, true);
    }
  }
}
