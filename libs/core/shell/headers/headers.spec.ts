/*
 * Checks two behaviours of the headers through their rendered elements: where the back button
 * leads, and which count the notification bell shows. The first group creates the classic page
 * header with stubs that write each call into one list, clicks the button and compares the list.
 * The second group has a helper that builds the home header for a given notification status and
 * returns a signal and a polling check, with which each test plays its steps.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import type { PageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aNetwork } from '@core/foundation/network/network.fixture';
import { NetworkService } from '@core/foundation/network/network.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { HeaderHomeComponent } from './header-home.component';
import { HeaderPageClassicComponent } from './header-page-classic.component';

describe('the back button of a page header', () => {
  // Shared by the whole group because the table below needs it before a test runs. Each case then
  // gives it a new implementation that writes into that case's own list.
  const callback = vi.fn();

  // Each row holds a name, the inputs of the header and the expected calls in order. The third row
  // sets both a route and a callback and expects just the callback, which fixes their precedence.
  it.each([
    ['the previous page', { backTo: 'back' }, ['back']],
    ['a route with its state', { backTo: '/account', backToState: { tab: 2 } }, ['/account', { tab: 2 }]],
    ['the page’s own callback instead of a route', { backTo: '/account', callbackRedirect: callback }, ['callback']],
    ['nothing without a route', { urlImage: 'zibo.svg' }, []],
  ])('leads to %s', async (_, inputs, expected) => {
    const taken: unknown[] = [];
    const nav = { back: () => taken.push('back') };
    // Records the address and the state as two entries, so the second row yields '/account'
    // followed by { tab: 2 }. The stubs cover just the calls these rows reach: a route without
    // state would also need goBack and navigateBack.
    const pages = { open: ({ address }: PageLink<object>, given: object) => taken.push(address, given) };
    callback.mockImplementation(() => taken.push('callback'));
    const services = [
      { provide: NavController, useValue: nav },
      { provide: PagesService, useValue: pages },
    ];
    TestBed.configureTestingModule({ providers: [provideTranslateService(), services] });
    // Turns a row's inputs into bindings, so that the component is created with its inputs already
    // set.
    const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
    const fixture = TestBed.createComponent(HeaderPageClassicComponent, { bindings });
    await fixture.whenStable();
    // The optional call lets the last row pass when there is no back button to click: its list
    // then stays empty, as expected.
    (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('.back')?.click();
    expect(taken).toEqual(expected);
  });
});

describe('the notification bell', () => {
  // Builds count unread messages followed by two read ones. For 3 that is five entries, ids 0 to
  // 4, of which 3 and 4 are read, so a bell that counted all of them would show 5 and fail.
  const unread = (count: number) =>
    Array.from({ length: count + 2 }, (_, id) => ({ notification: { id: `${id}` }, read: id >= count }));
  const getNotifications = vi.fn(async () => ({ notification: unread(3) }));

  function draw(status: NotificationStatus) {
    // The two sources give different numbers, 3 unread from getNotifications and 2 from countNews,
    // so the badge reveals which one was asked.
    const notifications = { getNotifications, countNews: async () => 2, timesRead: signal(0) };
    TestBed.configureTestingModule({
      providers: [
        provideIonicAngular(),
        provideTranslateService(),
        { provide: NotificationsService, useValue: notifications },
        { provide: NetworkService, useValue: { getLogoNetwork: async () => 'logo.svg' } satisfies Partial<NetworkService> },
        { provide: EnvService, useValue: { getEnv: () => ({ networkID: 'ydv2-ostrel' }) } },
      ],
    });
    TestBed.inject(ConfigService).set({ 'global.notification.status': status });
    const inScreen = signal(true);
    const bindings = [inputBinding('currentNetwork', () => aNetwork()), inputBinding('inScreen', inScreen)];
    const fixture = TestBed.createComponent(HeaderHomeComponent, { bindings });
    // Repeats the check until it holds, since the count arrives asynchronously. An expected
    // undefined means that there is no badge at all.
    const shows = (count: string | undefined) =>
      vi.waitFor(async () => {
        await fixture.whenStable();
        expect((fixture.nativeElement as HTMLElement).querySelector('.badge')?.textContent).toBe(count);
      });
    return { inScreen, shows };
  }

  it.each([
    [NotificationStatus.PUSH, '3'],
    [NotificationStatus.XML, '2'],
    [NotificationStatus.DISABLE, undefined],
  ])('shows, with the notification status %s, the count %s', (status, count) => draw(status).shows(count));

  it('updates its count when the passenger returns from the messages', async () => {
    const { inScreen, shows } = draw(NotificationStatus.PUSH);
    await shows('3');
    inScreen.set(false);
    // Leaving the screen must keep the old count. The new answer is queued only after this, so
    // that nothing but the return can fetch it.
    await shows('3');
    getNotifications.mockResolvedValueOnce({ notification: unread(1) });
    inScreen.set(true);
    await shows('1');
  });
});
