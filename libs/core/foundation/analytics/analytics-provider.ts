import type { AnalyticsProvider } from '@core/foundation/patterns/constants';

export interface AnalyticsEvent {
  name: string;
  event: Record<string, unknown>;
}

/** The calls that each analytics library has to offer. None of them ever rejects. */
export interface ProviderRecord {
  name: AnalyticsProvider;
  setUserID(id: string | null): Promise<void>;
  setUserProperty(name: string, value: string | null): Promise<void>;
  sendEvent(event: AnalyticsEvent): Promise<void>;
  sendPageView(screen: string, nameOverride: string): Promise<void>;
}
