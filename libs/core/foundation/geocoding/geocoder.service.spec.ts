/*
 * Runs GeocoderService against a stubbed `fetch`, so that building the requests, joining the
 * answers and asking again are tested together. The stub notes each request in `asked`, then lets
 * `stops` or `addresses` answer, depending on the path. A test that needs a failing provider
 * replaces these two functions before it searches. The reverse search goes through Angular's HTTP
 * client instead, and is answered by its testing controller.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { I18nService } from '@core/foundation/language/i18n.service';
import { readAzureResult, type AzureResult } from './geocoder-result';
import { GeocoderService } from './geocoder.service';

/**
 * The coordinates are texts here, while the position expected of a result holds numbers: '2.5' has
 * to become 2.5.
 */
const stop = (name: string) => ({ name, embedded_type: 'stop_area', stop_area: { coord: { lon: '1', lat: '2.5' } } });
const street = (streetName: string): AzureResult => ({ type: 'Street', address: { streetName }, position: { lon: 3, lat: 4 } });
const times = <T>(count: number, make: (name: string) => T) => Array.from({ length: count }, (_, i) => make(`n${i}`));

// The spread is shallow, so the address of a row replaces the whole address of `street('')`.
// Spaces and commas count: a street without a town still ends in ", ".
it.each<[string, Partial<AzureResult>, string]>([
  [
    'a whole address',
    { address: { streetNumber: '4', streetName: 'rue Haute', postalCode: '39001', municipality: 'Ostrel', country: 'France' } },
    ' 4 rue Haute,  39001 Ostrel,  France',
  ],
  ['a street alone', { address: { streetName: 'rue Haute' } }, ' rue Haute, '],
  ['a town', { entityType: 'Municipality', address: { freeformAddress: 'Ostrel', countrySubdivision: 'Jura' } }, 'Ostrel, Jura'],
])('labels %s', (_, result, label) => expect(readAzureResult({ ...street(''), ...result }).label).toBe(label));

describe('GeocoderService', () => {
  let service: GeocoderService;
  let stops: (query: URL) => Promise<unknown>;
  let addresses: (query: URL) => Promise<unknown>;
  const asked: { url: URL; authorization?: string }[] = [];

  beforeEach(() => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The array is shared by the tests; emptied, it has the first request of the current test at
    // index 0.
    asked.length = 0;
    stops = () => Promise.resolve({ places: times(8, stop) });
    addresses = () => Promise.resolve({ results: times(5, street) });
    vi.stubGlobal('fetch', async (address: string, { headers }: { headers: { Authorization?: string } }) => {
      const url = new URL(address);
      asked.push({ url, authorization: headers.Authorization });
      // `stops` and `addresses` are read at each request, so a test can still replace them after
      // this setup. A rejection makes `fetch` itself reject, as a broken connection does.
      const answer = await (url.pathname === '/stops/south' ? stops : addresses)(url);
      return { ok: true, json: () => Promise.resolve(answer) };
    });
    // The coverage becomes part of the path: the stub answers with stops only after
    // `initialize('south', …)`.
    const geocoders = {
      navitiaSearch: 'https://x/stops/{coverage}?q={query}',
      azureSearch: 'https://x/search?key={token}&query={query}',
    };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: SETTINGS, useValue: { geocoders } },
        { provide: I18nService, useValue: { instant: () => 'Arrêt' } },
      ],
    });
    // The address ends in a slash because `reverse_address` appends its path directly.
    const env = { geocoders: { navitia: 'nav', azure: 'az' }, url_geocoder_api: 'https://x/' };
    TestBed.inject(EnvService).setEnv(env as EnvConfig);
    service = TestBed.inject(GeocoderService);
  });
  afterEach(() => vi.unstubAllGlobals());

  const labels = async (...search: Parameters<GeocoderService['search_address']>) =>
    (await service.search_address(...search)).map(({ label }) => label);

  it('lists at most ten results, stops before addresses, and no stops if not wanted', async () => {
    // Throws before anything is requested, so `asked` still begins with the search that follows:
    // stops at 0, addresses at 1.
    await expect(service.search_address('a')).rejects.toThrow();
    service.initialize('south', [5, 45]);
    // Eight stops leave room for two of the five addresses.
    expect(await labels('a')).toEqual([...times(8, (name) => name), ' n0, ', ' n1, ']);
    expect((await service.search_address('a'))[0].position).toEqual({ lon: 1, lat: 2.5 });
    expect(await labels('a', false)).toHaveLength(5);
    expect(asked[0].authorization).toBe(`Basic ${btoa('nav:')}`);
    expect(Object.fromEntries(asked[1].url.searchParams)).toEqual({
      key: 'az',
      query: 'a',
      countrySet: 'FR',
      lat: '45',
      lon: '5',
    });
  });

  it('finds addresses although the search for stops fails', async () => {
    service.initialize('south', [0, 45]);
    stops = () => Promise.reject(new Error('late'));
    expect(await labels('a')).toHaveLength(5);
    // Longitude 0 is also what `initialize` puts in for a missing one; no position is sent then.
    expect(asked[1].url.searchParams.has('lat')).toBe(false);
  });

  it('repeats the search for stops when its connection breaks', async () => {
    service.initialize('south', [5, 45]);
    const answer = stops;
    // Puts the working answer back before it rejects, so only the first request fails. Ten
    // results, 8 stops and 2 addresses, prove that the stops were asked for again.
    stops = () => {
      stops = answer;
      return Promise.reject(new TypeError('Failed to fetch'));
    };
    expect(await labels('a')).toHaveLength(10);
  });

  // Here the error is no TypeError, and the addresses yield nothing in either case. The eight
  // labels can therefore come only from a second request for stops.
  it.each([
    ['both providers are late', () => Promise.reject(new Error('late'))],
    ['the other provider finds nothing', async () => ({ results: [] })],
  ])('asks the provider of stops again when %s', async (_, answerAddresses) => {
    service.initialize('south', [0, 45]);
    const answer = stops;
    addresses = answerAddresses;
    stops = () => {
      stops = answer;
      return Promise.reject(new Error('late'));
    };
    expect(await labels('a')).toHaveLength(8);
  });

  it('rejects if no provider answers', async () => {
    service.initialize('south', [0, 45]);
    stops = addresses = () => Promise.reject(new Error('late'));
    await expect(service.search_address('a')).rejects.toThrow();
  });

  // Case and accents don't matter, and each "arrêt" goes if the text begins with one; the spaces
  // around it stay. "Mon arrêt" begins otherwise and is sent whole. The last row checks that signs
  // with a meaning in URLs arrive unchanged.
  it.each([
    ['Arrêt Opéra arrêt', ' Opéra '],
    ['ARRET Hôtel de Ville', ' Hôtel de Ville'],
    ['Mon arrêt', 'Mon arrêt'],
    ['a & b #3?', 'a & b #3?'],
  ])('removes the word "stop" from a search: "%s" is sent as "%s"', async (text, sent) => {
    service.initialize('south', [5, 45]);
    await service.search_address(text, false);
    expect(asked[0].url.searchParams.get('query')).toBe(sent);
  });

  it('asks for the address of a position, latitude first', async () => {
    // Not awaited yet: the request is sent at once, but the promise settles only after `flush`.
    const answer = service.reverse_address(10, 20);
    const http = TestBed.inject(HttpTestingController);
    http.expectOne(({ url }) => new URL(url).searchParams.get('query') === '20,10').flush({ addresses: [] });
    expect(await answer).toEqual({ addresses: [] });
  });
});
