/*
 * Runs the page of a stop against a stubbed network layer and a fake clock, with the real service
 * for departures in between. A test sets the answers of `getLinesDetails`, opens the page through
 * `open`, moves time forward and reads the result from the rendered rows. Answers have to be set
 * before the step that triggers the request, because entering the page and each due refresh load
 * at once. Departure times are fixed when `aLine` is called, so they come closer as the fake clock
 * advances.
 */
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { localNow } from '@core/foundation/language/local-time';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { aCall } from '@core/schedules/timetable/route-schedule.fixture';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { DetailStopPage } from './detail-stop.page';
import { NearbyStationsService } from './nearby/nearby-stations.service';

/** A line with departures in this many minutes. */
const aLine = (code: string, ...minutes: number[]) => ({
  ...{ id: code, code, name: `Ligne ${code}`, color: '194894', textColor: 'FFFFFF', commercialMode: { id: 'BUS', name: 'Bus' } },
  departures: minutes.map((wait) => ({
    route: { id: '', name: '', direction: { id: '', name: code, label: `${code} (Ostrel)` } },
    stopDateTime: aCall(localNow().plus({ minutes: wait, seconds: 30 }).toFormat('HH:mm:ss')),
  })),
});

/** Times and skeleton rows of each line. */
const blocks = (host: HTMLElement) =>
  [...host.querySelectorAll('app-line-passages')].map((block) =>
    ['app-passage-time', '.time'].map((part) => block.querySelectorAll(part).length),
  );

describe('the page of a stop', () => {
  // Navigation state handed out by the `PagesService` stub. The stub reads this variable at each
  // call, so assigning a new stop before `enter` reuses the same page for another stop.
  let state: object;
  const getLinesDetails = vi.fn();
  const answer = (...lines: object[]) => ({ data: { network: { navitia: { stopArea: { stopPoints: [], lines } } } } });

  /** Holds back the next answer until the returned function is called. */
  const hold = (...lines: object[]) => {
    // Does nothing until the mocked request is made, since the promise and its `done` exist only
    // from then on. That is why the returned function looks up `letGo` when it is called, and not
    // when `hold` returns.
    let letGo = () => undefined as void;
    getLinesDetails.mockImplementationOnce(() => new Promise((done) => (letGo = () => done(answer(...lines)))));
    return () => letGo();
  };

  const open = async () => {
    const fixture = TestBed.createComponent(DetailStopPage);
    const page = fixture.componentInstance;
    const host = fixture.nativeElement as HTMLElement;
    // Lets pending promises and the rendering after them finish. 50 ms is too short to change a
    // wait: `aLine` adds 30 seconds to each one, so the minutes don't tip over.
    const settle = () => vi.advanceTimersByTimeAsync(50);
    const enter = async () => {
      // Called by hand, because no Ionic outlet runs the page's lifecycle hooks here.
      void page.ionViewWillEnter();
      await settle();
    };
    // A skeleton row has no label and is read as null, so three nulls mean that the soonest
    // departures are loading.
    const rows = () => [...host.querySelectorAll('app-carding-one-passage')].map((row) => row.getAttribute('aria-label'));
    await enter();
    return { page, host, enter, settle, rows };
  };

  beforeEach(() => {
    // Must come before the answers below, which `aLine` computes from the current time: a wait of
    // 2 minutes becomes 10:02:30.
    vi.useFakeTimers({ now: new Date('2026-03-18T10:00:00') });
    state = { stop: { id: 'gare', name: 'Gare' } };
    // Built once for each test, so every refresh that gets this default answer brings the same
    // absolute times, not waits counted anew.
    getLinesDetails.mockReset().mockResolvedValue(answer(aLine('A', 2, 5), aLine('B', 3, 4)));
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        provideTexts(),
        { provide: PagesService, useValue: { enter: () => state, read: () => state } },
        { provide: StopsFetchService, useValue: { getLinesDetails } },
        { provide: DeparturesFetchService, useValue: {} },
        { provide: NearbyStationsService, useValue: { find: async () => ({}), sort: () => [] } },
        { provide: FavoriteStarService, useValue: { isFavorite: () => false } },
        provideNetwork(),
        ...[ModalService, MapLinkService, JourneyService, NavController].map((provide) => ({ provide, useValue: {} })),
      ],
    });
  });
  afterEach(() => void vi.useRealTimers());

  it('shows the next three departures of all lines, and loads them again at each return', async () => {
    const { page, rows, enter } = await open();
    // A leaves in 2 and 5 minutes, B in 3 and 4. Sorted across both lines, A's second departure
    // comes fourth and is left out.
    expect(rows()).toEqual([
      'Ligne A en direction de A (Ostrel) dans 2 min',
      'Ligne B en direction de B (Ostrel) dans 3 min',
      'Ligne B en direction de B (Ostrel) dans 4 min',
    ]);
    page.ionViewWillLeave();
    getLinesDetails.mockResolvedValue(answer(aLine('A', 1)));
    await enter();
    expect(rows()).toEqual(['Ligne A en direction de A (Ostrel) dans 1 min']);
  });

  it('refreshes the departures while the page is shown, and shows their age after a failure', async () => {
    const { page, host, rows } = await open();
    // Just under the refresh interval: still the one request made on entering, and 10:02:30 is a
    // little over 2 minutes away.
    await vi.advanceTimersByTimeAsync(29_000);
    expect([getLinesDetails.mock.calls.length, rows()[0]]).toEqual([1, 'Ligne A en direction de A (Ostrel) dans 2 min']);
    getLinesDetails.mockRejectedValue(new Error('no network'));
    // A minute after opening, two refreshes have failed, which makes three requests. The
    // departures loaded first stay on the page and their wait still counts down to 1 minute.
    await vi.advanceTimersByTimeAsync(31_000);
    expect([getLinesDetails.mock.calls.length, rows()[0]]).toEqual([3, 'Ligne A en direction de A (Ostrel) dans 1 min']);
    expect(host.textContent).toContain('schedule.loadedAt');
    page.ionViewWillLeave();
    // Long enough for several refreshes, so an unchanged count proves that leaving the page stops
    // them.
    await vi.advanceTimersByTimeAsync(90_000);
    expect(getLinesDetails).toHaveBeenCalledTimes(3);
  });

  it('refreshes the departures even if the phone’s clock is set back', async () => {
    await open();
    // Twenty minutes back. A refresh that waited for a wall-clock time would now be due only after
    // 10:20, far beyond the 31 seconds below.
    vi.setSystemTime(new Date('2026-03-18T09:40:00'));
    await vi.advanceTimersByTimeAsync(31_000);
    expect(getLinesDetails.mock.calls.length).toBeGreaterThan(1);
  });

  it('removes departures that have left while the connection is broken, and shows a failure when none is left', async () => {
    const { host, rows } = await open();
    getLinesDetails.mockRejectedValue(new Error('no network'));
    // It is now 10:04:40. The departures of 10:02:30 and 10:03:30 are gone, while B's of 10:04:30
    // is still listed with 0 minutes, ten seconds after its time.
    await vi.advanceTimersByTimeAsync(280_000);
    expect(rows()).toEqual(['Ligne B en direction de B (Ostrel) dans 0 min', 'Ligne A en direction de A (Ostrel) dans 0 min']);
    // At 10:06:00 line A still shows its departure of 10:05:30, but B has none left. The list of
    // the soonest is then empty, since B's next vehicle is unknown and might come first.
    await vi.advanceTimersByTimeAsync(80_000);
    expect([rows(), blocks(host)]).toEqual([
      [],
      [
        [1, 0],
        [0, 0],
      ],
    ]);
    // At 10:07:00 A's last departure has gone too, and only now does the failure replace the
    // lines.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(host.textContent).toContain('schedule.notLoaded');
  });

  it('shows loading rows at a return if the departures of one line have all left', async () => {
    getLinesDetails.mockResolvedValue(answer(aLine('tram', 2, 5), aLine('shuttle', 90)));
    const { host, rows, settle } = await open();
    // The returned function is dropped, so the next request is never answered.
    hold();
    // At 11:10 both trams have left, while the shuttle of 11:30:30 is still to come.
    vi.setSystemTime(new Date('2026-03-18T11:10:00'));
    document.dispatchEvent(new Event('visibilitychange'));
    await settle();
    // Three skeleton rows for the tram, one time and no skeleton for the shuttle.
    const awaited = [
      [0, 3],
      [1, 0],
    ];
    expect([rows(), blocks(host)]).toEqual([[null, null, null], awaited]);
    // Past the 20 seconds after which an unanswered request counts as failed. The skeleton rows
    // disappear, and the shuttle keeps its time.
    await vi.advanceTimersByTimeAsync(21_000);
    expect([rows(), blocks(host)]).toEqual([
      [],
      [
        [0, 0],
        [1, 0],
      ],
    ]);
    // Computed from the present time, about 11:10:21. The next automatic refresh fetches it,
    // without a tap.
    getLinesDetails.mockResolvedValue(answer(aLine('tram', 1, 4, 7)));
    await vi.advanceTimersByTimeAsync(10_000);
    expect(rows()).toHaveLength(3);
  });

  it('offers a retry if the first departures can’t be loaded', async () => {
    // Only the first request fails; the retry gets the default answer with two lines.
    getLinesDetails.mockRejectedValueOnce(new Error('no network'));
    const { host, rows, settle } = await open();
    expect([rows(), host.textContent?.includes('schedule.notLoaded')]).toEqual([[], true]);
    host.querySelector<HTMLElement>('app-no-data button')?.click();
    await settle();
    expect(rows()).toHaveLength(3);
  });

  it('shows a failure after 20 seconds without an answer, and retries', async () => {
    hold();
    const { host, rows } = await open();
    await vi.advanceTimersByTimeAsync(21_000);
    expect(host.textContent).toContain('schedule.notLoaded');
    // Nobody taps the retry button here: the regular refresh, about half a minute after opening,
    // loads the departures.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(rows()).toHaveLength(3);
  });

  it('ignores the late departures of the former stop', async () => {
    const answerLate = hold(aLine('late', 1));
    const { rows, enter, settle } = await open();
    state = { stop: { id: 'halles', name: 'Halles' } };
    await enter();
    // The answer for the first stop arrives after that for the second. If it were accepted, its
    // departure in 1 minute would come before A's in 2 minutes and take the first row.
    answerLate();
    await settle();
    expect(rows()[0]).toBe('Ligne A en direction de A (Ostrel) dans 2 min');
  });

  it('sends no request if it was opened without a stop', async () => {
    // Has to be set before `open`, because the page reads the state when it is created and again
    // on entering.
    state = {};
    await open();
    expect(getLinesDetails).not.toHaveBeenCalled();
  });

  it('shows that there are no departures if all have already left', async () => {
    // N1 has no departures at all, and the only one of the other line was at 09:55:30. Neither
    // line gets a block.
    getLinesDetails.mockResolvedValue(answer(aLine('N1'), aLine('early', -5)));
    const { host, rows } = await open();
    expect([rows(), !!host.querySelector('app-no-passage'), !!host.querySelector('app-line-passages')]).toEqual([
      [],
      true,
      false,
    ]);
  });
});
