import { inject, Service } from '@angular/core';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { loadOnce } from '@core/foundation/loading/load-once';
import { AnalyticsProvider } from '@core/foundation/patterns/constants';
import type { AnalyticsEvent, ProviderRecord } from './analytics-provider';

const TAG = '[PLAUSIBLE ANALYTICS] /';

/** Reports events to Plausible, which counts them by their name only and knows no users. */
@Service()
export class PlausibleService implements ProviderRecord {
  private readonly domain = inject(SETTINGS).plausibleDomain;
  /** `captureOnLocalhost`: on a phone the app has a local address, from which the tracker reports nothing by default. */
  private readonly load = loadOnce(async () => {
    const tracker = await import('@plausible-analytics/tracker');
    tracker.init({ domain: this.domain, captureOnLocalhost: true, autoCapturePageviews: false });
    return tracker;
  });

  readonly name = AnalyticsProvider.PLAUSIBLE_ANALYTICS;

  readonly setUserID = () => Promise.resolve();
  readonly setUserProperty = () => Promise.resolve();

  sendEvent({ name, event }: AnalyticsEvent): Promise<void> {
    console.log(`${TAG} EVENT => ${name} : ${JSON.stringify(event)}`);
    return this.track(name);
  }

  sendPageView(screen: string, nameOverride: string): Promise<void> {
    console.log(`${TAG} PAGE VIEW => ${screen} : ${nameOverride}`);
    return this.track('pageview');
  }

  private async track(name: string): Promise<void> {
    const url = location.href;
    try {
      (await this.load()).track(name, { url });
    } catch (error) {
      console.error(error);
    }
  }
}
