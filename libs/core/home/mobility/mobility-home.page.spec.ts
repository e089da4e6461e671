/*
 * Tests the mobility page with the real favourites service on top of a fake store. The variable
 * `record` is that store: the page writes it through the fake `LocalDbService`, and `getServices`
 * derives the flags and order of the list from it. So a click on the page shows up in the next
 * loaded list, as in the app. `open` creates the page and enters it, and `errand` must be set
 * before that.
 */
import { Component, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { MobilitiesFavorites } from '@core/identity/subscriptions/mobilities-favorites';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import { MobilityHomePage } from './mobility-home.page';

const { ENABLED, DISABLED, IN_PROGRESS } = ServiceSubscriptionState;

/**
 * Stands for a service's activation sheet. It declares only two inputs, so the page's other
 * values, such as `withFooter`, must not reach the modal.
 */
@Component({ selector: 'app-activation', template: '' })
class ActivationComponent {
  readonly service = input<{ id: string }>();
  readonly step = input<number>();
}

const toast = vi.fn();
const ask = vi.fn();
let record: MobilitiesFavorites | null;
let errand: object | undefined;

/** Lists favourites first if the passenger has switched that on. */
async function getServices() {
  // One service for each case: activated, not activated, and in progress. The order of the keys is
  // the order of the list without the favourites switch.
  const states = { vosca: ENABLED, mob: DISABLED, citiz: IN_PROGRESS };
  const isFavorite = (name: string) => !!record?.services.find(({ service }) => service === name)?.isFavorite;
  const services = Object.entries(states).map(([name, state]) => ({
    id: `aubrane:${name}`,
    state,
    text: name,
    isFavorite: isFavorite(name),
  }));
  // The sort is stable, so services with the same flag keep their order: with `citiz` as
  // favourite, the result is `citiz`, `vosca`, `mob`.
  return record?.isActivated ? services.toSorted((a, b) => Number(b.isFavorite) - Number(a.isFavorite)) : services;
}

/**
 * Without an owner, the page opens for a visitor.
 */
async function open(owner?: string) {
  const { providers } = aPassenger(owner);
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      providers,
      {
        provide: UserService,
        useValue: {
          current: signal(null),
          getReady: async () => aUser(),
          getServiceSubscriptionState: () => IN_PROGRESS,
        } satisfies Partial<UserService>,
      },
      { provide: ServicesMaasService, useValue: { getServices } },
      { provide: PagesService, useValue: { read: () => errand, getOpeningId: () => 1 } },
      { provide: ModalService, useValue: { ask } },
      { provide: ToasterService, useValue: { enabled: toast } },
      {
        provide: LocalDbService,
        useValue: { get: async () => record, set: async (_: string, __: string, value: never) => void (record = value) },
      },
    ],
  });
  // Has to come before the component is created, since the page reads the environment in its field
  // initialisers.
  TestBed.inject(EnvService).setEnv({ favoriteService: true } as EnvConfig);
  const availableComponents = { [SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT]: ActivationComponent };
  TestBed.inject(SharedComponentService).addSharedComponentConfig({ serviceId: 'citiz', sourceId: null, availableComponents });
  const fixture = TestBed.createComponent(MobilityHomePage);
  const host = fixture.nativeElement as HTMLElement;
  // Waits twice, because a loaded list can start further work, such as scrolling to the wanted
  // service.
  const settle = async () => {
    await fixture.whenStable();
    await fixture.whenStable();
  };
  // Ionic calls this hook when it navigates, but here the component is created directly.
  fixture.componentInstance.ionViewWillEnter();
  await settle();
  const titles = () => [...host.querySelectorAll('.titles h2')].map((title) => title.textContent.trim());
  const active = () => host.querySelector('.titles .is-active')?.textContent.trim();
  const drawers = () => [...host.querySelectorAll<HTMLElement>('.drawer')];
  return { page: fixture.componentInstance, host, settle, titles, active, drawers };
}

// Fresh data for each test, since a test replaces `record` when it changes a favourite.
beforeEach(() => {
  errand = undefined;
  const services = ['vosca', 'mob', 'citiz'].map((service) => ({ service, isFavorite: false }));
  record = { services, isActivated: false, network: 'aubrane' };
  toast.mockReset();
  ask.mockReset();
});

it('continues the activation of a service only once, not at each return to the page', async () => {
  errand = { activatingServiceId: 'aubrane:citiz', openModalOnWayBack: true };
  const { page, active, settle } = await open('anna');
  // `citiz` is in view although it is third in the list, so the page has scrolled to it.
  expect([active(), ask.mock.lastCall?.[1]]).toEqual(['citiz', { service: { id: 'aubrane:citiz' }, step: 2 }]);
  // The fake opening id is still 1, so this counts as a return and not as a new opening.
  page.ionViewWillEnter();
  await settle();
  expect(ask).toHaveBeenCalledTimes(1);
});

it('shows favourite services first if switched on, and keeps the one in view', async () => {
  const { page, titles, active, drawers, settle } = await open('anna');
  // The second drawer is that of `mob`, which is disabled: the click gives a toast and leaves the
  // record as it is.
  drawers()[1].click();
  await settle();
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ content: 'favoriteService.needToActivate' }));
  page.callBackTabs(2);
  // `citiz` is in progress and may become a favourite. The order stays the same for now, because
  // the switch is still off.
  drawers()[2].click();
  await settle();
  expect([titles(), active()]).toEqual([['vosca', 'mob', 'citiz'], 'citiz']);
  // Now the favourite moves from index 2 to index 0, and the carousel has to follow it.
  await page.switchFavoriteSystem(true);
  await settle();
  expect([titles(), active()]).toEqual([['citiz', 'vosca', 'mob'], 'citiz']);
});

it('offers a visitor neither favourites nor consumption', async () => {
  const { host, titles, drawers } = await open();
  expect([titles().length, drawers().length, host.querySelectorAll('app-favorites-switch, .round').length]).toEqual([3, 0, 0]);
});
