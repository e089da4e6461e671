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

@Component({ template: '' })
class AnyPage {}

describe('InternetService', () => {
  const network = signal<Network | null>({ id: 'ydv2-ostrel' } as Network);
  const initNetwork = vi.fn().mockResolvedValue(undefined);
  const isAnyOpen = vi.fn().mockReturnValue(false);
  let service: InternetService;
  let router: Router;

  beforeEach(() => {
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

  const settle = () => new Promise((done) => setTimeout(done));

  it.each([
    ['/home', '/home'],
    ['/success?order=3', '/success?order=3'],
  ])('keeps the address %s that opened the app at the first status', async (opened, stays) => {
    void router.navigateByUrl(opened);
    await service.setState('wifi');
    await settle();
    expect(router.url).toBe(stays);
  });

  it('goes home after a real outage, and not when the kind of connection changes', async () => {
    await service.setState('wifi');
    await router.navigateByUrl('/help');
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

  it('leaves a ticket on the screen when the connection returns, and goes home once it is closed', async () => {
    await router.navigateByUrl('/shop');
    await service.setState('none');
    const [close, closeLate] = [service.holdPage(), service.holdPage()];
    await service.setState('wifi');
    close(); // changes nothing: the second page is held
    await settle();
    expect([router.url, service.isPageHeld()]).toEqual(['/shop', true]);
    closeLate();
    await settle();
    expect([router.url, service.isPageHeld()]).toEqual(['/home', false]);
  });

  it('leaves whoever reads a journey where they are, tunnel after tunnel', async () => {
    await router.navigateByUrl('/map-quenvo');
    const close = service.readOn();
    for (const status of ['none', 'wifi', 'none', 'wifi']) await service.setState(status);
    close();
    await settle();
    expect(router.url).toBe('/map-quenvo');
  });

  it('leaves the page below an open sheet, such as the cart', async () => {
    isAnyOpen.mockReturnValueOnce(true);
    await router.navigateByUrl('/shop');
    for (const status of ['none', 'wifi']) await service.setState(status);
    await settle();
    expect(router.url).toBe('/shop');
  });

  it('leaves a passenger who has gone on by then where they are', async () => {
    await service.setState('none');
    const close = service.holdPage();
    await service.setState('wifi');
    await router.navigateByUrl('/help');
    close();
    await settle();
    expect(router.url).toBe('/help');
  });

  it('loads a network when the connection returns and there is none yet', async () => {
    network.set(null);
    await service.setState('none');
    await service.setState('wifi');
    expect(initNetwork).toHaveBeenCalledOnce();
  });
});
