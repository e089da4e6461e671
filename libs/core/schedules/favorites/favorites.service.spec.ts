import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { NetworkService } from '@core/foundation/network/network.service';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserService } from '@core/identity/user/user.service';
import { FavoriteContext } from './favorite-kinds';
import { FavoritesService } from './favorites.service';

interface Saved {
  id: string;
  ptObject: string;
  fullValue: object;
}
const saved = (ptObject: string, value: string, more: object = {}): Saved => ({
  id: `fav ${value}`,
  ptObject,
  fullValue: { value, label: `label ${value}`, ...more },
});

describe('FavoritesService', () => {
  const user = new BehaviorSubject<{ id: string } | null>(null);
  const network = new BehaviorSubject({ id: 'ostrel' });
  let onServer: Record<string, Saved[]>;
  let tabs: object | null;
  const getAll = vi.fn();
  const getById = vi.fn();
  let service: FavoritesService;

  beforeEach(() => {
    user.next({ id: 'ana' });
    network.next({ id: 'ostrel' });
    tabs = null;
    onServer = { ana: [saved('STOP', 's1'), saved('LINE', 'Ligne 1')], ben: [] };
    getAll
      .mockReset()
      .mockImplementation(async ({ userId, offset, limit }: { userId: string; offset: number; limit: number }) => {
        const all = onServer[userId];
        const pagination = { hasNextPage: all.length > offset + limit };
        return { data: { user: { favorites: { favorites: all.slice(offset, offset + limit), pagination } } } };
      });
    getById.mockReset().mockImplementation(async ({ stopAreaId: id }: { stopAreaId: string }) => {
      const stopArea = id === 'gone' ? null : { id, name: `stop ${id}`, coord: { coordinates: [5, 47] } };
      return { data: { network: { navitia: { stopArea } } } };
    });
    const getAllCached = async ({ search }: { search: string }) => {
      const lines = search === 'Ligne 99' ? [] : ['Ligne 10', 'Ligne 1'].map((name) => ({ id: `line:${name}`, name }));
      return { data: { network: { navitia: { lines: { lines } } } } };
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: FavoritesFetchService, useValue: { getAll } },
        { provide: StopsFetchService, useValue: { getById } },
        { provide: LinesFetchService, useValue: { getAllCached } },
        { provide: UserService, useValue: { getState: () => user } },
        { provide: TokenStoreService, useValue: { owner: () => user.value?.id } },
        { provide: NetworkService, useValue: { getState: () => network, current: () => network.value } },
        { provide: LocalDbService, useValue: { get: async () => tabs } },
        {
          provide: PoisStateService,
          useValue: { getValue: () => [{ id: 'pedralo/bikes', icon: 'bike.svg' }] as PoiCategoryConfig[] },
        },
      ],
    });
    service = TestBed.inject(FavoritesService);
  });

  const ids = async (...args: Parameters<FavoritesService['getFavorites']>) =>
    (await service.getFavorites(...args)).map(({ id }) => id);

  it('brings each kind back as the place that it stands for, without those that are gone', async () => {
    onServer['ana'] = [
      saved('STOP', 's1'),
      saved('STOP', 'gone'),
      saved('LINE', 'Ligne 1'),
      saved('LINE', 'Ligne 99'),
      saved('POI', 'p1', { type: 'bikes', source: 'pedralo', coords: [5, 48] }),
      saved('ITINERARY', 'A - B'),
    ];
    const common = { source: 'Favorite', isFavorite: true, defaultIti: false };
    const line = { id: 'line:Ligne 1', name: 'Ligne 1' };
    const poiCategory = { source: 'pedralo', category: 'bikes', icon: 'bike.svg' };
    expect(await service.getFavorites()).toEqual([
      { ...common, type: 'StopArea', id: 's1', name: 'stop s1', coord: [5, 47], favoriteId: 'fav s1' },
      { ...common, type: 'Line', ...line, line, favoriteId: 'fav Ligne 1' },
      { ...common, type: 'POI', id: 'p1', name: 'label p1', coord: [5, 48], poiCategory, favoriteId: 'fav p1' },
      {
        ...common,
        type: 'ITINERARY',
        id: 'fav A - B',
        fullValue: { value: 'A - B', label: 'label A - B' },
        favoriteId: 'fav A - B',
      },
    ]);
    expect(await ids(AddressMapType.Line)).toEqual(['line:Ligne 1']);
    expect(getAll).toHaveBeenCalledOnce();
  });

  it('goes on with the next page as long as there is one', async () => {
    onServer['ana'] = Array.from({ length: 51 }, (_, i) => saved('STOP', `s${i}`));
    expect(await ids()).toHaveLength(51);
    expect(getAll.mock.calls.map(([{ offset }]) => offset as number)).toEqual([0, 25, 50]);
  });

  it('shows nothing of one passenger to the next, nor of one network on another', async () => {
    await service.getFavorites();
    user.next(null);
    getAll.mockClear();
    expect(await ids()).toEqual([]);
    expect(getAll).not.toHaveBeenCalled();
    user.next({ id: 'ben' });
    expect(() => service.getFavoriteId({ id: 's1' })).toThrow('No favorite found with ID: s1');
    expect(await ids()).toEqual([]);

    user.next({ id: 'ana' });
    await service.getFavorites();
    network.next({ id: 'aubrane' });
    await service.getFavorites();
    expect(getAll).toHaveBeenLastCalledWith(expect.objectContaining({ search: { network: { eq: 'aubrane' } } }));
  });

  /** Happens while the first stop is looked up. */
  const meanwhile = (happen: () => void) => {
    const find = getById.getMockImplementation();
    getById.mockImplementationOnce((asked) => {
      happen();
      return find?.(asked) as unknown;
    });
  };

  it('drops a list that was loading when another passenger signed in', async () => {
    meanwhile(() => user.next({ id: 'ben' }));
    expect(await ids()).toEqual([]);
    expect(await ids()).toEqual([]);
  });

  it('keeps what was added while a list was loading', async () => {
    meanwhile(() => {
      onServer['ana'].push(saved('STOP', 's2'));
      service.addFavorite({ ...service.convertStopAreaToAddressMap({ id: 's2' }), favoriteId: 'fav s2' });
    });
    await service.getFavorites();
    expect(service.getFavoriteId({ id: 's2' })).toBe('fav s2');
    service.removeFavorite('fav s2');
    expect(await ids()).toEqual(['s1', 'line:Ligne 1']);
  });

  it('offers tabs for the kinds that the passenger has, and opens the one chosen last', async () => {
    const shown = async (context?: FavoriteContext) =>
      (await service.getFavoritesTabs(context)).map(({ id, active }) => `${id}${active ? '*' : ''}`);
    expect(await shown()).toEqual(['ALL*']);
    tabs = { nearestHome: 'StopArea' };
    expect(await shown(FavoriteContext.MAP)).toEqual(['ALL', 'StopArea*']);
    onServer['ana'] = [saved('POI', 'p1')];
    expect(await shown(FavoriteContext.MAP)).toEqual(['ALL*', 'POI']);
  });
});
