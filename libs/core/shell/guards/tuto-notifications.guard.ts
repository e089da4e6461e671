/*
 * Sends the first visit to the tutorial, together with the requested URL and the state of the
 * navigation, so that neither is lost on the detour. The guard reads the stored key but doesn't
 * set it: until it is stored elsewhere, each visit leads to the tutorial.
 */
import { inject, Service } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type RouterStateSnapshot } from '@angular/router';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { tutoNotificationsLink } from '@core/schedules/notifications/tutorial/tuto-notifications-link';

/** Explains the notifications once before they are first opened. */
@Service()
export class TutoNotificationsGuard {
  private readonly localDb = inject(LocalDbService);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean> {
    const { name, keys } = StorageKeys.DEFAULT;
    if (await this.localDb.get(name, keys.TUTO_NOTIFICATIONS)) return true;
    // Has to be read before pages.open starts another navigation. Outside a navigation there is
    // none, hence the empty object.
    const { state, replaceUrl } = this.router.currentNavigation()?.extras ?? {};
    await this.pages.open(tutoNotificationsLink, { route: url, state }, { replaceUrl });
    return false;
  }
}
