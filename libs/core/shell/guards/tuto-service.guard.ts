/*
 * Lets the page open if the tutorial is switched off or its key is stored, and otherwise navigates
 * to the tutorial and cancels the first navigation with false. The key is only read here, not set.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ConfigService } from '@core/foundation/config/config.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

/** Explains the mobility services once before they are first opened. */
@Service()
export class TutoServiceGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly config = inject(ConfigService);
  private readonly router = inject(Router);

  async canActivate(): Promise<boolean> {
    console.log('[Tuto Service GUARD]: canActivate');
    // Checked first, so an edition without the tutorial doesn't touch the storage.
    if (!this.config.getConfig('mobility-tuto-enabled')) return true;
    const { name, keys } = StorageKeys.DEFAULT;
    if (await this.localDb.get(name, keys.TUTO_MOBILITY)) return true;
    await this.router.navigate(['/mobility/tuto']);
    return false;
  }
}
