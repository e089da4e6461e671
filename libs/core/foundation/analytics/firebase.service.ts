/*
 * Passes user ids, user properties, events and page views on to the Firebase Analytics plugin for
 * Capacitor. Each public method logs its arguments, then hands `call` a function that makes the
 * one plugin request. No state is kept between calls.
 */
import { Service } from '@angular/core';
import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import { AnalyticsProvider } from '@core/foundation/patterns/constants';
import type { AnalyticsEvent, ProviderRecord } from './analytics-provider';

const TAG = '[FIREBASE ANALYTICS] /';

@Service()
export class FirebaseService implements ProviderRecord {
  readonly name = AnalyticsProvider.FIREBASE_ANALYTICS;

  setUserID(userId: string | null): Promise<void> {
    console.log(`${TAG} USER ID => ${userId}`);
    return this.call((plugin) => plugin.setUserId({ userId }));
  }

  setUserProperty(key: string, value: string | null): Promise<void> {
    console.log(`${TAG} USER PROPERTY => ${key} : ${value}`);
    return this.call((plugin) => plugin.setUserProperty({ key, value }));
  }

  sendEvent({ name, event: params }: AnalyticsEvent): Promise<void> {
    console.log(`${TAG} EVENT => ${name} : ${JSON.stringify(params)}`);
    return this.call((plugin) => plugin.logEvent({ name, params }));
  }

  sendPageView(screenName: string, screenClassOverride: string): Promise<void> {
    console.log(`${TAG} PAGE VIEW => ${screenName} : ${screenClassOverride}`);
    return this.call((plugin) => plugin.setCurrentScreen({ screenName, screenClassOverride }));
  }

  /**
   * Loads the plugin at run time, because the import at the top brings in types alone and leaves
   * no code behind. A failed load or a rejected request is logged and goes no further, so the
   * returned promise resolves either way.
   */
  private async call(request: (plugin: FirebaseAnalyticsPlugin) => Promise<void>): Promise<void> {
    try {
      const { FirebaseAnalytics } = await import('@capacitor-firebase/analytics');
      await request(FirebaseAnalytics);
    } catch (error) {
      console.error(error);
    }
  }
}
