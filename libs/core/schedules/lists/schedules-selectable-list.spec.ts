/*
 * Tests the list's base class through an empty subclass, with the fetch services, storage and
 * toasts replaced by mocks. The mocks answer in the nested shape that the real list service
 * unpacks, so paging and row conversion are tested too. Storage is a single variable that is both
 * written and read, which lets a chosen filter survive a change of tab. Timeouts are fake, so the
 * pause in typing passes only when a test moves the clock.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { Equipment } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { SCHEDULE_TABS } from './list-tabs';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { SchedulesSelectableList } from './schedules-selectable-list.base';

const { Line, StopArea } = AddressMapType;

/**
 * The base is abstract, so the tests need a concrete class to create.
 */
class LinesPage extends SchedulesSelectableList {}

interface Asked {
  search: string | null;
  offset: number;
  modes?: string[] | null;
}

describe('a list of lines and stops', () => {
  let page: LinesPage;
  let stored: object | null;
  let passenger: ReturnType<typeof aPassenger>;
  const getLines = vi.fn<(variables: Asked) => Promise<unknown>>();
  const getStops = vi.fn();
  const toggle = vi.fn();
  const toast = vi.fn();

  /** Answers 30 lines without a search, one line named after the search text, and none for "x". */
  const answer = ({ search, offset }: Asked) => {
    // Without a search, offset 0 gives min(25, 30) = 25 lines and offset 25 gives the remaining 5.
    const count = search === 'x' ? 0 : search ? 1 : Math.min(25, 30 - offset);
    // The id shows which request a row came from: the search "ga" at offset 0 gives "ga0", and no
    // search gives "0" to "24".
    const lines = Array.from({ length: count }, (_, index) => ({ id: `${search ?? ''}${offset + index}` }));
    // Only the first page without a search announces another one.
    return { data: { network: { navitia: { lines: { lines, pagination: { hasNextPage: !search && !offset } } } } } };
  };
  const shown = () => page.elements.items().map(({ id }) => id);
  // The first tick runs effects that may start a request or a timeout, the clock then lets
  // timeouts and promises finish, and the second tick passes their results on to the effects.
  const wait = async (ms = 0) => {
    TestBed.tick();
    await vi.advanceTimersByTimeAsync(ms);
    TestBed.tick();
  };
  const type = async (text: string, ms: number, kind: typeof Line | typeof StopArea = Line) => {
    page.searchForm.controls[kind].setValue(text);
    await wait(ms);
  };

  beforeEach(async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    vi.spyOn(console, 'error').mockReturnValue();
    stored = null;
    passenger = aPassenger();
    // A reset also removes the implementation, so the default answer has to be set again for each
    // test.
    getLines.mockReset().mockImplementation(async (variables: Asked) => answer(variables));
    getStops.mockReset().mockImplementation(async () => ({
      data: { network: { navitia: { stopAreas: { stopAreas: [{ id: 'gare', stopPoints: [] }], pagination: {} } } } },
    }));
    for (const mock of [toggle, toast]) mock.mockReset();
    TestBed.configureTestingModule({
      providers: [
        ...passenger.providers,
        provideTranslateService(),
        { provide: LinesFetchService, useValue: { getAll: getLines } },
        { provide: StopsFetchService, useValue: { get: getStops, getByMode: getStops } },
        { provide: FavoritesService, useValue: { getFavorites: () => ({ value: signal([]) }) } },
        { provide: FavoriteStarService, useValue: { toggle } },
        { provide: NavController, useValue: {} },
        {
          provide: LocalDbService,
          useValue: { get: async () => stored, set: async (_: string, __: string, tabs: object) => (stored = tabs) },
        },
        { provide: ToasterService, useValue: { enabled: toast } },
      ],
    });
    // The class is created with "new", not by Angular, so its inject() calls need this context.
    page = TestBed.runInInjectionContext(() => new LinesPage());
    // Loads the first page, so each test starts with rows on display.
    await wait();
  });
  afterEach(() => void vi.useRealTimers());

  it('searches once after a pause in typing, and marks the former rows as outdated until then', async () => {
    expect(shown()).toHaveLength(25);
    // After 200 of the 300 ms no request has gone out, yet the 25 former rows already count as
    // old.
    await type('g', 200);
    expect([page.elements.isOld(), page.isDataLoaded(), shown().length]).toEqual([true, false, 25]);
    // Typing again restarts the pause, so "g" is never sent: the calls are the initial one and the
    // one for "ga".
    await type('ga', 300);
    expect([page.elements.isOld(), shown()]).toEqual([false, ['ga0']]);
    expect(getLines.mock.calls.map(([{ search, offset }]) => [search, offset])).toEqual([
      [null, 0],
      ['ga', 0],
    ]);
  });

  it('distinguishes a search without results from a failed one', async () => {
    await type('x', 300);
    expect([page.hasNoResult(), toast.mock.calls]).toEqual([true, [[{ content: 'other.noResult' }]]]);
    // Fails only the next call. A rejection leaves the value undefined, which sets it apart from
    // an answer with zero rows.
    getLines.mockRejectedValueOnce(new Error('lost'));
    await type('y', 300);
    expect([page.hasNoResult(), page.elements.state(), page.elements.value()]).toEqual([false, 'failed', undefined]);
  });

  it('keeps the chosen mode for lines and for stops apart', async () => {
    const filters = ['all', 'BUS', 'TRAMWAY'].map((id) => ({ id, text: id, active: id === 'all' }));
    const choose = async (id: string) => {
      // Copies the filters with exactly one active, as the filter sheet or tabs would hand them
      // over.
      await page.filterList(filters.map((filter) => ({ ...filter, active: filter.id === id })));
      await wait();
    };
    const open = async (kind: AddressMapType) => {
      await page.returnCallBackTabs(SCHEDULE_TABS.map((tab) => ({ ...tab, active: tab.id === kind })));
      await wait();
    };
    // Stores BUS for lines, then TRAMWAY for stops. Going back to each kind must request its own
    // mode again, though the other was chosen in between.
    await choose('BUS');
    await open(StopArea);
    await choose('TRAMWAY');
    await open(Line);
    expect(getLines).toHaveBeenLastCalledWith(expect.objectContaining({ modes: ['BUS'] }));
    await open(StopArea);
    expect(getStops).toHaveBeenLastCalledWith(expect.objectContaining({ mode: 'TRAMWAY' }));
  });

  // Names are compared in lower case, so "Gare" and "GARE" are one platform and three become two.
  // In the second case the dropped duplicate isn't accessible, which still makes the whole stop
  // inaccessible.
  it.each([
    [['Gare', 'GARE', 'Gare Nord'], [true, true, true], ['Gare', 'Gare Nord'], true],
    [['Gare', 'Gare'], [true, false], ['Gare'], false],
  ])(
    'shows the platforms %j without duplicates, and whether all are accessible',
    async (names, accessible, platforms, isAccessible) => {
      const stopPoints = names.map((name, index) => ({
        name,
        equipments: accessible[index] ? [Equipment.WHEELCHAIR_BOARDING] : [],
      }));
      // Frozen, so that a conversion that changed the answer in place, instead of copying it,
      // would throw.
      const stopAreas = Object.freeze([Object.freeze({ id: 'gare', stopPoints: Object.freeze(stopPoints) })]);
      getStops.mockResolvedValue({ data: { network: { navitia: { stopAreas: { stopAreas, pagination: {} } } } } });
      page.setTabs(SCHEDULE_TABS.map((tab) => ({ ...tab, active: tab.id === StopArea })));
      await wait();
      const [stop] = page.elements.items();
      expect(stop.stopPoints?.map(({ name }) => name)).toEqual(platforms);
      expect([stop.haveStopChildrens, stop.hasPMRAccess]).toEqual([platforms.length > 1, isAccessible]);
    },
  );

  it('adds favourites only for signed-in passengers', async () => {
    await page.toggleSelected({ id: '0' });
    // The signed-out attempt ends in a toast without reaching the star service, so the single call
    // expected below belongs to the signed-in passenger.
    expect([toast.mock.lastCall, toggle.mock.calls]).toEqual([[{ content: 'favoriteService.needConnected' }], []]);
    passenger.owner.set('ana');
    await page.toggleSelected({ id: '0' });
    // No tab was set in this test, so the kind is the default, Line.
    expect(toggle).toHaveBeenCalledExactlyOnceWith({ id: '0' }, Line);
  });
});
