import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { TripsFavorisComponent } from './trips-favoris.component';

it('closes once a trip is removed, and tells when it is not', async () => {
  const fullValue = { label: 'A - B', value: 'A - B', departure: { name: 'A' }, arrival: { address: '4 Rue Haute', name: 'B' } };
  const setFavoriteAddress = vi.fn().mockRejectedValueOnce(new Error('no network'));
  const toast = vi.fn();
  const favorites = { value: signal([{ id: '1', fullValue }]), state: signal('loaded'), isOld: signal(false) };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      { provide: FavoritesService, useValue: { getFavorites: () => favorites, setFavoriteAddress } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  const fixture = TestBed.createComponent(TripsFavorisComponent);
  const close = vi.fn();
  putIntoSheet(fixture, close);
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  expect(host.querySelector('.trip')?.textContent.replace(/\s+/g, ' ').trim()).toBe('A 4 Rue Haute');
  const remove = async () => {
    host.querySelector<HTMLElement>('.remove')!.click();
    await new Promise((done) => setTimeout(done));
  };
  await remove();
  expect([toast.mock.calls.length, close.mock.calls.length]).toEqual([1, 0]);
  await remove();
  expect([toast.mock.calls.length, close.mock.calls.length]).toEqual([1, 1]);
  expect(setFavoriteAddress).toHaveBeenLastCalledWith(fullValue, 'ITINERARY', false);
});
