/*
 * Tests the analytics service together with the real classes of its two providers: only the
 * libraries beneath them are mocked, so the assertions see what would leave the app. The start
 * helper sets up one provider on one kind of device and initializes the service.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { AnalyticsProvider } from '@core/foundation/patterns/constants';
import { AnalyticsEvents } from './analytics-events';
import { AnalyticsService } from './analytics.service';

/**
 * Vitest moves vi.mock above the imports, so its factories can use only variables that are hoisted
 * as well.
 */
const firebase = vi.hoisted(() => ({
  setUserId: vi.fn(),
  setUserProperty: vi.fn(),
  logEvent: vi.fn(),
  setCurrentScreen: vi.fn(),
}));
const plausible = vi.hoisted(() => ({ init: vi.fn(), track: vi.fn() }));
vi.mock('@capacitor-firebase/analytics', () => ({ FirebaseAnalytics: firebase }));
vi.mock('@plausible-analytics/tracker', () => plausible);

@Component({ template: '' })
class Page {}

describe('AnalyticsService', () => {
  const start = async (provider: AnalyticsProvider | null, isNative = true) => {
    // The mocks are shared by all tests: calls left from an earlier one would spoil the counts.
    vi.clearAllMocks();
    vi.spyOn(console, 'log').mockReturnValue();
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'stops', children: [{ path: ':id', component: Page }] }]),
        { provide: DeviceService, useValue: { isNative } },
      ],
    });
    const service = TestBed.inject(AnalyticsService);
    // The service has already read the configuration when it was created. This provider takes
    // effect because initialize reads it again.
    TestBed.inject(ConfigService).set({ 'global.analytics.provider': provider });
    await service.initialize();
    return service;
  };
  // Collects the calls to every mocked function of both libraries, setup included, so an empty
  // list means complete silence.
  const sent = () => [firebase, plausible].flatMap((library) => Object.values(library)).flatMap((call) => call.mock.calls);

  it('sends an event with its default properties, which the caller’s replace', async () => {
    const service = await start(AnalyticsProvider.FIREBASE_ANALYTICS);
    await service.sendEvent(AnalyticsEvents.ACCOUNT.ACCEPT_AGREEMENT, { id: 'CGU', label: 'mine' });
    const params = { label: 'mine', category: 'account', id: 'CGU' };
    expect(firebase.logEvent).toHaveBeenCalledWith({ name: 'click_account_acceptAgreement', params });
    // The shared constant must stay as it was: the caller's label went into a copy.
    expect(AnalyticsEvents.ACCOUNT.ACCEPT_AGREEMENT.event).toEqual({ label: 'Agreement accepted', category: 'account' });
  });

  it('reports each opened page once, by its address', async () => {
    await start(AnalyticsProvider.FIREBASE_ANALYTICS);
    await TestBed.inject(Router).navigateByUrl('/stops/3?from=map');
    // Nobody awaits the report of a page, so it may come after the navigation has ended.
    await vi.waitFor(() => expect(firebase.setCurrentScreen).toHaveBeenCalled());
    const screen = { screenName: '/stops/3?from=map', screenClassOverride: '/stops/3?from=map' };
    // The address activates a parent and a child route, but only the child has a component: hence
    // a single report.
    expect(firebase.setCurrentScreen.mock.calls).toEqual([[screen]]);
  });

  it('sends Plausible only the names of events, and nothing about the passenger', async () => {
    const service = await start(AnalyticsProvider.PLAUSIBLE_ANALYTICS);
    await service.setUserID('me');
    await service.setUserProperty('email', 'me@example.org');
    await service.sendEvent(AnalyticsEvents.ACCOUNT.LOGIN, { user_id: 'me' });
    expect(plausible.init).toHaveBeenCalledOnce();
    expect(plausible.track.mock.calls).toEqual([['login', { url: location.href }]]);
  });

  // Each row breaks one of the two conditions for reporting, and keeps the other.
  it.each([
    ['in a browser', AnalyticsProvider.FIREBASE_ANALYTICS, false],
    ['without a provider', null, true],
  ])('sends nothing %s', async (_, provider, isNative) => {
    const service = await start(provider, isNative);
    await TestBed.inject(Router).navigateByUrl('/stops/3');
    await service.sendEvent(AnalyticsEvents.ACCOUNT.LOGIN);
    await service.setUserID('me');
    expect(sent()).toEqual([]);
  });

  it('logs a failed event instead of rejecting', async () => {
    const complain = vi.spyOn(console, 'error').mockReturnValue();
    const service = await start(AnalyticsProvider.FIREBASE_ANALYTICS);
    firebase.logEvent.mockRejectedValueOnce(new Error('plugin'));
    await service.sendEvent(AnalyticsEvents.ACCOUNT.LOGIN);
    expect(complain).toHaveBeenCalledOnce();
    // An undefined event is dropped before it reaches the library, so the count stays at the one
    // failed call.
    await service.sendEvent(undefined);
    expect(firebase.logEvent).toHaveBeenCalledOnce();
  });
});
