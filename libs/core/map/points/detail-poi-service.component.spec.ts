/*
 * Tests which component draws a place and which counts appear for it. A helper builds a place from
 * an id such as "pedralo/parking", another renders it with a close callback, and the tests read
 * the resulting text. The first test registers a module for one source and then switches to a
 * source without one; the second runs a table of figures through the built-in component.
 */
import { Component, input, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { provideTranslateService } from '@ngx-translate/core';
import { DetailPoiServiceComponent } from './detail-poi-service.component';

const aPoi = (id: string, data: object = {}): AddressMap => {
  // The part before the slash selects the module, and the part after it decides which counts are
  // shown.
  const [source, category] = id.split('/');
  const poiCategory = { source, category };
  return { type: AddressMapType.POI, source: AddressMapSource.Map, name: 'Gare', data: data as AddressMap['data'], poiCategory };
};

@Component({ template: `<button (click)="callbackCloseModal()?.()">{{ addressMap()?.name }}, drawn by Covoit</button>` })
class CovoitDetailComponent {
  readonly addressMap = input<AddressMap>();
  readonly callbackCloseModal = input<() => unknown>();
}

/**
 * The place comes as a function, so a test can pass a signal and change it after rendering, or a
 * plain arrow function for a fixed place.
 */
const draw = async (poi: () => AddressMap, close = () => undefined) => {
  const bindings = [inputBinding('addressMap', poi), inputBinding('callbackCloseModal', () => close)];
  const fixture = TestBed.createComponent(DetailPoiServiceComponent, { bindings });
  await fixture.whenStable();
  return { fixture, element: fixture.nativeElement as HTMLElement };
};

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTranslateService()] }));

it('shows a place with the component of its service’s module, or else with its own', async () => {
  const availableComponents = { [SharedComponentSlot.DETAIL_POI_SERVICE_COMPONENT]: CovoitDetailComponent };
  TestBed.inject(SharedComponentService).addSharedComponentConfig({
    serviceId: 'covoit',
    sourceId: 'covoit',
    availableComponents,
  });
  const poi = signal(aPoi('covoit/car_pooling'));
  const close = vi.fn();
  const { fixture, element } = await draw(poi, close);
  expect(element.textContent).toContain('Gare, drawn by Covoit');
  element.querySelector('button')?.click();
  expect(close).toHaveBeenCalledOnce();
  // No module is registered for this source, so the same fixture has to replace the module's
  // component with the built-in one.
  poi.set(aPoi('open-street-map/museum'));
  await fixture.whenStable();
  expect(element.textContent?.trim()).toBe('Gare');
});

// A figure that is left out gives an empty value and class, while null gives "N/A" and "na". Six
// is still "few", seven is "empty".
it.each<[string, object, string[]]>([
  ['pedralo/bicycle_rental', { availableSlots: 2, freeSlots: 7 }, ['remainingBikes 2 full', 'freeBikes 7 empty']],
  ['pedralo/bicycle_rental', { availableSlots: 1, freeSlots: null }, ['remainingBike 1 full', 'freeBike N/A na']],
  ['open-street-map/bicycle_parking', { freeSlots: 6 }, ['remainingBike  ', 'freeBikes 6 few']],
  ['pedralo/bicycle_rental', {}, []],
  ['designa/parking', { capacity: 120, available: null }, ['freeSpace N/A na', 'capacity 120 ']],
  ['designa/parking', { capacity: null, available: 3 }, ['freeSpaces 3 few', 'capacity N/A na']],
  ['designa/parking', { capacity: null, available: null }, []],
  ['open-street-map/museum', { available: 3 }, []],
])('shows the counts of a place (%s with %o): %o', async (id, data, counts) => {
  const { element } = await draw(() => aPoi(id, data));
  // Joins label, value and class with spaces. A count without value and class therefore ends in
  // two spaces, as in the third row.
  const shown = [...element.querySelectorAll('dl > div')].map((cell) => {
    const [label, value] = [cell.querySelector('dt'), cell.querySelector('dd')];
    return `${label?.textContent?.replace('swiperHome.', '')} ${value?.textContent} ${value?.className}`;
  });
  expect(shown).toEqual(counts);
});
