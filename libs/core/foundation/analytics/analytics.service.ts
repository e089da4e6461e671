/*
 * Passes each report through forward(), which does nothing while reporting is off, picks the
 * configured provider and logs a failure. The provider is read when the service is created and
 * again by initialize(), which also starts the reports of opened pages.
 */
import { inject, Service } from '@angular/core';
import { ActivationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { AnalyticsProvider } from '@core/foundation/patterns/constants';
import type { AnalyticsEvent, ProviderRecord } from './analytics-provider';
import { FirebaseService } from './firebase.service';
import { PlausibleService } from './plausible.service';

/**
 * Reports usage to the edition's analytics provider, on phones only. Its methods never reject, so callers needn't wait or catch.
 */
@Service()
export class AnalyticsService {
  private readonly config = inject(ConfigService);
  private readonly device = inject(DeviceService);
  private readonly router = inject(Router);
  /**
   * Both are injected up front: inject() works only during construction, and initialize() may
   * still switch the provider.
   */
  private readonly providers: Record<AnalyticsProvider, ProviderRecord> = {
    [AnalyticsProvider.FIREBASE_ANALYTICS]: inject(FirebaseService),
    [AnalyticsProvider.PLAUSIBLE_ANALYTICS]: inject(PlausibleService),
  };
  private provider = this.config.getConfig('global.analytics.provider');

  /**
   * To be called once, after the configuration is loaded: each call adds a subscription, so a
   * second one would report pages twice.
   */
  async initialize(): Promise<void> {
    console.log('[ANALYTICS SERVICE] / INITIALIZE');
    this.provider = this.config.getConfig('global.analytics.provider');
    if (this.isActive()) this.followPages();
  }

  setUserID(id: string | null): Promise<void> {
    return this.forward((provider) => provider.setUserID(id));
  }

  setUserProperty(name: string, value: string | null): Promise<void> {
    return this.forward((provider) => provider.setUserProperty(name, value));
  }

  /** Reports an event. The given properties replace the event's own ones of the same name. */
  async sendEvent(event: AnalyticsEvent | undefined, properties: Record<string, unknown> = {}): Promise<void> {
    if (!event) return;
    await this.forward((provider) => provider.sendEvent({ ...event, event: { ...event.event, ...properties } }));
  }

  sendPageView(screen: string, nameOverride: string): Promise<void> {
    return this.forward((provider) => provider.sendPageView(screen, nameOverride));
  }

  private isActive(): boolean {
    return this.provider !== null && this.device.isNative;
  }

  private async forward(request: (provider: ProviderRecord) => Promise<void>): Promise<void> {
    if (!this.provider || !this.isActive()) return;
    try {
      // The await matters: a promise returned without it would reject past this catch.
      await request(this.providers[this.provider]);
    } catch (error) {
      console.error(error);
    }
  }

  private followPages(): void {
    // The router emits this event for each activated route, parents included. Those without a
    // component show no page, so they are skipped.
    this.router.events
      .pipe(filter((event) => event instanceof ActivationEnd && !!event.snapshot.component))
      .subscribe(() => void this.sendPageView(this.router.routerState.snapshot.url, this.router.routerState.snapshot.url));
  }
}
