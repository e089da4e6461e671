/*
 * Checks picture and text for a weather answer, with temperatures set exactly on the bounds: 0
 * already falls into `inf5`, 15 into `inf25` and 25 into `sup25`. A missing temperature counts as
 * warmest, and 741 shows as clouds.
 */
import { getWeatherIconInfo } from './weather-conditions';

it.each([
  [800, 'Clear', -0.5, 'zibo-cold', 'Clear.inf0'],
  [800, 'Clear', 0, 'zibo-cold', 'Clear.inf5'],
  [800, 'Clear', 15, 'zibo-hello', 'Clear.inf25'],
  [800, 'Clear', 25, 'zibo-clear', 'Clear.sup25'],
  [800, 'Clear', undefined, 'zibo-clear', 'Clear.sup25'],
  [741, 'Fog', 8, 'zibo-cloud', 'Clouds'],
  [500, 'Rain', 8, 'zibo-rain', 'Rain'],
])('chooses picture and text for the weather code %i, %s, %s °C', (id, main, temp, icon, text) => {
  expect(getWeatherIconInfo({ weather: [{ id, main }], main: { temp } })).toEqual({ icon, text });
});

it('has no picture for an answer without weather', () => expect(getWeatherIconInfo({})).toBeUndefined());
