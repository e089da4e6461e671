/*
 * Checks the departure row from its loading state to a shown departure, and then once more after
 * midnight. Each case feeds the inputs through signals, so that the same fixture goes through all
 * three states. The clock is fixed ten minutes before midnight, which makes the minutes left and
 * the day label differ from case to case.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { aCall } from '@core/schedules/timetable/route-schedule.fixture';
import { CardingOnePassageComponent, type ShownPassage } from './carding-one-passage.component';

const line = { code: 'A', color: 'FFD400', textColor: '14203A' };
/**
 * Builds a departure from the fixture's call and moves it to another day by replacing the date in
 * both its planned and its live time. A time that is null stays null.
 */
const passage = (date: string, times: string): ShownPassage => {
  const { arrival } = aCall(times);
  const on = (time: string | null) => time?.replace('2026-03-18', date) ?? null;
  return {
    route: { line, direction: { name: 'GARE', label: 'GARE' } },
    stopDateTime: { arrival: { ...arrival, baseDateTime: on(arrival.baseDateTime), rtDateTime: on(arrival.rtDateTime) } },
  };
};

// Only Date is faked. Real timers keep running, so that whenStable can still settle.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-18T23:50:00'), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

// At 23:50, 23:55 is 5 minutes away, and 00:05:30 on the next day is 15 full minutes away. 09:10
// on the 20th is more than an hour away and appears as a clock time. After midnight the 19th is
// today and loses its label, while the 20th moves from two days ahead to one.
it.each([
  ['2026-03-18', '23:55', '5min', undefined, false, undefined],
  ['2026-03-19', '00:05>00:05:30', '15min', 'home.nextDay1', true, undefined],
  ['2026-03-20', '09:10', '09:10', 'home.nextDay2', false, 'home.nextDay1'],
])(
  'shows a departure on %s at %s as "%s", with the day %s and the real-time mark: %s',
  async (date, times, time, day, isLive, dayAfterMidnight) => {
    const [element, isLoading] = [signal<ShownPassage | null>(null), signal(true)];
    TestBed.configureTestingModule({ providers: [provideTranslateService(), provideTexts()] });
    const fixture = TestBed.createComponent(CardingOnePassageComponent, {
      bindings: [inputBinding('element', element), inputBinding('isLoading', isLoading)],
    });
    await fixture.whenStable();
    const host = fixture.nativeElement as HTMLElement;
    const textOf = (selector: string) => host.querySelector(selector)?.textContent?.replace(/\s/g, '');
    // While loading, the row has no link role and no time, since there is nothing to open yet.
    expect([host.getAttribute('role'), textOf('app-passage-time')]).toEqual([null, undefined]);

    // The next departure replaces the skeleton in the same row.
    element.set(passage(date, times));
    isLoading.set(false);
    await fixture.whenStable();
    expect([textOf('app-passage-time'), textOf('.day'), !!host.querySelector('app-realtime-mark')]).toEqual([time, day, isLive]);
    // The fixture's direction is in capitals, but the spoken name has it as "Gare". The space
    // after it comes before the time.
    expect(host.getAttribute('aria-label')).toContain('Ligne A en direction de Gare ');

    vi.setSystemTime(new Date('2026-03-19T00:01:00'));
    // A new object with the same times makes the signal report a change, so the days are counted
    // again from the new date.
    element.set(passage(date, times));
    await fixture.whenStable();
    expect(textOf('.day')).toBe(dayAfterMidnight);
  },
);
