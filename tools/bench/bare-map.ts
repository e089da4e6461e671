/** What a page needs to draw the app's map without the app: the base map, the stations by type, and some lines. */
export interface BareMap {
  library: string;
  worker: string;
  style: string;
  center: [number, number];
  zoom: number;
  groups: { id: string; marker: string; points: [number, number][] }[];
  lines: { color: string; coordinates: [number, number][] }[];
}

type Library = typeof import('maplibre-gl');
type Bare = Window & { bare?: { library: Library; map?: InstanceType<Library['Map']> } };

/** Runs in the page. Loads the map library. */
export async function loadLibrary({ library: url, worker }: BareMap): Promise<void> {
  const library = (await import(url)) as Library;
  library.setWorkerUrl(worker);
  (window as Bare).bare = { library };
}

/** Runs in the page. Draws the map with as little code as the library allows. */
export function drawBareMap({ style, center, zoom, groups, lines }: BareMap): void {
  const { bare } = window as Bare;
  if (!bare) throw new Error('There is no library yet');
  const map = new bare.library.Map({ container: 'map', style, center, zoom, attributionControl: false });
  bare.map = map;
  const collect = (type: string, all: unknown[]) => ({
    type: 'geojson' as const,
    data: {
      type: 'FeatureCollection' as const,
      features: all.map((coordinates) => ({ type: 'Feature', properties: {}, geometry: { type, coordinates } })),
    } as never,
  });
  map.on('load', () => {
    for (const [index, { color, coordinates }] of lines.entries()) {
      const paint = { 'line-color': color, 'line-width': 6 };
      map.addLayer({ id: `line-${index}`, type: 'line', source: collect('LineString', [coordinates]), paint });
    }
    for (const { id, marker, points } of groups) {
      void map.loadImage(marker).then(({ data }) => {
        map.addImage(id, data);
        const layout = { 'icon-image': id, 'icon-size': 0.4, 'icon-allow-overlap': true, 'icon-ignore-placement': true };
        map.addLayer({ id, type: 'symbol', source: { ...collect('Point', points), cluster: true }, layout });
      });
    }
  });
}
