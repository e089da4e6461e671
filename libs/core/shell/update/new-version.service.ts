import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { SwUpdate } from '@angular/service-worker';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { keepInStep, whenAppReturns } from '@core/foundation/device/app-returns.base';
import { isOldPage } from '@core/foundation/device/renew-page';
import { ModalService } from '@core/foundation/modals/modal.service';
import { AuthService } from '@core/identity/token/auth.service';

const TOUCHES = ['pointerdown', 'keydown', 'wheel'];

/**
 * A browser that keeps the app opens at once what it has, and fetches a newer version meanwhile. That takes its place on the home
 * page, as long as the passenger has done nothing since they opened the app or came back to it.
 */
@Service()
export class NewVersionService {
  private readonly updates = inject(SwUpdate);
  private readonly router = inject(Router);
  private readonly modals = inject(ModalService);
  private readonly auth = inject(AuthService);
  private readonly changes = inject(ChangesService);
  private readonly document = inject(DOCUMENT);

  private isReady = false;
  private isTouched = false;

  constructor() {
    if (!this.updates.isEnabled) return;
    for (const touch of TOUCHES) addEventListener(touch, () => (this.isTouched = true), { capture: true, passive: true });
    this.updates.versionUpdates.subscribe(({ type }) => {
      this.isReady ||= type === 'VERSION_READY';
      void this.show();
    });
    whenAppReturns(() => {
      this.isTouched = false;
      void this.show();
    });
    keepInStep(() => void this.fetchNewer());
    void this.fetchNewer();
  }

  /**
   * The page that comes back renews its token, which may be possible only once: cut off in between, its passenger would be signed
   * out. Without a connection what stands remains, also while the token is still good.
   */
  private async show(): Promise<void> {
    if (!this.isReady || !this.isAtRest()) return;
    const { access_token } = await this.auth.getToken();
    if (access_token && (await isOldPage()) && this.isAtRest()) this.document.location.reload();
  }

  /** Nor is there anything to be read, or yet to be told, that would go with the page. */
  private isAtRest(): boolean {
    const hasNews = this.changes.isAnyUnderWay() || !!this.document.querySelector('app-toaster .toast');
    return !this.isTouched && this.router.url === '/home' && !this.modals.isAnyOpen() && !hasNews;
  }

  /** The worker looks by itself some time after each start; by then most passengers are busy. */
  private async fetchNewer(): Promise<void> {
    if (await isOldPage()) await this.updates.checkForUpdate();
  }
}
