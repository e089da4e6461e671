/*
 * Runs the favourites service with its real look-up of places, against a small server kept in
 * memory. Each test changes what the server holds or how it answers, lets the requests finish, and
 * then reads stars, lists and calls. The first list is loaded before a test starts, so a later
 * change on the server is unknown to the service until something makes it load again. The two
 * subjects stand for the clock: one for its ticks, the other for the app's return into view.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { DeparturesFetchService } from '@core/api/departures/departures-fetch.service';
import { FavoritesFetchService } from '@core/api/favorites/favorites-fetch.service';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { ClockService } from '@core/foundation/language/clock.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { FavoriteContext } from './favorite-kinds';
import { FavoritesService } from './favorites.service';

const { StopArea, Line, POI, Itinerary } = AddressMapType;
/**
 * Builds a record as the server returns it. Its id follows from the value, as in the stub of
 * `create`, so a test knows which id a removal has to send: 's1' gives 'fav s1'.
 */
const saved = (ptObject: string, value: string, more: object = {}) => ({
  id: `fav ${value}`,
  ptObject,
  fullValue: { value, label: `label ${value}`, ...more },
});
/**
 * The same stop as ana's saved 's1', so its star is on from the start.
 */
const gare = { id: 's1', name: 'Gare', coord: [5, 47] };
const line = { id: 'l1', name: 'Ligne 1', code: '1', color: 'd6246e', textColor: 'ffffff' };
const trip = { departure: { name: 'A' } as AddressMap, arrival: { name: 'B' } as AddressMap };
/**
 * Source and category together, 'pedralo/bikes', are the id under which the stubbed categories
 * hold the icon.
 */
const bikes = { id: 'p1', name: 'Vélos', coord: [5, 48], poiCategory: { source: 'pedralo', category: 'bikes' } };

describe('FavoritesService', () => {
  const create = vi.fn();
  const remove = vi.fn();
  const getAll = vi.fn();
  const getById = vi.fn();
  const getStopAreas = vi.fn();
  const tick = new Subject<void>();
  const returns = new Subject<void>();
  let onServer: Record<string, ReturnType<typeof saved>[]>;
  let tabs: object | null;
  let passenger: ReturnType<typeof aPassenger>;
  let service: FavoritesService;

  /** Waits until all pending requests are answered. */
  const settle = async () => {
    // One round isn't enough, because requests follow from each other: the places can be looked up
    // only once the saved list is there. Each round runs the effects that start requests, then
    // lets the answers arrive.
    for (let round = 0; round < 4; round++) {
      TestBed.tick();
      await new Promise((done) => setTimeout(done));
    }
  };
  // getFavorites() registers effects, so it can't be called outside an injection context.
  const list = (type?: AddressMapType) => TestBed.runInInjectionContext(() => service.getFavorites(() => type));
  // Undefined means that the list isn't known yet or failed; an empty array means that there is
  // nothing to show. The tests rely on the difference.
  const names = ({ value }: ReturnType<typeof list>) => value()?.map(({ id }) => id);

  beforeEach(async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    passenger = aPassenger('ana');
    tabs = null;
    // Each passenger who is signed in needs an entry, even an empty one, because the stub of
    // `getAll` reads its length.
    onServer = { ana: [saved('STOP', 's1'), saved('LINE', 'Ligne 1')], ben: [] };
    // The reset also drops single answers that an earlier test queued but didn't use.
    getAll.mockReset().mockImplementation(async (asked: { userId: string; offset: number; limit: number }) => {
      const all = onServer[asked.userId];
      // With 51 favourites and pages of 25, the offsets 0 and 25 have a next page (51 > 25, 51 >
      // 50) and 50 has none (51 < 75).
      const pagination = { hasNextPage: all.length > asked.offset + asked.limit };
      const favorites = all.slice(asked.offset, asked.offset + asked.limit);
      return { data: { user: { favorites: { favorites, pagination } } } };
    });
    create.mockReset().mockImplementation(async ({ input }: { input: ReturnType<typeof saved> & { userId: string } }) => {
      onServer[input.userId].push({ ...input, id: `fav ${input.fullValue.value}` });
      return { data: { createFavorite: { id: `fav ${input.fullValue.value}` } } };
    });
    remove.mockReset().mockImplementation(async ({ deleteBookmarkId }: { deleteBookmarkId: string }) => {
      onServer['ana'] = onServer['ana'].filter(({ id }) => id !== deleteBookmarkId);
    });
    getById.mockReset().mockImplementation(async ({ stopAreaId: id }: { stopAreaId: string }) => {
      // Null is a valid answer, that the stop no longer exists. It isn't a failure, so it isn't
      // asked again on a tick.
      const stopArea = id === 'gone' ? null : { id, name: `stop ${id}`, coord: { coordinates: [5, 47] } };
      return { data: { network: { navitia: { stopArea } } } };
    });
    const getAllCached = async ({ search }: { search: string }) => {
      // 'Ligne 10' comes first on purpose: taking the first answer would give the wrong line for
      // 'Ligne 1'.
      const lines = search === 'Ligne 99' ? [] : ['Ligne 10', 'Ligne 1'].map((name) => ({ id: `line:${name}`, name }));
      return { data: { network: { navitia: { lines: { lines } } } } };
    };
    TestBed.configureTestingModule({
      providers: [
        ...passenger.providers,
        { provide: FavoritesFetchService, useValue: { getAll, create, delete: remove } },
        { provide: StopsFetchService, useValue: { getById } },
        { provide: DeparturesFetchService, useValue: { getStopAreas } },
        { provide: LinesFetchService, useValue: { getAllCached, getAll: getAllCached } },
        { provide: LocalDbService, useValue: { get: async () => tabs } },
        { provide: ClockService, useValue: { tick, returns } },
        { provide: PoisStateService, useValue: { current: () => [{ id: 'pedralo/bikes', icon: 'bike.svg' }] } },
      ],
    });
    service = TestBed.inject(FavoritesService);
    await settle();
  });

  it('returns each saved favourite as its place, without those that no longer exist', async () => {
    onServer['ana'] = [
      saved('STOP', 's1'),
      saved('STOP', 'gone'),
      saved('LINE', 'Ligne 1'),
      saved('LINE', 'Ligne 99'),
      saved('POI', 'p1', { type: 'bikes', source: 'pedralo', coords: [5, 48] }),
      saved('ITINERARY', 'A - B'),
    ];
    // The list was already loaded in beforeEach, so the new records need a refresh to be seen.
    service.getSaved().refresh();
    const [all, lines] = [list(), list(Line)];
    await settle();
    const common = { source: 'Favorite', defaultIti: false };
    const found = { id: 'line:Ligne 1', name: 'Ligne 1' };
    const poiCategory = { source: 'pedralo', category: 'bikes', icon: 'bike.svg' };
    // Six records give four places: the stop 'gone' and 'Ligne 99' are left out. The station and
    // the trip come from their own records, without a look-up.
    expect(all.value()).toEqual([
      { ...common, type: 'StopArea', id: 's1', name: 'stop s1', coord: [5, 47] },
      { ...common, type: 'Line', ...found, line: found, fullValue: { value: 'Ligne 1', label: 'label Ligne 1' } },
      { ...common, type: 'POI', id: 'p1', name: 'label p1', coord: [5, 48], poiCategory },
      { ...common, type: 'ITINERARY', id: 'fav A - B', fullValue: { value: 'A - B', label: 'label A - B' } },
    ]);
    expect(names(lines)).toEqual(['line:Ligne 1']);
  });

  it('loads the favourites again when the app returns, at most once a minute', async () => {
    await settle();
    const returnAfter = async (ms: number) => {
      // Date.now() on the right already returns the time set by the call before, so the steps add
      // up: 59, 60 and 119 seconds after the start.
      vi.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);
      returns.next();
      await settle();
      return service.isFavorite(gare, StopArea);
    };
    onServer['ana'] = [];
    // After 59 seconds the star still shows the old list. One second later the minute is over and
    // the empty list arrives.
    expect(await returnAfter(59_000)).toBe(true);
    expect(await returnAfter(1_000)).toBe(false);
    onServer['ana'] = [saved('STOP', 's1')];
    // The minute counts from the last load, at 60 seconds, so the stop that was saved again isn't
    // seen yet at 119.
    expect(await returnAfter(59_000)).toBe(false);
  });

  it('shows the other favourites if one can’t be loaded, and retries that one', async () => {
    onServer['ana'] = [saved('STOP', 's1'), saved('STOP', 's2')];
    service.getSaved().refresh();
    await settle();
    // Look-ups start in the order of the favourites, so the single failure hits 's1'. It has no
    // coordinates to fall back on.
    getById.mockRejectedValueOnce(new Error('lost'));
    const stops = list(StopArea);
    await settle();
    // One place found is enough for 'loaded'. The star of 's1' stays on, because it depends on the
    // saved record and not on its place.
    expect([names(stops), stops.state(), service.isFavorite(gare, StopArea)]).toEqual([['s2'], 'loaded', true]);
    tick.next();
    await settle();
    expect(names(stops)).toEqual(['s1', 's2']);
  });

  it('leaves out a favourite stop that the gateway refuses only if it is no longer listed at its position', async () => {
    onServer['ana'] = [saved('STOP', 's1', { coords: [5, 47] })];
    service.getSaved().refresh();
    // The name marks the error as an answer of the gateway. Only then does the look-up go on with
    // the coordinates.
    getById.mockRejectedValue(Object.assign(new Error('unknown'), { name: 'CombinedGraphQLErrors' }));
    const stopsAround = (...ids: string[]) => ({
      data: { network: { navitia: { stopAreas: { stopAreas: ids.map((id) => ({ id, coord: { coordinates: [5, 47] } })) } } } },
    });
    // Three look-ups by position, one for each step below: the first fails, the second finds only
    // another stop, the third finds 's1' again.
    getStopAreas
      .mockRejectedValueOnce(new Error('no timetable'))
      .mockResolvedValueOnce(stopsAround('s2'))
      .mockResolvedValueOnce(stopsAround('s1'));
    const stops = list(StopArea);
    await settle();
    expect([names(stops), stops.state()]).toEqual([undefined, 'failed']);
    // The saved list is there, so more() repeats the look-up of places and not the list.
    stops.more();
    await settle();
    expect([names(stops), stops.state()]).toEqual([[], 'loaded']);
    // A place that wasn't found is kept as null, which counts as missing, so the app's return
    // looks it up again.
    returns.next();
    await settle();
    expect(names(stops)).toEqual(['s1']);
  });

  it('loads favourites again after a failure', async () => {
    getAll.mockRejectedValueOnce(new Error('lost'));
    // Favourites belong to a network too. Choosing another one starts a new load, which meets the
    // failure queued above.
    passenger.current.set({ id: 'aubrane' });
    const stops = list(StopArea);
    await settle();
    // The names are undefined and not empty: after a failure, nobody may be told that they have no
    // favourites.
    expect([stops.state(), names(stops)]).toEqual(['failed', undefined]);
    tick.next();
    await settle();
    expect(names(stops)).toEqual(['s1']);
    expect(getAll).toHaveBeenLastCalledWith(expect.objectContaining({ search: { network: { eq: 'aubrane' } } }));
  });

  it('loads all pages of favourites', async () => {
    onServer['ana'] = Array.from({ length: 51 }, (_, i) => saved('STOP', `s${i}`));
    // The pages have 25 entries, so this takes three requests, the last for a single favourite.
    expect(await service.getUserFavorites()).toHaveLength(51);
  });

  // Each row holds a title, the tapped place, its type, and the kind and value expected on the
  // server. None of these places is among ana's favourites at the start, so the first tap adds.
  it.each([
    ['a stop by its id', { ...gare, id: 's9' }, StopArea, 'STOP', { value: 's9', label: 'Gare', coords: [5, 47] }],
    ['a line by its name', { ...line, name: 'Ligne 9' }, Line, 'LINE', { value: 'Ligne 9', label: 'Ligne 9' }],
    ['a station', bikes, POI, 'POI', { value: 'p1', label: 'Vélos', coords: [5, 48], type: 'bikes', source: 'pedralo' }],
    ['a trip by its label', trip, Itinerary, 'ITINERARY', { value: 'A - B', label: 'A - B', ...trip }],
  ])('saves %s, and removes it at the next tap, even a quick one', async (_, place, type, ptObject, fullValue) => {
    const all = list(type);
    const stars = () => [service.isFavorite(place, type), all.value()?.length];
    await settle();
    // The count before differs: ana already has one stop and one line, but no station or trip.
    const [, before = 0] = stars() as [boolean, number];
    const first = service.setFavoriteAddress(place, type);
    // Read without waiting: the tap is noted before the first request. The tapped place is
    // remembered as well, so its row needs no look-up.
    expect(stars()).toEqual([true, before + 1]);
    const second = service.setFavoriteAddress(place, type);
    expect(stars()).toEqual([false, before]);
    // The changes are sent one after another. The removal therefore starts from the list that
    // holds the created record, and knows its id.
    await Promise.all([first, second]);
    const { value } = fullValue;
    expect(create).toHaveBeenCalledExactlyOnceWith({ input: { network: 'ostrel', userId: 'ana', ptObject, value, fullValue } });
    expect(remove).toHaveBeenCalledExactlyOnceWith({ deleteBookmarkId: `fav ${value}` });
    await settle();
    expect(stars()).toEqual([false, before]);
  });

  it('shows a renamed line as a favourite, and removes the saved one', async () => {
    // No line is called 'Ligne' any more; the look-up gives 'Ligne 10' for it. The saved record
    // keeps the former name.
    onServer['ana'] = [saved('LINE', 'Ligne')];
    service.getSaved().refresh();
    const lines = list(Line);
    await settle();
    const found = { id: 'line:Ligne 10', name: 'Ligne 10' };
    // The second place has only the new name, whose key isn't saved. It is recognised by the
    // line's id.
    expect([lines.value()?.[0], found].map((place) => service.isFavorite(place!, Line))).toEqual([true, true]);
    await service.setFavoriteAddress(found, Line);
    await settle();
    // The tap has to remove the record with the former name. If the line were taken for a new one,
    // `create` would be called and the old record would stay.
    expect([create.mock.calls.length, onServer['ana'], names(lines)]).toEqual([0, [], []]);
  });

  it('resets the star of a favourite that couldn’t be saved, and no other', async () => {
    // Changes are sent in the order of the taps, so the refusal hits 's2'.
    create.mockRejectedValueOnce(new Error('refused'));
    const [refused, kept] = ['s2', 's3'].map((id) => ({ ...gare, id }));
    const taps = [refused, kept].map((stop) => service.setFavoriteAddress(stop, StopArea));
    const stars = () => [refused, kept].map((stop) => service.isFavorite(stop, StopArea));
    expect(stars()).toEqual([true, true]);
    expect(await taps[0]).toBe(false);
    // Only the tap on 's2' is taken back. That on 's3' still waits for its own answer and keeps
    // its star on.
    expect(stars()).toEqual([false, true]);
    await taps[1];
    await settle();
    expect(stars()).toEqual([false, true]);
  });

  it('keeps the row of a favourite in its place until it is removed', async () => {
    const stops = list(StopArea);
    await settle();
    const gone = service.setFavoriteAddress(gare, StopArea, false);
    // The star goes off with the tap, but the row comes from the saved list, which changes only
    // when the removal is done.
    expect([service.isFavorite(gare, StopArea), service.isChanging(gare, StopArea), names(stops)]).toEqual([false, true, ['s1']]);
    await gone;
    await settle();
    expect([service.isChanging(gare, StopArea), names(stops)]).toEqual([false, []]);
  });

  it('sends no change that was already made on another device', async () => {
    // Changed without a refresh: the service still believes that 's1' is saved and 's2' isn't.
    // Before it sends a change, it loads the list and finds both wishes already met.
    onServer['ana'] = [saved('STOP', 's2')];
    await service.setFavoriteAddress({ ...gare, id: 's2' }, StopArea);
    await service.setFavoriteAddress(gare, StopArea, false);
    expect([create.mock.calls, remove.mock.calls]).toEqual([[], []]);
    expect([service.isFavorite({ id: 's2' }, StopArea), service.isFavorite(gare, StopArea)]).toEqual([true, false]);
  });

  it('neither shows nor saves the former passenger’s favourites for the next one', async () => {
    const stops = list(StopArea);
    // Taken beforehand, so that the replacement for one call can still save as usual.
    const save = create.getMockImplementation()!;
    // The passenger changes while the first favourite is being sent. The second is still waiting
    // its turn and must not be sent at all, hence a single call below.
    create.mockImplementationOnce((asked) => (passenger.owner.set('ben'), save(asked) as unknown));
    await Promise.all(['s2', 's3'].map((id) => service.setFavoriteAddress({ ...gare, id }, StopArea)));
    await settle();
    expect([names(stops), create.mock.calls.length, service.isFavorite(gare, StopArea)]).toEqual([[], 1, false]);
    passenger.owner.set(undefined);
    // Clears only the calls made so far; the stub keeps answering.
    getAll.mockClear();
    await settle();
    // Without a passenger the list is empty rather than unknown, and the server isn't asked.
    expect([names(stops), getAll.mock.calls]).toEqual([[], []]);
  });

  it('has a tab for each type of favourite, and opens the one chosen last', async () => {
    const shown = async (context?: FavoriteContext) =>
      (await service.getFavoritesTabs(context)).map(({ id, active }) => `${id}${active ? '*' : ''}`);
    expect(await shown()).toEqual(['ALL*']);
    tabs = { nearestHome: 'StopArea' };
    // Ana also has a line, but the map has no filter for lines.
    expect(await shown(FavoriteContext.MAP)).toEqual(['ALL', 'StopArea*']);
    onServer['ana'] = [saved('POI', 'p1')];
    // The stored tab has no stop left to show, so "all" is active again. The tabs ask the server
    // on each call and need no refresh.
    expect(await shown(FavoriteContext.MAP)).toEqual(['ALL*', 'POI']);
  });
});
