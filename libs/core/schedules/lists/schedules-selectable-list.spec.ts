import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { Equipment } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { SCHEDULE_TABS } from '@core/design/tabs/screen-tabs';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { SchedulesSelectableList } from './schedules-selectable-list.base';

const { Line, StopArea } = AddressMapType;

class LinesPage extends SchedulesSelectableList {}

interface Asked {
  search: string | null;
  offset: number;
  modes?: string[] | null;
}

describe('a list of lines and stops', () => {
  let page: LinesPage;
  let favorites: { id: string; favoriteId: string }[];
  let stored: object | null;
  let isConnected = true;
  const getLines = vi.fn<(variables: Asked) => Promise<unknown>>();
  const getStops = vi.fn();
  const setFavoriteAddress = vi.fn();
  const toast = vi.fn();

  /** 30 lines for nobody's search, one for each other; named after what was asked. */
  const answer = ({ search, offset }: Asked) => {
    const count = search ? 1 : Math.min(25, 30 - offset);
    const lines = Array.from({ length: count }, (_, index) => ({ id: `${search ?? ''}${offset + index}` }));
    return { data: { network: { navitia: { lines: { lines, pagination: { hasNextPage: !search && !offset } } } } } };
  };
  const shown = () => page.arElementsFiltered().map(({ id }) => id);
  const asked = () => getLines.mock.calls.map(([{ search, offset }]) => [search, offset]);

  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    [favorites, stored, isConnected] = [[], null, true];
    getLines.mockReset().mockImplementation(async (variables: Asked) => answer(variables));
    getStops.mockReset();
    setFavoriteAddress.mockReset().mockResolvedValue(undefined);
    toast.mockReset();
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: LinesFetchService, useValue: { getAll: getLines } },
        { provide: StopsFetchService, useValue: { get: getStops, getByMode: getStops } },
        { provide: AddressService, useValue: { getFavoritesByType: async () => favorites, setFavoriteAddress } },
        { provide: UserService, useValue: { isConnected: () => isConnected } },
        { provide: NetworkService, useValue: { current: () => ({ id: 'ostrel' }) } },
        {
          provide: LocalDbService,
          useValue: { get: async () => stored, set: async (_: string, __: string, tabs: object) => (stored = tabs) },
        },
        { provide: ToasterService, useValue: { enabled: toast } },
      ],
    });
    page = TestBed.runInInjectionContext(() => new LinesPage());
    page.initSchedules();
  });
  afterEach(() => void vi.useRealTimers());

  it('asks for a page that failed once more, so that no line is missing', async () => {
    await page.filterList();
    getLines.mockRejectedValueOnce(new Error('no line'));
    await page.loadData();
    expect([page.hasFailed(), shown().length]).toEqual([true, 25]);
    await page.loadData();
    expect([page.hasFailed(), shown().length, page.hasPagination()]).toEqual([false, 30, false]);
    expect(asked()).toEqual([
      [null, 0],
      [null, 25],
      [null, 25],
    ]);
  });

  it('shows the answer to the last search, whichever comes last', async () => {
    await page.filterList();
    let answerLate = () => undefined as void;
    getLines.mockImplementationOnce((variables: Asked) => new Promise((done) => (answerLate = () => done(answer(variables)))));
    page.searchForm.controls[Line].setValue('ga');
    await vi.advanceTimersByTimeAsync(300);
    page.searchForm.controls[Line].setValue('gar');
    await vi.advanceTimersByTimeAsync(300);
    answerLate();
    await vi.advanceTimersByTimeAsync(0);
    expect(shown()).toEqual(['gar0']);
  });

  it('waits for a pause, one for both fields', async () => {
    page.searchForm.controls[StopArea].setValue('1');
    await vi.advanceTimersByTimeAsync(200);
    page.searchForm.controls[Line].setValue('1');
    await vi.advanceTimersByTimeAsync(200);
    page.searchForm.controls[Line].setValue('12');
    await vi.advanceTimersByTimeAsync(300);
    expect(asked()).toEqual([['12', 0]]);
    expect(getStops).not.toHaveBeenCalled();
  });

  it('says that nothing was found, and offers to ask again where nothing came, below the favourites', async () => {
    favorites = [{ id: '3', favoriteId: 'f3' }];
    getLines.mockResolvedValueOnce({ data: { network: { navitia: { lines: { lines: [], pagination: {} } } } } });
    await page.filterList();
    expect([page.hasNoResult(), page.hasFailed()]).toEqual([true, false]);
    expect(toast).toHaveBeenCalledWith({ content: 'other.noResult' });
    getLines.mockRejectedValueOnce(new Error('no network'));
    await page.filterList();
    expect([page.hasNoResult(), page.hasFailed(), page.isDataLoaded()]).toEqual([false, true, true]);
    expect(page.arFavoritesElements()).toEqual(favorites);
  });

  it('opens each kind with the mode that it was left with', async () => {
    getStops.mockResolvedValue({
      data: { network: { navitia: { stopAreas: { stopAreas: [{ stopPoints: [] }], pagination: {} } } } },
    });
    const filters = ['all', 'BUS', 'TRAMWAY'].map((id) => ({ id, text: id, active: id === 'all' }));
    const choose = (id: string) => filters.map((filter) => ({ ...filter, active: filter.id === id }));
    const open = (kind: AddressMapType) =>
      page.returnCallBackTabs(SCHEDULE_TABS.map((tab) => ({ ...tab, active: tab.id === kind })));
    await page.filterList(choose('BUS'));
    await open(StopArea);
    await page.filterList(choose('TRAMWAY'));
    await open(Line);
    expect(getLines).toHaveBeenLastCalledWith(expect.objectContaining({ modes: ['BUS'] }));
    await open(StopArea);
    expect(getStops).toHaveBeenLastCalledWith(expect.objectContaining({ mode: 'TRAMWAY' }));
  });

  it.each([
    [['Gare', 'GARE', 'Gare Nord'], [true, true, true], ['Gare', 'Gare Nord'], true],
    [['Gare', 'Gare'], [true, false], ['Gare'], false],
  ])(
    'shows the platforms %j once each, and tells whether all are accessible',
    async (names, accessible, platforms, isAccessible) => {
      const stopPoints = names.map((name, index) => ({
        name,
        equipments: accessible[index] ? [Equipment.WHEELCHAIR_BOARDING] : [],
      }));
      const stopAreas = Object.freeze([Object.freeze({ id: 'gare', stopPoints: Object.freeze(stopPoints) })]);
      getStops.mockResolvedValue({ data: { network: { navitia: { stopAreas: { stopAreas, pagination: {} } } } } });
      page.setTabs(SCHEDULE_TABS.map((tab) => ({ ...tab, active: tab.id === StopArea })));
      await page.filterList();
      const [stop] = page.arElementsFiltered();
      expect(stop.stopPoints?.map(({ name }) => name)).toEqual(platforms);
      expect([stop.haveStopChildrens, stop.hasPMRAccess]).toEqual([platforms.length > 1, isAccessible]);
    },
  );

  describe('its stars', () => {
    const stars = () => page.arElementsFiltered().flatMap(({ id, isSelectedElement }) => (isSelectedElement ? [id] : []));

    it('turn at once, and back when they could not be kept', async () => {
      favorites = [{ id: '3', favoriteId: 'f3' }];
      await page.filterList();
      setFavoriteAddress.mockRejectedValueOnce(new Error('no network'));
      const toggled = page.toggleSelected(Line, page.arElementsFiltered()[0]);
      expect(stars()).toEqual(['0', '3']);
      await toggled;
      expect(stars()).toEqual(['3']);
      expect(toast).toHaveBeenCalledWith({ content: 'errors.errorGraphQL' });
    });

    it('are for signed-in passengers', async () => {
      isConnected = false;
      await page.filterList();
      await page.toggleSelected(Line, page.arElementsFiltered()[0]);
      expect(toast).toHaveBeenCalledWith({ content: 'favoriteService.needConnected' });
      expect([stars(), setFavoriteAddress.mock.calls]).toEqual([[], []]);
    });
  });
});
