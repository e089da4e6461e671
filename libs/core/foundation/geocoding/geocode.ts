import { readAzureResult, readNavitiaPlace, type AzureResult, type GeocoderResult, type NavitiaPlace } from './geocoder-result';

/** Limit for each provider at the first attempt: the results of the others don't wait longer for a slow one. */
const TIMEOUT_MS = 1000;
/** Limit for each provider at the second attempt, after the first one has found nothing. */
const PATIENCE_MS = 15_000;
const MAX_RESULTS = 10;

interface NavitiaOptions {
  apiKey: string;
  coverage: string;
}

interface AzureOptions {
  apiKey: string;
  /** The country, centre and radius in metres that the search prefers. */
  countrySet?: string;
  position?: { lat: number; lon: number };
  radius?: number | null;
}

export type Geocoder = { /** Still holds "{query}". */ urlSearch: string } & (
  ({ provider: 'NAVITIA'; type: string[] } & NavitiaOptions) | ({ provider: 'AZURE' } & AzureOptions)
);

export function createGeocoderNavitia(options: NavitiaOptions, template: string): Geocoder {
  if (!options.apiKey) throw new Error('apiKey is required !');
  if (!options.coverage) throw new Error('coverage is required !');
  return { ...options, provider: 'NAVITIA', type: ['stop_area'], urlSearch: fill(template, 'coverage', options.coverage) };
}

export function createGeocoderAzure(options: AzureOptions, template: string): Geocoder {
  const { apiKey, countrySet, position, radius } = options;
  if (!apiKey) throw new Error('apiKey is required !');
  const bias = [
    countrySet ? `&countrySet=${countrySet}` : '',
    position?.lat && position.lon ? `&lat=${position.lat}&lon=${position.lon}` : '',
    radius ? `&radius=${radius}` : '',
  ].join('');
  return { ...options, provider: 'AZURE', urlSearch: fill(template, 'token', apiKey) + bias };
}

/**
 * Asks all providers at once, and joins what they find. A provider that fails or is late is left out. If nothing was found and
 * one of them has failed, all are asked again with more time. Rejects if none answers.
 */
export async function geocode(geocoders: Geocoder[], query: string): Promise<GeocoderResult[]> {
  if (!Array.isArray(geocoders)) throw new Error('error Array Geocoder is required !');
  if (geocoders.some((geocoder) => !geocoder?.urlSearch)) throw new Error('error URL is required !');
  const ask = (limitMs: number) =>
    Promise.all(
      geocoders.map((geocoder) =>
        searchOnceMore(geocoder, query, limitMs).catch((error: unknown) => {
          console.warn(error instanceof Error ? error.message : error);
          return null;
        }),
      ),
    );
  let lists = await ask(TIMEOUT_MS);
  if (!lists.every(Boolean) && !lists.some((list) => list?.length)) lists = await ask(PATIENCE_MS);
  if (!lists.some(Boolean)) throw new Error('No provider has answered');
  return lists.flatMap((list) => list ?? []).slice(0, MAX_RESULTS);
}

/**
 * Sends a request again if its connection breaks at once, as often happens after a tunnel. Without the answer of one provider,
 * the list would lack all stops.
 */
const searchOnceMore: typeof search = (...asked) =>
  search(...asked).catch((error: unknown) => {
    if (error instanceof TypeError) return search(...asked);
    throw error;
  });

async function search({ provider, urlSearch, apiKey }: Geocoder, query: string, limitMs: number): Promise<GeocoderResult[]> {
  const headers: HeadersInit = provider === 'NAVITIA' ? { Authorization: `Basic ${btoa(`${apiKey}:`)}` } : {};
  const response = await fetch(fill(urlSearch, 'query', query), { headers, signal: AbortSignal.timeout(limitMs) });
  if (!response.ok) throw new Error(`${provider}: ${response.status}`);
  const answer = (await response.json()) as { places?: NavitiaPlace[]; results?: AzureResult[] };
  return provider === 'NAVITIA' ? (answer.places ?? []).map(readNavitiaPlace) : (answer.results ?? []).map(readAzureResult);
}

const fill = (template: string, name: string, value: string) => template.replace(`{${name}}`, encodeURIComponent(value));
