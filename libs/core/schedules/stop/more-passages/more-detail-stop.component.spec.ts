/*
 * Checks the sheet of later departures with a stubbed `getLater`, whose result is a page of
 * departures, an empty array when there are no more, or null after a failure. Tests queue these
 * pages in the order in which the component asks for them, then switch tabs, ask for more or bring
 * the app back. The clock moves only when a test sets it, so a return to the app is a new time
 * followed by a `visibilitychange` event.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { lineLink } from '@core/schedules/line/line-link';
import { aCall } from '@core/schedules/timetable/route-schedule.fixture';
import { StopDeparturesService } from '@core/schedules/stop/stop-departures.service';
import { MoreDetailStopComponent } from './more-detail-stop.component';

const line = { id: 'A', name: 'Ligne A', code: 'A', color: 'FFD400', textColor: '14203A' };
/**
 * The direction serves as both id and name. The time is a plain "10:05", or has a date in front
 * for another day.
 */
const passage = (direction: string, time: string) => ({
  route: { line, direction: { id: direction, name: direction } },
  stopDateTime: aCall(time),
});

describe('the later departures of a line at a stop', () => {
  const getLater = vi.fn();
  const close = vi.fn().mockResolvedValue(undefined);
  const openPage = vi.fn().mockResolvedValue(true);

  const open = async () => {
    const fixture = TestBed.createComponent(MoreDetailStopComponent, {
      bindings: [inputBinding('line', () => line), inputBinding('stop', () => ({ id: 'gare', name: 'Gare' }))],
    });
    // Gives the component a sheet to close, before the first rendering is awaited.
    putIntoSheet(fixture, close);
    await fixture.whenStable();
    const host = fixture.nativeElement as HTMLElement;
    const times = () => [...host.querySelectorAll('app-passage-time')].map((time) => time.textContent?.trim());
    const press = async (selector: string) => {
      host.querySelector<HTMLElement>(selector)?.click();
      await fixture.whenStable();
    };
    return { page: fixture.componentInstance, fixture, host, times, press };
  };

  beforeEach(() => {
    // Only `Date` is faked. Timers stay real, so that `whenStable` can finish, and setting the
    // time triggers nothing by itself.
    vi.useFakeTimers({ now: new Date('2026-03-18T08:00:00'), toFake: ['Date'] });
    // Without a queued page, a request finds no further departures.
    getLater.mockReset().mockResolvedValue([]);
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        provideTexts(),
        { provide: StopDeparturesService, useValue: { getLater } },
        { provide: PagesService, useValue: { open: openPage } },
      ],
    });
  });
  afterEach(() => void vi.useRealTimers());

  it('have a tab for each direction, load further pages, and open the line', async () => {
    getLater.mockResolvedValueOnce([passage('Nord', '10:05'), passage('Sud', '10:10'), passage('Nord', '12:05')]);
    const { page, fixture, host, times, press } = await open();
    // The first tab, Nord, is open at the start, so Sud's 10:10 is left out.
    expect(times()).toEqual(['10:05', '12:05']);
    await press('[role=tab]:nth-of-type(2)');
    expect(times()).toEqual(['10:10']);

    // The bracket notation reaches a member that TypeScript would refuse with a dot.
    page['passages'].more();
    await fixture.whenStable();
    // The next page starts a minute after the latest departure in any direction. Here that is
    // Nord's 12:05, although the open tab shows Sud with 10:10.
    expect(getLater).toHaveBeenLastCalledWith('gare', 'A', expect.stringMatching(/^2026-03-18T12:06:00/));
    // The empty default page came back, so there is nothing more to offer.
    expect(host.querySelector('app-load-more')).toBeNull();

    await press('li button');
    // The sheet has to be closed before the line's page opens.
    expect(close).toHaveBeenCalledBefore(openPage);
    const stopInfos = expect.objectContaining({ stopTime: expect.stringMatching(/T10:10/) });
    expect(openPage).toHaveBeenCalledWith(lineLink, { line, stopInfos });
  });

  it('are the present ones when the app returns the next morning, in the same direction', async () => {
    const evening = [passage('Nord', '08:05'), passage('Sud', '08:10'), passage('Sud', '08:40')];
    getLater.mockResolvedValueOnce(evening);
    const { fixture, host, times, press } = await open();
    const labels = () => [...host.querySelectorAll('li button')].map((row) => row.getAttribute('aria-label'));
    await press('[role=tab]:nth-of-type(2)');
    const takeUpAt = async (now: string) => {
      vi.setSystemTime(now);
      document.dispatchEvent(new Event('visibilitychange'));
      await fixture.whenStable();
    };
    // Null stands for a failed request, so the departures already loaded stay and their age is
    // shown.
    getLater.mockResolvedValue(null);
    // Of Sud's two departures, 08:10 has left and 08:40 is 20 minutes away.
    await takeUpAt('2026-03-18T08:20:00');
    expect([times(), labels()]).toEqual([['20min'], ['Passage - dans 20 min']]);
    expect(host.textContent).toContain('schedule.loadedAt');

    getLater.mockResolvedValue([passage('Nord', '2026-03-19T07:35'), passage('Sud', '2026-03-19T07:45')]);
    // All of the former day's departures have left, so the list starts again from the present
    // time. 15 minutes is Sud's 07:45; Nord's 07:35 would give 5, so the chosen tab has survived
    // the reload.
    await takeUpAt('2026-03-19T07:30:00');
    expect(times()).toEqual(['15min']);
    expect(getLater).toHaveBeenLastCalledWith('gare', 'A', expect.stringMatching(/^2026-03-19T07:30/));
  });

  it('are shown as loading in a direction whose departures have all left', async () => {
    getLater.mockResolvedValueOnce([passage('Nord', '08:05'), passage('Sud', '09:30')]);
    const { fixture, host, times, press } = await open();
    // Never settles, which keeps the refresh loading until the end of the test.
    getLater.mockReturnValueOnce(new Promise(() => undefined));
    vi.setSystemTime('2026-03-18T08:20:00');
    document.dispatchEvent(new Event('visibilitychange'));
    // Renders at once, while the answer is still awaited.
    fixture.detectChanges();
    // Nord's 08:05 has left and the refresh is pending, so placeholders appear rather than the
    // text that says there are no departures.
    expect([times(), !!host.querySelector('.place'), host.textContent?.includes('noPassagesDirection')]).toEqual([
      [],
      true,
      false,
    ]);
    // Sud still has a departure and shows it during the same refresh.
    await press('[role=tab]:nth-of-type(2)');
    expect(times()).toEqual(['09:30']);
  });

  it('are refreshed by loading only the first page, and keep the later ones', async () => {
    getLater.mockResolvedValueOnce([passage('Nord', '08:05'), passage('Nord', '08:20')]);
    getLater.mockResolvedValueOnce([passage('Nord', '09:10'), passage('Nord', '09:40')]);
    const { page, fixture, times } = await open();
    page['passages'].more();
    await fixture.whenStable();
    // The fresh first page reaches up to 09:12. It replaces 08:20 and 09:10, while 09:40, which
    // lies after it, is kept.
    getLater.mockResolvedValue([passage('Nord', '08:21'), passage('Nord', '09:12')]);
    vi.setSystemTime('2026-03-18T08:06:00');
    document.dispatchEvent(new Event('visibilitychange'));
    await fixture.whenStable();
    // Three requests: the first page, the second one and a single refresh, although two pages were
    // shown.
    expect([times(), getLater.mock.calls.length]).toEqual([['15min', '09:12', '09:40'], 3]);
    page['passages'].more();
    await fixture.whenStable();
    // Continues after the kept 09:40. Starting after the refreshed page would ask from 09:13 and
    // load departures that are already listed.
    expect(getLater).toHaveBeenLastCalledWith('gare', 'A', expect.stringMatching(/^2026-03-18T09:41/));
  });

  it('are searched for up to a week if a direction has no more', async () => {
    getLater.mockResolvedValueOnce([passage('Nord', '08:05'), passage('Sud', '08:10')]);
    const { page, fixture, host, press } = await open();
    await press('[role=tab]:nth-of-type(2)');
    const seen = async (day: string) => {
      // Each further page holds only Nord, so the open Sud tab gains nothing from it.
      getLater.mockResolvedValueOnce([passage('Nord', `2026-03-${day}T12:00`)]);
      page['passages'].more();
      await fixture.whenStable();
      return !!host.querySelector('app-load-more');
    };
    // From 18 March, the 24th is within a week and the search may go on; the 26th is beyond it,
    // and the offer to load more ends for Sud.
    expect([await seen('24'), await seen('26')]).toEqual([true, false]);
    await press('[role=tab]:nth-of-type(1)');
    // Nord did get departures from these pages, so the limit doesn't apply to it.
    expect(host.querySelector('app-load-more')).not.toBeNull();
  });

  it('can be loaded again after a failure', async () => {
    // Null is a failure and can be retried, unlike an empty array, which would end the list.
    getLater.mockResolvedValueOnce(null).mockResolvedValueOnce([passage('Nord', '10:05')]);
    const { host, times, press } = await open();
    expect(host.textContent).toContain('schedule.notLoaded');
    await press('app-no-data button');
    expect(times()).toEqual(['10:05']);
  });
});
