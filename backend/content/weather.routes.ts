import { route } from '../route.ts';

/** It always rains a little on Ostrel. */
const SHOWERS = {
  weather: [{ id: 500, main: 'Rain', description: 'light rain', icon: '10d' }],
  main: { temp: 12.4, feels_like: 11.8, humidity: 82, pressure: 1009 },
  name: 'Ostrel',
};

export const weatherRoutes = [route('GET', '/data/2.5/weather', () => Response.json(SHOWERS))];
