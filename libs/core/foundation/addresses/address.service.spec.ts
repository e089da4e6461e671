/*
 * Checks trip labels, distance texts, the conversion of places, and the passenger's addresses.
 * UserAddressesService is not replaced, so calls run through it down to the mocked
 * UsersFetchService. The user is a signal that a test may overwrite or set to null; the setup
 * before each test restores it. The translator returns its key, and a single category of points of
 * interest is known.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AddressType, Equipment } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { aUser, provideUser } from '@core/foundation/passenger/user-state.fixture';
import type { UserState } from '@core/foundation/passenger/user-state';
import { I18nService } from '@core/foundation/language/i18n.service';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { AddressMapSource, AddressMapType, type AddressMap } from './address-map';
import { AddressService } from './address.service';
import type { Places } from './convert-place';
import { labelTrip } from './label-trip';

const { StopArea, Line, UserAddress, Geocoder, POI } = AddressMapType;
/**
 * A position in GeoJSON form. The stop below carries it to show that the result holds the bare
 * pair [5, 47].
 */
const point = { type: 'Point' as const, coordinates: [5, 47] as [number, number] };

const end = (name?: string, address?: string) => ({ name, address }) as AddressMap;
// If one end has no name, both ends use their address: 'Gare' in 'rue Haute' becomes 'rue Haute'
// beside a nameless 'rue Basse'. An end without an address, such as 'Ma position', keeps its name.
it.each([
  [end('Gare', 'rue Haute'), end('Port'), 'Gare - Port'],
  [end('', 'rue Haute'), end('', 'rue Basse'), 'rue Haute - rue Basse'],
  [end('Ma position'), end(undefined, 'rue Basse'), 'Ma position - rue Basse'],
  [end('Gare', 'rue Haute'), end(undefined, 'rue Basse'), 'rue Haute - rue Basse'],
])('names a trip from %j to %j "%s"', (departure, arrival, label) => expect(labelTrip({ departure, arrival })).toBe(label));

// Zero counts as no distance. The limit itself stays in metres, and 1049 / 1000 = 1.049 is cut to
// one decimal, '1.0 km'.
it.each([
  [0, null],
  [999.4, '999 m'],
  [1000, '1000 m'],
  [1049, '1.0 km'],
])('writes %d metres as %s', (distance, text) => expect(AddressService.formatDistance({ distance })).toBe(text));

describe('AddressService', () => {
  const users = { getAddresses: vi.fn(), createAddress: vi.fn(), associateAddressToType: vi.fn() };
  // Has no associations, so each test can add its own and still compare the result with this
  // object.
  const home = {
    ...{ id: 'a1', street: '4 rue Haute', streetLine2: null, zip: '39001', city: 'Ostrel', state: null, company: null },
    coordinates: [5, 47],
  };
  const me = signal<UserState | null>(null);
  let service: AddressService;

  beforeEach(() => {
    // Must come first, because it also drops the resolved values, which are set again below.
    vi.resetAllMocks();
    me.set(aUser({ addresses: [{ ...home, associations: [{ type: AddressType.HOME, isDefault: true }] }] }));
    users.getAddresses.mockResolvedValue({ data: { me: { addresses: [] } } });
    users.createAddress.mockResolvedValue({ data: { createUserAddress: { id: 'a2' } } });
    TestBed.configureTestingModule({
      providers: [
        { provide: UsersFetchService, useValue: users },
        provideUser(me),
        { provide: I18nService, useValue: { instant: (key: string) => key } },
        {
          provide: PoisStateService,
          useValue: { getValue: () => [{ id: 'pedralo/bikes', icon: 'bike.svg', type: 'mobility' }] },
        },
      ],
    });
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
  // The converted place carries the line's name at its top level and not within line, so the
  // expected line leaves it out.
  const { name: _name, ...drawnLine } = line;
  const stop = { id: 's1', name: 'Gare', coord: point, stopPoints: [{ equipments: [Equipment.WHEELCHAIR_BOARDING] }] };
  const bikes = { id: 'p1', name: 'Vélos', coord: [5, 48], distance: 120, data: { address: 'Parvis' } };

  // Each row ends with the fields expected besides type, source and defaultIti. The account
  // address joins street, zip and city and skips the parts that are null. The search hit has its
  // own type 'POI', yet the place stays a Geocoder one. The point of interest gets its icon and
  // mobility type from the entry 'pedralo/bikes', which is its source and category joined.
  it.each<[string, keyof Places, unknown, object]>([
    ['a stop', StopArea, stop, { id: 's1', name: 'Gare', coord: [5, 47], hasPMRAccess: true }],
    [
      'a line',
      Line,
      { ...line, slot: '2026-03-18T08:00+01:00' },
      { id: 'l1', name: 'Ligne 1', line: { ...drawnLine, slot: '2026-03-18T08:00+01:00' } },
    ],
    ['an address of the account', UserAddress, home, { coord: [5, 47], address: '4 rue Haute 39001 Ostrel' }],
    [
      'an address from the search',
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
  ])('converts %s into a place for the map', (_, type, place, own) => {
    // The fourth argument is left out, so the expected false also checks its default.
    const record = service.convertAddressForMap(place, type, AddressMapSource.Map);
    expect(record).toEqual({ type, source: 'Map', defaultIti: false, ...own });
  });

  it('finds the default address of a type, and makes a new address the default if there is none', async () => {
    expect(await service.getAddressUser(AddressType.HOME)).toMatchObject(home);
    expect(await service.getAddressUser(AddressType.WORK)).toBeNull();
    // HOME already has a default address, so the new one is not made default; WORK has none, so it
    // is.
    for (const type of [AddressType.HOME, AddressType.WORK]) await service.createUserAddress({ street: 'rue Basse' }, type);
    // Without a type the address is created but not associated, hence two associations for three
    // created addresses.
    await service.createUserAddress({ street: 'rue Basse' });
    const associated = users.associateAddressToType.mock.calls.map(([{ associations }]) => associations as unknown);
    expect(associated).toEqual([[{ type: 'HOME', isDefault: false }], [{ type: 'WORK', isDefault: true }]]);
    // Without a user the result is an empty list and null, not an error.
    me.set(null);
    expect([service.getAllAddress(), await service.getAddressUser(AddressType.HOME)]).toEqual([[], null]);
  });

  // The ids steer the data: 'default' marks an address as the default, and 'without' removes its
  // coordinates. 'default without place' does both, so it loses to the later 'default'.
  it.each([
    ['the default address', ['first', 'default'], 'default'],
    ['the first address if none is the default', ['first', 'second'], 'first'],
    ['a default address with coordinates rather than one without', ['default without place', 'default'], 'default'],
  ])('finds the address of a type: %s', async (_, ids, expected) => {
    const addresses = ids.map((id) => ({
      ...home,
      id,
      coordinates: id.includes('without') ? null : [5, 47],
      associations: [{ type: AddressType.HOME, isDefault: id.includes('default') }],
    }));
    me.set(aUser({ addresses }));
    expect(await service.getAddressUser(AddressType.HOME)).toMatchObject({ id: expected });
  });

  // The label is empty, so the fields must come from the raw address: municipality becomes city,
  // and countrySubdivision becomes state. The position turns into [5, 47], longitude first. The
  // hit names no country, yet the input has 'FR'.
  it('saves an address from the search in the account', async () => {
    const address = { streetName: 'rue Haute', municipality: 'Ostrel', postalCode: '39001', countrySubdivision: 'Jura' };
    const position = { lon: 5, lat: 47 };
    const hit = { label: '', type: 'Street', position, rawData: { type: 'Street', position, address } };
    const input = { street: 'rue Haute', city: 'Ostrel', zip: '39001', state: 'Jura', coordinates: [5, 47], countryCode: 'FR' };
    expect(await service.setAddressToAccountFromString(hit)).toEqual(input);
    expect(users.createAddress).toHaveBeenCalledWith({ input });
  });
});
