/*
 * Feeds connection types straight into `setState` of `InternetService` and reads from the router's
 * address whether the home page has opened. The platform never becomes ready, so the service
 * doesn't start listening to the device, and a test alone decides the order of statuses. A return
 * needs an earlier status, which is why most tests send 'none' before 'wifi'.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Component } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Network } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { NetworkType } from './connectivity-state';
import { InternetService } from './internet.service';

/**
 * Stands for every address, since only the address matters here.
 */
@Component({ template: '' })
class AnyPage {}

describe('InternetService', () => {
  const network = signal<Network | null>({ id: 'ydv2-ostrel' } as Network);
  const initNetwork = vi.fn().mockResolvedValue(undefined);
  const isAnyOpen = vi.fn().mockReturnValue(false);
  let service: InternetService;
  let router: Router;

  beforeEach(() => {
    // The signal and the mocks are shared by all tests, and the last one sets the network to null.
    network.set({ id: 'ydv2-ostrel' } as Network);
    initNetwork.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', component: AnyPage }]),
        { provide: Platform, useValue: { ready: () => new Promise(() => undefined) } },
        { provide: ModalService, useValue: { isAnyOpen } satisfies Partial<ModalService> },
        { provide: NetworkService, useValue: { current: network, initNetwork } satisfies Partial<NetworkService> },
      ],
    });
    service = TestBed.inject(InternetService);
    router = TestBed.inject(Router);
  });

  // `setState` doesn't wait for the navigation home. A macrotask lets the pending promises finish
  // first; without it, a test could read the old address and pass wrongly.
  const settle = () => new Promise((done) => setTimeout(done));

  it.each([
    ['/home', '/home'],
    ['/success?order=3', '/success?order=3'],
  ])('stays on the page %s that opened the app when the first status of the connection arrives', async (opened, stays) => {
    // Not awaited, so the status arrives while the first navigation is still running. Going home
    // at that point would replace it.
    void router.navigateByUrl(opened);
    await service.setState('wifi');
    await settle();
    expect(router.url).toBe(stays);
  });

  it('opens the home page when the connection returns, and not when only its type changes', async () => {
    await service.setState('wifi');
    await router.navigateByUrl('/help');
    // The connection was already available, so only the state is replaced. 'unknown' below follows
    // 'none' and therefore counts as a return.
    await service.setState('cellular');
    await settle();
    expect(router.url).toBe('/help');

    await service.setState('none');
    expect(service.current().networkType).toBe(NetworkType.NOTHING);
    await service.setState('unknown');
    await settle();
    expect(router.url).toBe('/home');
    expect(service.current()).toMatchObject({ networkAvailable: true, networkType: NetworkType.WEB });
    expect(initNetwork).not.toHaveBeenCalled();
  });

  it('keeps an open ticket on screen when the connection returns, and opens the home page once it is closed', async () => {
    await router.navigateByUrl('/shop');
    await service.setState('none');
    // The second hold replaces the first, whose function then no longer matches and does nothing.
    // The return of the connection is noted on the second hold, so `closeLate` opens the home
    // page.
    const [close, closeLate] = [service.holdPage(), service.holdPage()];
    await service.setState('wifi');
    close(); // changes nothing: the second page is held
    await settle();
    expect([router.url, service.isPageHeld()]).toEqual(['/shop', true]);
    closeLate();
    await settle();
    expect([router.url, service.isPageHeld()]).toEqual(['/home', false]);
  });

  it('stays on the page of a journey each time the connection returns', async () => {
    await router.navigateByUrl('/map-quenvo');
    const close = service.readOn();
    for (const status of ['none', 'wifi', 'none', 'wifi']) await service.setState(status);
    // Unlike the end of a hold, this makes up for nothing: a return during reading is dropped, not
    // remembered.
    close();
    await settle();
    expect(router.url).toBe('/map-quenvo');
  });

  it('stays on the page below an open sheet when the connection returns', async () => {
    // True for one call only, which has to be the check on the way home; a later call would get
    // false and let the home page open.
    isAnyOpen.mockReturnValueOnce(true);
    await router.navigateByUrl('/shop');
    for (const status of ['none', 'wifi']) await service.setState(status);
    await settle();
    expect(router.url).toBe('/shop');
  });

  it('stays on the page that the passenger has opened after the connection returned', async () => {
    await service.setState('none');
    const close = service.holdPage();
    await service.setState('wifi');
    // The finished navigation ends the hold and forgets the way home, so `close` has nothing left
    // to do.
    await router.navigateByUrl('/help');
    close();
    await settle();
    expect(router.url).toBe('/help');
  });

  it('loads a network when the connection returns and there is none yet', async () => {
    network.set(null);
    await service.setState('none');
    // Needs no `settle`: with no network chosen, `setState` waits for `initNetwork` before it goes
    // home.
    await service.setState('wifi');
    expect(initNetwork).toHaveBeenCalledOnce();
  });
});
