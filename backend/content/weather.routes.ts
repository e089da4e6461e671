/*
 * Answers weather requests from a fixed table by the hour of the control clock, so moving that
 * clock changes the weather.
 */
import { route } from '../route.ts';
import { HOUR } from '../timetable/town-time.ts';

type Weather = [code: number, main: string, description: string, degrees: number];

/** The weather of each hour, repeated after twelve hours. In the last one the weather service has no measurement. */
const HOURS: (Weather | null)[] = [
  [601, 'Snow', 'snow', -2.6],
  [800, 'Clear', 'clear sky', -0.4],
  [800, 'Clear', 'clear sky', 3.1],
  [741, 'Fog', 'fog', 6.2],
  [800, 'Clear', 'clear sky', 11],
  [300, 'Drizzle', 'light drizzle', 12.4],
  [500, 'Rain', 'light rain', 13.8],
  [803, 'Clouds', 'broken clouds', 16.5],
  [800, 'Clear', 'clear sky', 21.3],
  [800, 'Clear', 'clear sky', 27.7],
  [211, 'Thunderstorm', 'thunderstorm', 24.9],
  null,
];

export const weatherRoutes = [
  route('GET', '/data/2.5/weather', ({ backend }) => {
    // Counts hours from the epoch, not from local midnight: hour 25 gives 25 % 12 = 1, the clear
    // sky at -0.4.
    const weather = HOURS[Math.floor(backend.control.now() / HOUR) % HOURS.length];
    // A missing measurement is still a success, with an empty list and no temperature.
    if (!weather) return Response.json({ cod: 200, weather: [], main: {} });
    const [id, main, description, temp] = weather;
    return Response.json({ cod: 200, weather: [{ id, main, description }], main: { temp, humidity: 82, pressure: 1009 } });
  }),
];
