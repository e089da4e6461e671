import { TestBed } from '@angular/core/testing';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { AddressType, Equipment } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AuthService } from '@core/identity/token/auth.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserService } from '@core/identity/user/user.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { AddressMapSource, AddressMapType, type AddressMap } from './address-map';
import { AddressService } from './address.service';
import type { Places } from './convert-place';
import { labelTrip } from './label-trip';

const { StopArea, Line, UserAddress, Geocoder, POI } = AddressMapType;
const point = { type: 'Point' as const, coordinates: [5, 47] as [number, number] };

const end = (name?: string, address?: string) => ({ name, address }) as AddressMap;
it.each([
  [end('Gare', 'rue Haute'), end('Port'), 'Gare - Port'],
  [end('', 'rue Haute'), end('', 'rue Basse'), 'rue Haute - rue Basse'],
  [end('Ma position'), end(undefined, 'rue Basse'), 'Ma position - rue Basse'],
  [end('Gare', 'rue Haute'), end(undefined, 'rue Basse'), 'rue Haute - rue Basse'],
])('names a trip from %j to %j "%s"', (departure, arrival, label) => expect(labelTrip({ departure, arrival })).toBe(label));

it.each([
  [0, null],
  [999.4, '999 m'],
  [1000, '1000 m'],
  [1049, '1.0 km'],
])('writes %d metres as %s', (distance, text) => expect(AddressService.formatDistance({ distance })).toBe(text));

describe('AddressService', () => {
  const favorites = { create: vi.fn(), delete: vi.fn(), getAll: vi.fn() };
  const users = { createAddress: vi.fn(), associateAddressToType: vi.fn() };
  const home = { id: 'a1', street: '4 rue Haute', zip: '39001', city: 'Ostrel', coordinates: [5, 47] };
  let session = 0;
  let me: { id: string; addresses: object[] } | null;
  let list: FavoritesService;
  let service: AddressService;

  beforeEach(() => {
    vi.resetAllMocks();
    me = { id: 'ana', addresses: [{ ...home, associations: [{ type: AddressType.HOME, isDefault: true }] }] };
    favorites.create.mockImplementation(async () => ({
      data: { createFavorite: { id: `fav${favorites.create.mock.calls.length}` } },
    }));
    favorites.getAll.mockResolvedValue({ data: { user: { favorites: { favorites: [], pagination: {} } } } });
    users.createAddress.mockResolvedValue({ data: { createUserAddress: { id: 'a2' } } });
    TestBed.configureTestingModule({
      providers: [
        { provide: FavoritesFetchService, useValue: favorites },
        { provide: StopsFetchService, useValue: {} },
        { provide: LinesFetchService, useValue: {} },
        { provide: UsersFetchService, useValue: users },
        { provide: TokenStoreService, useValue: { owner: () => me?.id } },
        { provide: UserService, useValue: { current: () => me, getState: () => [me], getAddresses: async () => me } },
        {
          provide: AuthService,
          useValue: {
            followSession:
              (begun = session) =>
              () =>
                begun === session,
          },
        },
        { provide: NetworkService, useValue: { current: () => ({ id: 'ostrel' }), getState: () => [null] } },
        { provide: I18nService, useValue: { instant: (key: string) => key } },
        {
          provide: PoisStateService,
          useValue: { getValue: () => [{ id: 'pedralo/bikes', icon: 'bike.svg', type: 'mobility' }] },
        },
      ],
    });
    list = TestBed.inject(FavoritesService);
    service = TestBed.inject(AddressService);
  });

  const line = {
    id: 'l1',
    name: 'Ligne 1',
    code: '1',
    color: 'd6246e',
    textColor: 'ffffff',
    commercialMode: { id: 'BUS', name: 'Bus' },
  };
  const { name: _name, ...drawnLine } = line;
  const stop = { id: 's1', name: 'Gare', coord: point, stopPoints: [{ equipments: [Equipment.WHEELCHAIR_BOARDING] }] };
  const bikes = { id: 'p1', name: 'Vélos', coord: [5, 48], distance: 120, data: { address: 'Parvis' } };

  it.each<[string, keyof Places, unknown, object]>([
    ['a stop', StopArea, stop, { id: 's1', name: 'Gare', coord: [5, 47], hasPMRAccess: true, isFavorite: true }],
    [
      'a line',
      Line,
      { ...line, stringTimeFilter: '8h / 10h' },
      { id: 'l1', name: 'Ligne 1', line: { ...drawnLine, timeFilter: '8h / 10h' } },
    ],
    ['an address of the account', UserAddress, home, { coord: [5, 47], address: '4 rue Haute 39001 Ostrel' }],
    [
      'an address found',
      Geocoder,
      { label: ' rue Haute, ', position: { lon: 5, lat: 47 }, type: 'POI', poi: { name: 'Halles' } },
      { coord: [5, 47], address: ' rue Haute, ', geocoderPoi: { name: 'Halles' } },
    ],
    [
      'a point of interest',
      POI,
      { ...bikes, poiCategory: { source: 'pedralo', category: 'bikes', displayDistanceMin: 12 } },
      {
        ...bikes,
        address: 'Parvis',
        poiCategory: { source: 'pedralo', category: 'bikes', icon: 'bike.svg', mobilityType: 'mobility', displayDistanceMin: 12 },
      },
    ],
    ['no place', UserAddress, null, {}],
  ])('converts %s', async (_, type, place, own) => {
    list.addFavorite({ id: 's1', type: StopArea, source: AddressMapSource.Favorite });
    list.addFavorite({ id: 'l1', type: POI, source: AddressMapSource.Favorite });
    const record = await service.convertAddressForMap(place, type, AddressMapSource.Map);
    expect(record).toEqual({ type, source: 'Map', defaultIti: false, isFavorite: false, ...own });
  });

  it('converts a place whose favourites cannot be had', async () => {
    favorites.getAll.mockRejectedValue(new Error('no network'));
    expect(await service.convertAddressForMap(stop, StopArea, AddressMapSource.Map)).toMatchObject({
      id: 's1',
      isFavorite: false,
    });
  });

  it.each([
    ['a stop by its id', stop, StopArea, 'STOP', { value: 's1', label: 'Gare', coords: point }],
    ['a line by its name', line, Line, 'LINE', { value: 'Ligne 1', label: 'Ligne 1', mode: 'BUS' }],
    [
      'a point of interest with its category',
      { ...bikes, poiCategory: { source: 'pedralo', category: 'bikes' } },
      POI,
      'POI',
      { value: 'p1', label: 'Vélos', coords: [5, 48], type: 'bikes', source: 'pedralo' },
    ],
  ])('saves %s, and removes it at the next tap, however soon', async (_, place, type, ptObject, fullValue) => {
    const taps = [service.setFavoriteAddress(place, type), service.setFavoriteAddress(place, type)];
    await taps[0];
    expect(favorites.create).toHaveBeenCalledExactlyOnceWith({
      input: { network: 'ostrel', userId: 'ana', ptObject, value: fullValue.value, fullValue },
    });
    expect(await list.getFavorites()).toMatchObject([{ id: place.id, type, name: place.name, favoriteId: 'fav1' }]);
    await taps[1];
    expect(favorites.delete).toHaveBeenCalledExactlyOnceWith({ deleteBookmarkId: 'fav1' });
    expect(await list.getFavorites()).toEqual([]);
  });

  it('changes the list only when the server has agreed', async () => {
    favorites.create.mockRejectedValueOnce(new Error('no network'));
    await expect(service.setFavoriteAddress(stop, StopArea)).rejects.toThrow('no network');
    expect(await list.getFavorites()).toEqual([]);
    await service.setFavoriteAddress(stop, StopArea);
    expect(await list.getFavorites()).toHaveLength(1);
  });

  const kept = { id: 'fav1', ptObject: 'POI', fullValue: { value: 'p1' } };
  const keeps = (...list: object[]) => ({ data: { user: { favorites: { favorites: list, pagination: {} } } } });

  it('keeps a favourite whose star was drawn, empty, before it was known', async () => {
    favorites.getAll.mockResolvedValue(keeps(kept));
    await service.setFavoriteAddress(bikes, POI, true);
    expect([favorites.create, favorites.delete].map(({ mock }) => mock.calls)).toEqual([[], []]);
  });

  it('saves no second one of a line that could not be looked up', async () => {
    favorites.getAll.mockResolvedValue(keeps({ id: 'fav1', ptObject: 'LINE', fullValue: { value: line.name } }));
    expect(await list.getFavorites()).toEqual([]);
    await service.setFavoriteAddress(line, Line);
    expect(favorites.create).not.toHaveBeenCalled();
    expect(list.getFavoriteId(line)).toBe('fav1');
  });

  it('lets go of a favourite that another device has removed, but of no other', async () => {
    favorites.getAll.mockResolvedValue(keeps(kept));
    favorites.delete.mockRejectedValue(new Error('refused'));
    await expect(service.setFavoriteAddress(bikes, POI)).rejects.toThrow('refused');
    expect(await list.getFavorites()).toHaveLength(1);
    favorites.getAll.mockResolvedValue(keeps());
    await service.setFavoriteAddress(bikes, POI);
    expect(await list.getFavorites()).toEqual([]);
  });

  it('leaves nothing to the next passenger when the server agrees late, nor saves what still waited', async () => {
    const answer = favorites.create.getMockImplementation();
    favorites.create.mockImplementationOnce(() => (session++, answer?.()) as unknown);
    await Promise.all([service.setFavoriteAddress(stop, StopArea), service.setFavoriteAddress(stop, StopArea)]);
    expect(favorites.create).toHaveBeenCalledOnce();
    expect(await list.getFavorites()).toEqual([]);
  });

  it('finds the default address of a type, and makes a first one the default', async () => {
    expect(await service.getAddressUser(AddressType.HOME)).toMatchObject(home);
    expect(await service.getAddressUser(AddressType.WORK)).toBeNull();
    for (const type of [AddressType.HOME, AddressType.WORK]) await service.createUserAddress({ street: 'rue Basse' }, type);
    await service.createUserAddress({ street: 'rue Basse' });
    const associated = users.associateAddressToType.mock.calls.map(([{ associations }]) => associations as unknown);
    expect(associated).toEqual([[{ type: 'HOME', isDefault: false }], [{ type: 'WORK', isDefault: true }]]);
    me = null;
    expect([service.getAllAddress(), await service.getAddressUser(AddressType.HOME)]).toEqual([[], null]);
  });

  it('saves an address that was found', async () => {
    const address = { streetName: 'rue Haute', municipality: 'Ostrel', postalCode: '39001', countrySubdivision: 'Jura' };
    const position = { lon: 5, lat: 47 };
    const hit = { label: '', type: 'Street', position, rawData: { type: 'Street', position, address } };
    const input = { street: 'rue Haute', city: 'Ostrel', zip: '39001', state: 'Jura', coordinates: [5, 47], countryCode: 'FR' };
    expect(await service.setAddressToAccountFromString(hit)).toEqual(input);
    expect(users.createAddress).toHaveBeenCalledWith({ input });
  });
});
