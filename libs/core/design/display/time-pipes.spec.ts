/*
 * Checks how departures, durations, dates and time slots are written, with the clock stopped at
 * 22:30 in Paris on 31 January 2026. The device's zone and luxon's default zone differ on purpose,
 * so code that takes its hour from the wrong one fails. Zone, clock and language are global state:
 * they are set before each test and put back after it.
 */
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { writeDate } from '@core/foundation/language/write-date';
import { Duration, Settings } from 'luxon';
import { DatePostPaymentPipe } from './date-post-payment.pipe';
import { DepartureHourPipe } from './departure-hour.pipe';
import { formatDuration } from './duration-hour-format.pipe';
import { FilterPassagePipe, PassageFormat } from './filter-passage.pipe';
import { TimeSlotsPipe } from './time-slots.pipe';

/**
 * Gives the pipes the injection context that their `inject` calls need.
 */
const create = <T>(pipe: new () => T): T => TestBed.runInInjectionContext(() => new pipe());

/** The phone is in Paris, its network in Guadeloupe, five hours behind. */
beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  // With this zone, 22:30 in Paris would be written as 17:30.
  Settings.defaultZone = 'America/Guadeloupe';
  // Fakes `Date` alone, so real timers go on and promises that wait for them still settle.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-01-31T22:30:00+01:00') });
  TestBed.configureTestingModule({ providers: [provideTexts()] });
});

afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
  Settings.defaultZone = 'system';
  Settings.defaultLocale = 'fr';
});

// The date is added for another day than today. An hour earlier today, such as 00h00, stays
// without it, and 08:30 UTC becomes 09h30 in Paris.
it.each([
  ['2026-01-31T23:59:00+01:00', '23h59 '],
  ['2026-02-01T00:05:00+01:00', '00h05 le 01/02'],
  ['2026-01-31T00:00:00+01:00', '00h00 '],
  ['2026-12-21T08:30:00Z', '09h30 le 21/12'],
])('writes the departure %s as "%s"', (time, text) => expect(create(DepartureHourPipe).transform(time)).toBe(text));

it('writes the hour with a colon in English', () => {
  // Comes on top of the French texts from `beforeEach`; of two providers for the same token, the
  // later one wins.
  TestBed.configureTestingModule({ providers: [provideTexts('en')] });
  expect(create(DepartureHourPipe).transform('2026-01-31T23:59:00+01:00')).toBe('23:59 ');
});

// Minutes are counted below one hour: 59 min 59 s gives "59 min", a full hour gives the time of
// day. A departure 30 seconds ago still shows 0 min, one two minutes ago its time.
it.each([
  ['2026-01-31T23:29:59+01:00', ' 59 min', 'dans 59 min'],
  ['2026-01-31T23:30:00+01:00', ' 23:30', 'à 23:30'],
  ['2026-01-31T22:29:30+01:00', ' 0 min', 'dans 0 min'],
  ['2026-01-31T22:28:00+01:00', ' 22:28', 'à 22:28'],
  ['2026-02-01T07:00:00Z', ' 08:00', 'à 08:00'],
])('writes the departure %s as "$1", spoken "$2"', (time, written, spoken) => {
  const pipe = TestBed.inject(FilterPassagePipe);
  expect(pipe.transform(time)).toBe(written);
  expect(pipe.transform(time, PassageFormat.SPEAKABLE)).toBe(spoken);
});

// The slot's id is half the hour, rounded down, plus one: 21:59 gives 10 + 1 = 11, and 22:00 gives
// 11 + 1 = 12.
it.each([
  ['00:00', 1],
  ['01:59', 1],
  ['02:00', 2],
  ['21:59', 11],
  ['22:00', 12],
  ['23:59', 12],
])('puts a departure at %s into the time slot %i', (time, slot) => {
  const planned = { baseDateTime: `2026-01-31T${time}:00+01:00` };
  const arriving = { stopDateTime: { arrival: planned } };
  // As at the first stop of a line: the arrival has no time, so the departure decides.
  const starting = { stopDateTime: { arrival: { baseDateTime: null }, departure: planned } };
  const slots = TestBed.inject(TimeSlotsPipe).transform([arriving, starting]);
  expect(slots.map(({ interval, element }) => [interval.id, element])).toEqual([
    [slot, arriving],
    [slot, starting],
  ]);
});

// The sign is dropped, parts that are zero are left out, and less than a minute gives an empty
// text. So 26 hours become "1d 2h", and a day with five minutes skips the hours.
it.each([
  [{ minutes: 90 }, '1h 30min'],
  [{ minutes: -90 }, '1h 30min'],
  [{ hours: 26 }, '1d 2h'],
  [{ days: 1, minutes: 5 }, '1d 5min'],
  [{ seconds: 59 }, ''],
])('writes a duration of %j as "%s"', (length, text) => expect(formatDuration(Duration.fromObject(length))).toBe(text));

// English replaces day and month in figures by "9 Feb", adds the year only if the pattern has one,
// and leaves quoted text such as "à" alone.
it.each([
  ['dd/MM/yyyy', '09/02/2026', '9 Feb 2026'],
  ["dd/MM/yy 'à' HH:mm", '09/02/26 à 08:05', '9 Feb 2026 à 08:05'],
  ['dd/MM', '09/02', '9 Feb'],
  ['dd MMM yy, HH:mm', '09 févr. 26, 08:05', '9 Feb 2026, 08:05'],
])('writes a day as %s: "%s", in English "%s"', (pattern, french, english) => {
  const texts = ['fr', 'en'].map((language) => {
    // `writeDate` follows this global setting. The loop ends on English, which is why `afterEach`
    // sets French again.
    Settings.defaultLocale = language;
    return writeDate('2026-02-09T08:05:00+01:00', pattern).replaceAll('\u00a0', ' ');
  });
  expect(texts).toEqual([french, english]);
});

// The 31st is the hard case: a month added to a plain `Date` would overflow February and end in
// March.
it('names the 10th of the next month as the day of a later payment', () => {
  expect(create(DatePostPaymentPipe).transform()).toBe('10/02/2026');
});
