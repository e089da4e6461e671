/** Path of the request for the current weather. The host is one of the build's settings. */
export const WeatherApi = { url: '/data/2.5/weather' } as const;

export type WeatherCondition = 'Clouds' | 'Snow' | 'Rain' | 'Clear' | 'Thunderstorm' | 'Drizzle';

/** Temperature ranges for a clear sky, in degrees Celsius: below 0, 5, 15 or 25, and from 25 on. */
export type TemperatureBucket = 'inf0' | 'inf5' | 'inf15' | 'inf25' | 'sup25';

/** The fields of the weather answer that the app uses. */
export interface WeatherAnswer {
  weather?: { id: number; main: string }[];
  /** Temperature in degrees Celsius. */
  main?: { temp?: number };
}

/** File names of the mascot Zibo, dressed for the weather. */
export const WEATHER_PICTURES = {
  Clear: { inf0: 'zibo-cold', inf5: 'zibo-cold', inf15: 'zibo-hello', inf25: 'zibo-hello', sup25: 'zibo-clear' },
  Thunderstorm: 'zibo-thunderstorm',
  Drizzle: 'zibo-drizzle',
  Snow: 'zibo-snow',
  Rain: 'zibo-rain',
  Clouds: 'zibo-cloud',
} as const;

/** Condition of the sky. Mist, smoke and dust count as clouds. Undefined if the answer has no weather. */
export function getWeatherLabel({ weather }: WeatherAnswer): WeatherCondition | undefined {
  const first = weather?.[0];
  if (!first) return undefined;
  const isHazy = first.id >= 700 && first.id < 800;
  return isHazy ? 'Clouds' : (first.main as WeatherCondition);
}

const upperBounds: [TemperatureBucket, number][] = [
  ['inf0', 0],
  ['inf5', 5],
  ['inf15', 15],
  ['inf25', 25],
];

export function getTemperatureBucket({ main }: WeatherAnswer): TemperatureBucket {
  const { temp = Infinity } = main ?? {};
  return upperBounds.find(([, bound]) => temp < bound)?.[0] ?? 'sup25';
}

export interface WeatherLook {
  /** Name of the picture's file, without its extension. */
  icon: string;
  /** Middle part of the translation keys "weather.….text.…". */
  text: string;
}

/** Temperature in whole degrees Celsius. */
export const getTemperature = ({ main }: WeatherAnswer): number => Math.round(main?.temp ?? 0);

export function getWeatherIconInfo(answer: WeatherAnswer): WeatherLook | undefined {
  const condition = getWeatherLabel(answer);
  if (!condition) return undefined;
  if (condition !== 'Clear') return { icon: WEATHER_PICTURES[condition], text: condition };
  const bucket = getTemperatureBucket(answer);
  return { icon: WEATHER_PICTURES.Clear[bucket], text: `Clear.${bucket}` };
}
