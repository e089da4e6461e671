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
 * Shows a new version in a browser. The browser opens the version that it has kept, and fetches a newer one meanwhile. On the
 * home page, the newer one then takes its place, if the passenger has done nothing since they opened the app or came back to it.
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
   * Reloads the page if a new version is ready. Gets a valid token first: a reloaded page would renew an expired one, some tokens
   * can be renewed only once, and a reload that is cut off in between would sign the passenger out. Without a connection, the
   * page stays.
   */
  private async show(): Promise<void> {
    if (!this.isReady || !this.isAtRest()) return;
    const { access_token } = await this.auth.getToken();
    if (access_token && (await isOldPage()) && this.isAtRest()) this.document.location.reload();
  }

  /** Whether a reload would interrupt nothing: no touch, open sheet, toast or pending change. */
  private isAtRest(): boolean {
    const hasNews = this.changes.isAnyUnderWay() || !!this.document.querySelector('app-toaster .toast');
    return !this.isTouched && this.router.url === '/home' && !this.modals.isAnyOpen() && !hasNews;
  }

  /** Looks for a newer version at once. The service worker waits some time after each start, when most passengers are busy. */
  private async fetchNewer(): Promise<void> {
    if (await isOldPage()) await this.updates.checkForUpdate();
  }
}
