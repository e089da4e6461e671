/*
 * Checks when address search results stay on screen as the typed text changes. The geocoder is a
 * fake that answers each text with one place named after it, so the label on screen tells which
 * search it came from.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { AddressService } from '@core/foundation/addresses/address.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { AddressSearchComponent } from './address-search.component';

it('keeps former search results only while the passenger continues the same text', async () => {
  const search = vi.fn(async (text: string) => [{ type: 'address', label: `Place ${text}` }]);
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      provideTexts(),
      { provide: GeocoderService, useValue: { search_address: search } },
      { provide: AddressService, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(AddressSearchComponent, {
    bindings: [inputBinding('label', () => ''), inputBinding('isInUse', () => true)],
  });
  const host = fixture.nativeElement as HTMLElement;
  const offeredAfter = (text: string) => {
    fixture.componentInstance.focus(text);
    fixture.detectChanges();
    return host.querySelector('li button b')?.textContent;
  };
  // Repeats the focus and the rendering until the answer has arrived, because the search is
  // asynchronous.
  const find = async (text: string) => {
    offeredAfter(text);
    await vi.waitUntil(() => offeredAfter(text)?.endsWith(text));
  };
  // The order matters, since the texts share one component. "halles c" extends "halles" and "hal"
  // shortens it, so both keep "Place halles"; "campus" drops it.
  await find('halles');
  expect(['halles c', 'hal', 'campus'].map(offeredAfter)).toEqual(['Place halles', 'Place halles', undefined]);
  // An empty text drops the results for good: "hal" kept them above, but finds none after the
  // empty text.
  await find('halles');
  expect(['', 'hal'].map(offeredAfter)).toEqual([undefined, undefined]);
});
