/*
 * Checks the translated address for tile sets, sprites in both resolutions, and fonts.
 */
import { translateAddress } from './mapbox-address';

it.each([
  ['mapbox://mapbox.streets-v8,mapbox.terrain-v2', '/v4/mapbox.streets-v8,mapbox.terrain-v2.json?secure&access_token=pk.1'],
  ['mapbox://sprites/user/style/key.json', '/styles/v1/user/style/key/sprite.json?access_token=pk.1'],
  ['mapbox://sprites/user/style/key@2x.png', '/styles/v1/user/style/key/sprite@2x.png?access_token=pk.1'],
  ['mapbox://fonts/user/Sans Bold/0-255.pbf', '/fonts/v1/user/Sans Bold/0-255.pbf?access_token=pk.1'],
])('translates %s to the address at which Mapbox serves it', (address, translated) =>
  expect(translateAddress(address, 'pk.1')).toBe(`https://api.mapbox.com${translated}`),
);
