/*
 * Checks that the stamp follows the day. The stubbed service returns the current day of the month,
 * which the test reads back from the picture's file name.
 */
import { TestBed } from '@angular/core/testing';
import { UserService } from '@core/identity/user/user.service';
import { StampDailyCodeComponent } from './stamp-daily-code.component';

it('updates the stamp of an open ticket when the app returns the next day', async () => {
  // Fakes only the date. Real timers keep running, so that `whenStable` doesn't wait for a clock
  // that nobody advances.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 18, 23, 50) });
  TestBed.configureTestingModule({
    providers: [{ provide: UserService, useValue: { getCryptoValue: async () => new Date().getDate() } }],
  });
  const fixture = TestBed.createComponent(StampDailyCodeComponent);
  const stampAt = async (time: Date) => {
    vi.setSystemTime(time);
    document.dispatchEvent(new Event('visibilitychange'));
    await fixture.whenStable();
    return (fixture.nativeElement as HTMLElement).querySelector('img')?.src.match(/\d+(?=\.svg)/)?.[0];
  };
  expect([await stampAt(new Date(2026, 2, 18, 23, 55)), await stampAt(new Date(2026, 2, 19, 8))]).toEqual(['18', '19']);
  vi.useRealTimers();
});
