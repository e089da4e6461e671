/*
 * Checks how a chosen type and time become search parameters and texts, with the time zone and the
 * clock held fixed.
 */
import { TestBed } from '@angular/core/testing';
import { DatetimeRepresents } from '@core/api/schema.generated';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { DateService } from './date.service';

const { ARRIVAL, DEPARTURE } = DatetimeRepresents;

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-01T10:00:00+02:00') });
  TestBed.configureTestingModule({ providers: [provideTexts()] });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

// 22:01 UTC is 00:01 of the next day in Paris, so the label names 2 May. The last time equals the
// frozen clock and already counts as passed, which turns the arrival into a departure.
it.each([
  [DEPARTURE, '2026-05-01T10:30:00', DEPARTURE, '2026-05-01T10:30:00+02:00', 'Départ le 01/05 à 10:30'],
  [ARRIVAL, '2026-05-01T22:01:00Z', ARRIVAL, '2026-05-02T00:01:00+02:00', 'Arrivée le 02/05 à 00:01'],
  [ARRIVAL, '2026-05-01T10:00:00', DEPARTURE, '2026-05-01T10:00:00+02:00', 'Partir maintenant'],
])('interprets the chosen time (%s at %s) as %s at %s: "%s"', (asked, time, type, date, label) => {
  const isLater = label !== 'Partir maintenant';
  expect(TestBed.inject(DateService).dateFilter(asked, time)).toEqual({
    ...{ withSpecificDate: isLater, calendarTypeOption: type, dateFromCalendar: date, label },
    typeLabel: type === ARRIVAL ? 'Arrivée' : 'Départ',
  });
});
