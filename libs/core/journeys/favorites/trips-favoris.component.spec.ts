/*
 * Opens the sheet of favourite trips with a fake FavoritesService and a fake close function, then
 * removes the same trip twice: first refused, then accepted.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { TripsFavorisComponent } from './trips-favoris.component';

it('greys out a favourite trip while it is being removed, and closes only if that succeeds', async () => {
  const fullValue = { label: 'A - B', value: 'A - B', departure: { name: 'A' }, arrival: { address: '4 Rue Haute', name: 'B' } };
  // The first call resolves to false, as when a removal fails, and later ones to true.
  const setFavoriteAddress = vi.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  // A signal can stand in for the method because it is called the same way. It ignores the
  // arguments and redraws the row when set.
  const isChanging = signal(false);
  const favorites = { value: signal([{ id: '1', fullValue }]), state: signal('loaded'), isOld: signal(false) };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      { provide: FavoritesService, useValue: { getFavorites: () => favorites, setFavoriteAddress, isChanging } },
    ],
  });
  const fixture = TestBed.createComponent(TripsFavorisComponent);
  const close = vi.fn();
  putIntoSheet(fixture, close);
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // The departure has no address and shows its name. The arrival has both, and its address wins
  // over "B".
  expect(host.querySelector('.trip')?.textContent.replace(/\s+/g, ' ').trim()).toBe('A 4 Rue Haute');
  const remove = async () => {
    host.querySelector<HTMLElement>('.remove')!.click();
    // A timer fires after the pending promises have settled, so the whole click handler has run
    // before the expectations.
    await new Promise((done) => setTimeout(done));
  };
  await remove();
  expect(close).not.toHaveBeenCalled();
  isChanging.set(true);
  await fixture.whenStable();
  expect(host.querySelector('.is-leaving .trip')).not.toBeNull();
  await remove();
  expect(close).toHaveBeenCalledOnce();
  expect(setFavoriteAddress).toHaveBeenLastCalledWith(fullValue, 'ITINERARY', false);
});
