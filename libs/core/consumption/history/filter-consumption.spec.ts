/*
 * Renders the filter sheet with stubbed services, taps its buttons as a passenger would and checks
 * what the sheet answers. `choose` does this for each test and returns the names first shown, the
 * filter passed to `close`, and the number of toasts.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { FilterConsumptionComponent } from './filter-consumption.component';

/**
 * No texts are provided for translation, so buttons show the keys themselves and can be found by
 * them.
 */
const ALL = 'quenvo.core.account.consumption.filter.all';
const known = ['bus', 'bike', 'car'].map((id) => ({ id, name: id }));

/** Taps the services with these names, then "Filter". */
async function choose(listServices: string[], taps: string[]) {
  const toaster = { enabled: vi.fn() };
  const close = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      { provide: ToasterService, useValue: toaster },
      { provide: ServicesMaasService, useValue: { getServices: async () => known } },
    ],
  });
  const fixture = TestBed.createComponent(FilterConsumptionComponent, {
    bindings: [inputBinding('listServices', () => listServices)],
  });
  // The services come from a promise, so their buttons exist only after this wait.
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  putIntoSheet(fixture, close);
  const names = () => [...host.querySelectorAll<HTMLElement>('.services button')].map((button) => button.textContent.trim());
  // Read before the taps, since these may change the page.
  const shown = names();
  for (const tap of [...taps, 'other.filter']) {
    const button = [...host.querySelectorAll<HTMLElement>('button')].find((one) => one.textContent.trim() === tap);
    button?.click();
    await fixture.whenStable();
  }
  return {
    shown,
    answer: close.mock.calls[0]?.[0]?.data as { service?: string } | undefined,
    told: toaster.enabled.mock.calls.length,
  };
}

// After "bike", the first tap on all selects all, and the second selects none, which is refused
// with one toast. Starting from all, a tap on all selects none, and "car" then makes the choice
// valid again.
it.each([
  [[], undefined, 0],
  [['bike'], 'bike', 0],
  [['bike', ALL], undefined, 0],
  [['bike', ALL, ALL], undefined, 1],
  [[ALL, 'car'], 'car', 0],
])('filters consumptions, after taps on %j, by the service %s', async (taps, service, refusals) => {
  // "gone" isn't among the known services, so it must not appear.
  const { shown, answer, told } = await choose(['bus', 'bike', 'car', 'gone'], taps);
  expect(shown).toEqual([ALL, 'bus', 'bike', 'car']);
  // The service is undefined both for all services and for a refusal. Whether there is an answer
  // at all tells them apart.
  expect([answer?.service, told, !answer]).toEqual([service, refusals, refusals > 0]);
});

it('shows no choice if there is only one service', async () => expect((await choose(['bus'], [])).shown).toEqual([]));
