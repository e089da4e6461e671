/** Where the current weather is asked for; the build's settings give the host. */
export const WeatherApi = { url: '/data/2.5/weather' } as const;

export type WeatherCondition = 'Clouds' | 'Snow' | 'Rain' | 'Clear' | 'Thunderstorm' | 'Drizzle';

/** How warm a clear sky is. */
export type TemperatureBucket = 'inf0' | 'inf5' | 'inf15' | 'inf25' | 'sup25';

/** What the app reads of an answer. */
export interface WeatherAnswer {
  weather?: { id: number; main: string }[];
  /** Degrees Celsius. */
  main?: { temp?: number };
}

/** How Zibo is dressed. */
export const WEATHER_PICTURES = {
  Clear: { inf0: 'zibo-cold', inf5: 'zibo-cold', inf15: 'zibo-hello', inf25: 'zibo-hello', sup25: 'zibo-clear' },
  Thunderstorm: 'zibo-thunderstorm',
  Drizzle: 'zibo-drizzle',
  Snow: 'zibo-snow',
  Rain: 'zibo-rain',
  Clouds: 'zibo-cloud',
} as const;

/** Mist, smoke, dust and the like count as clouds. An answer without weather has no condition. */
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
  /** Name of the picture's file. */
  icon: string;
  /** The middle of the translation keys "weather.….text.…". */
  text: string;
}

/** Whole degrees Celsius, halves upwards. */
export const getTemperature = ({ main }: WeatherAnswer): number => Math.round(main?.temp ?? 0);

export function getWeatherIconInfo(answer: WeatherAnswer): WeatherLook | undefined {
  const condition = getWeatherLabel(answer);
  if (!condition) return undefined;
  if (condition !== 'Clear') return { icon: WEATHER_PICTURES[condition], text: condition };
  const bucket = getTemperatureBucket(answer);
  return { icon: WEATHER_PICTURES.Clear[bucket], text: `Clear.${bucket}` };
}
