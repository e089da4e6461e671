/*
 * Plays one visit to the address sheet from start to end, with a stub for the map and a geocoder
 * that answers from fixed data. The steps build on each other: the map's centre and the number of
 * close calls carry over from one to the next. Suggestions enter through the text field's output,
 * map movements through jumpTo, and the results show in the field's text and in what the sheet is
 * closed with.
 */
import { Component, input, output, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { UserService } from '@core/identity/user/user.service';
import { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { BehaviorSubject } from 'rxjs';
import { AddressMapComponent } from './address-map.component';

/** A map that moves without an animation. */
@Component({ selector: 'app-quenvo-map', template: '', providers: [{ provide: QuenvoMapComponent, useExisting: MapStub }] })
class MapStub {
  /**
   * The stub provides itself under the token QuenvoMapComponent, so the component's viewChild
   * query finds it in place of the real map.
   */
  readonly mapId = input('');
  readonly start = input<object>();
  readonly mapIsInit = output();
  private centre = [0, 0];
  private settled?: () => void;
  /**
   * Keeps one callback, which the component hands over once the map has reported that it is ready.
   */
  moveEventMap = (settled: () => void) => (this.settled = settled);
  getMapCenter = () => ({ toArray: () => this.centre });
  jumpTo({ center }: { center: number[] }): void {
    this.centre = center;
    // Runs the callback at once and even for an unchanged centre, so it's up to the component to
    // ignore such a report.
    this.settled?.();
  }
}

/**
 * The label has a space in front and double spaces after the commas; findProposed below trims the
 * ends only, so a chosen text must keep the double spaces.
 */
const street = (streetName: string, lon: number) => ({
  label: ` 4 ${streetName},  39001 Ostrel,  France`,
  position: { lon, lat: 47 },
  rawData: { address: { streetNumber: '4', streetName, municipality: 'Ostrel', postalCode: '39001' } },
});

it('returns the selected suggestion without another search, but only while the map shows it', async () => {
  // The answer for whatever place is looked up, with a street that no suggestion has: if "Rue
  // Neuve" shows up in the field, the map wrote it.
  const nearest = { buildingNumber: '7', street: 'Rue Neuve', postalCode: '39001', localName: 'Ostrel', country: 'France' };
  const town = { label: 'Ostrel, Jura', position: { lon: 5, lat: 47 }, rawData: { address: { municipality: 'Ostrel' } } };
  const proposed = [street('Rue Basse', 5), street('Rue Haute', 6), town];
  const geocoder = {
    findProposed: (text: string) => proposed.find(({ label }) => label.trim() === text),
    search_address: async () => [],
    reverse_address: async () => ({ addresses: [{ address: nearest }] }),
  };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTexts(),
      provideTranslateService(),
      { provide: GeocoderService, useValue: geocoder },
      { provide: GeolocationService, useValue: { currentPosition: new BehaviorSubject(null) } },
      { provide: KeyboardService, useValue: { follow: () => () => undefined, showAccessoryBar: () => undefined } },
      { provide: UserService, useValue: { current: signal(null) } satisfies Partial<UserService> },
    ],
  });
  // Has to happen before the component is created, since its imports are fixed from then on.
  TestBed.overrideComponent(AddressMapComponent, { remove: { imports: [QuenvoMapComponent] }, add: { imports: [MapStub] } });
  const fixture = TestBed.createComponent(AddressMapComponent);
  const close = vi.fn();
  putIntoSheet(fixture, close);
  await fixture.whenStable();
  const part = <T>(type: new () => T) => fixture.debugElement.query(By.directive(type)).componentInstance as T;
  const map = part(MapStub);
  // Makes the component remember [0, 0] as the resting centre and listen for movements.
  map.mapIsInit.emit();
  const host = fixture.nativeElement as HTMLElement;
  map.jumpTo({ center: [0, 0] }); // as if the keyboard opened
  await fixture.whenStable();
  // The centre is still [0, 0], so no address was looked up; otherwise the field would show the
  // one in Rue Neuve.
  expect(host.querySelector('ion-input')?.value).toBe('');
  const tap = async (button: string) => {
    host.querySelector<HTMLElement>(`${button} button`)!.click();
    // Waits for a macrotask, so that the asynchronous click handler has run before the
    // expectations.
    await new Promise((done) => setTimeout(done));
  };
  const choose = async (text: string) => {
    part(FormInputComponent).withTextChange.emit(text);
    await fixture.whenStable();
  };

  await choose('4 Rue Haute,  39001 Ostrel,  France');
  // The jump ends exactly on the suggestion, at a distance of 0 metres, so the suggestion stays
  // selected.
  expect(map.getMapCenter().toArray()).toEqual([6, 47]);
  // A tenth of a degree of longitude is over 7 km at this latitude, far beyond the 20 metres
  // within which the map still shows the selected address.
  map.jumpTo({ center: [6.1, 47] });
  await fixture.whenStable();
  await tap('app-ds-button');
  // The field has a text again, but it comes from the map: without a selected suggestion the
  // button doesn't close the sheet.
  expect(close).not.toHaveBeenCalled();
  expect(host.querySelector('ion-input')?.value).toBe('7 Rue Neuve,  39001 Ostrel,  France');

  await choose('4 Rue Basse,  39001 Ostrel,  France');
  await tap('app-ds-button');
  const address = { street: '4 Rue Basse', city: 'Ostrel', zip: '39001', coordinates: [5, 47] };
  expect(close).toHaveBeenLastCalledWith({ data: address, dismissed: true });
  // The town lies at [5, 47], where the map already is after Rue Basse. It has no street or postal
  // code, so the result has an empty street and no zip.
  await choose('Ostrel, Jura');
  await tap('app-ds-button');
  expect(close).toHaveBeenLastCalledWith({ data: { street: '', city: 'Ostrel', coordinates: [5, 47] }, dismissed: true });

  const field = host.querySelector('ion-input')!;
  field.value = '4 rue ha';
  // Setting the value alone fires no event; the form learns of the typed text through this one,
  // and drops the selected town.
  field.dispatchEvent(new CustomEvent('ionInput', { detail: { value: field.value } }));
  map.jumpTo({ center: [5, 47] }); // as if the keyboard closed
  await fixture.whenStable();
  expect(field.value).toBe('4 rue ha');
  await tap('app-ds-button');
  // Still the two calls for Rue Basse and the town: a half-typed text can't be submitted.
  expect(close).toHaveBeenCalledTimes(2);
  await tap('app-ds-button-light');
  expect(close).toHaveBeenLastCalledWith({ data: undefined, dismissed: true });
});
