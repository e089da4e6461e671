import { inject, Service } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

/** Opens the tutorial at the first start, on the routes that name this guard. Kept for future editions; none uses it. */
@Service()
export class TutoGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);

  async canActivate(): Promise<true | UrlTree> {
    console.log('[Tuto GUARD]: canActivate');
    const { name, keys } = StorageKeys.DEFAULT;
    return (await this.localDb.get(name, keys.TUTO_SHOWN)) ? true : this.router.parseUrl('/tuto');
  }
}
