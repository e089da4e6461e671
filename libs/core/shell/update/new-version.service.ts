import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { SwUpdate } from '@angular/service-worker';
import { keepInStep, whenAppReturns } from '@core/foundation/device/app-returns.base';
import { isOldPage } from '@core/foundation/device/renew-page';
import { ModalService } from '@core/foundation/modals/modal.service';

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
  private readonly document = inject(DOCUMENT);

  private isReady = false;
  private isTouched = false;

  constructor() {
    if (!this.updates.isEnabled) return;
    for (const touch of TOUCHES) addEventListener(touch, () => (this.isTouched = true), { capture: true, passive: true });
    this.updates.versionUpdates.subscribe(({ type }) => {
      this.isReady ||= type === 'VERSION_READY';
      this.show();
    });
    whenAppReturns(() => {
      this.isTouched = false;
      this.show();
    });
    keepInStep(() => void this.fetchNewer());
    void this.fetchNewer();
  }

  private show(): void {
    const isAtRest = !this.isTouched && this.router.url === '/home' && !this.modals.isAnyOpen();
    if (this.isReady && isAtRest) this.document.location.reload();
  }

  /** The worker looks by itself some time after each start; by then most passengers are busy. */
  private async fetchNewer(): Promise<void> {
    if (await isOldPage()) await this.updates.checkForUpdate();
  }
}
