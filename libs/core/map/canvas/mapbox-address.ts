const SCHEME = 'mapbox://';

/** Translates the addresses in a style of Mapbox, which MapLibre can't load. Other addresses stay as they are. */
export function translateAddress(address: string, token: string): string {
  if (!address.startsWith(SCHEME)) return address;
  const path = address.slice(SCHEME.length);
  const access = `access_token=${token}`;
  if (path.startsWith('fonts/')) return `https://api.mapbox.com/${path.replace('/', '/v1/')}?${access}`;
  const [, sprite, file] = /^sprites\/(.+?)((?:@2x)?\.\w+)$/.exec(path) ?? [];
  if (sprite) return `https://api.mapbox.com/styles/v1/${sprite}/sprite${file}?${access}`;
  return `https://api.mapbox.com/v4/${path}.json?secure&${access}`; // "secure" asks for tiles by https
}
