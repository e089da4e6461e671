import { inject, Service } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type RouterStateSnapshot } from '@angular/router';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';

/** Explains the notifications once before they are first opened. */
@Service()
export class TutoNotificationsGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean> {
    const { name, keys } = StorageKeys.DEFAULT;
    if (await this.localDb.get(name, keys.TUTO_NOTIFICATIONS)) return true;
    await this.router.navigate(['/tuto-notifications'], { state: { route: url, previousRoute: this.router.url } });
    return false;
  }
}
