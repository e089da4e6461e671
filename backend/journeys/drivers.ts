import { chance } from '../town/chance.ts';
import { AUBRANE_AXES } from '../town/aubrane-lines.ts';
import { AUBRANE } from '../town/aubrane.ts';
import type { Spot } from '../town/ground.ts';
import { OSTREL } from '../town/ostrel.ts';
import { AXIS_STOPS, type TownStop } from '../town/stops.ts';
import { wayBetween } from '../town/ways.ts';

export interface Driver {
  id: string;
  name: string;
  /** Average rating, or 0 for a driver without ratings. */
  rating: number;
  hasPhoto: boolean;
  car: string;
  seats: number;
  /** Departure in minutes after midnight. */
  leaves: number;
  way: Spot[];
}

const NAMES = 'Inès|Mathis|Jeanne|Karim|Solène|Hugo|Fatou|Paul|Maëlle|Yanis|Claire|Bruno|Agathe|Tom|Nadia|Louis'.split('|');
const CARS = ['Citadine bleue', 'Break gris', 'Berline noire', 'Citadine rouge', 'Monospace blanc', 'Électrique verte'];
const RATINGS = [4.5, 5, 0, 3.7, 4, 4.8, 2.5];
/** Number of drivers in each town. */
const DRIVERS = 240;
const [FIRST, LAST] = [5.5 * 60, 21.5 * 60];

/** Centre of each town, and the stops along its main streets. */
const TOWNS: [middle: Spot, axes: TownStop[][]][] = [
  [OSTREL.middle, AXIS_STOPS],
  [AUBRANE.middle, AUBRANE_AXES],
];

/** A driver's route. Every third one drives past the town from village to village, the others into the town on one avenue. */
function wayOf(number: number, luck: (what: string) => number): Spot[] {
  const [[east, north], axes] = TOWNS[Math.floor(number / DRIVERS)];
  const outside = (axis: number, metres: number): Spot => {
    const angle = (axis * 2 * Math.PI) / axes.length;
    return [east + metres * Math.sin(angle), north + metres * Math.cos(angle)];
  };
  const [from, turn] = [Math.floor(luck('from') * axes.length), 2 + Math.floor(luck('turn') * 5)];
  const village = outside(from, 6000 + luck('village') * 5000);
  if (number % 3 === 0) return [village, outside(from + turn / 3, 6000 + luck('end') * 5000)];
  const [avenue, other] = [axes[from], axes[(from + turn) % axes.length]];
  const streets = wayBetween(avenue[avenue.length - 1], other[Math.floor(luck('stop') * other.length)]);
  return [village, ...streets];
}

/** Drivers who commute or go shopping. Each has a route of their own, every day at the same time. */
export const driversOf = (() => {
  let drivers: Driver[] | undefined;
  return () =>
    (drivers ??= Array.from({ length: TOWNS.length * DRIVERS }, (_, number) => {
      const luck = (what: string) => chance(`driver ${number} ${what}`);
      const pick = <T>(all: T[], what: string): T => all[Math.floor(luck(what) * all.length)];
      return {
        id: String(number + 1),
        name: pick(NAMES, 'name'),
        rating: RATINGS[number % RATINGS.length],
        hasPhoto: number % 4 !== 2,
        car: pick(CARS, 'car'),
        seats: 1 + Math.floor(luck('seats') * 3),
        leaves: Math.round(FIRST + luck('leaves') * (LAST - FIRST)),
        way: wayOf(number, luck),
      };
    }));
})();
