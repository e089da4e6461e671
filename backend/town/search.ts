import { TOWN, toPosition, toSpot, type Position } from './ground.ts';
import { OSTREL } from './ostrel.ts';
import { PLACES } from './places.ts';
import type { Street } from './plan.ts';
import { along, lengthOf, nearestOn } from './shapes.ts';
import { STOPS, type TownStop } from './stops.ts';
import { frontDoor, PAVEMENT, streetsOf } from './streets.ts';

/** Words without accents and marks: "L’Écluse" and "ecluse" meet. */
const words = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

/** Each word typed begins a word of the name. */
const fits = (name: string, typed: string[]) =>
  typed.length > 0 && typed.every((word) => words(name).some((own) => own.startsWith(word)));

export const findStops = (text: string, among = STOPS): TownStop[] => among.filter(({ name }) => fits(name, words(text)));

export const isTheTown = (text: string) => fits(TOWN.name, words(text));

export interface Address {
  street: string;
  number?: number;
  position: Position;
  /** Name and kind of the place that stands there. */
  place?: { name: string; code: string };
}

const house = (street: Street, number: number): Address => ({
  street: street.name,
  number,
  position: toPosition(frontDoor(street, number)),
});

/** Streets, houses and places of the town; its own name and postal code may follow, as in an address copied whole. */
export function findAddresses(text: string): Address[] {
  const town = words(`${TOWN.name} ${TOWN.zip} ${TOWN.country}`);
  const typed = words(text).filter((word, index) => index === 0 || !town.includes(word));
  const number = Number(typed.find((word) => /^\d{1,3}$/.test(word)) ?? 0);
  const names = typed.filter((word) => !/^\d/.test(word));
  const isWhole = ({ name }: Street) => words(name).join() === names.join();
  const streets = streetsOf(OSTREL)
    .filter(({ name, lastNumber }) => fits(name, names) && number <= lastNumber)
    .sort((a, b) => Number(isWhole(b)) - Number(isWhole(a)));
  const places = number ? [] : PLACES.filter(({ name }) => fits(name, names));
  return [
    ...places.map(({ street, number, spot, name, code }) => ({
      street,
      number,
      position: toPosition(spot),
      place: { name, code },
    })),
    ...streets.map((street) =>
      number
        ? house(street, number)
        : { street: street.name, position: toPosition(along(street.way, lengthOf(street.way) / 2).spot) },
    ),
  ];
}

const FAR_OUT = 8000;

/** The house nearest to a position, null outside the town. At a corner it belongs to the greater street. */
export function nearestAddress(position: Position): Address | null {
  const spot = toSpot(position);
  const [{ street, after, metres }] = streetsOf(OSTREL)
    .map((street) => {
      const { metres, after } = nearestOn(street.way, spot);
      return { street, after, metres: Math.max(1, metres - PAVEMENT[street.kind]) };
    })
    .sort((a, b) => a.metres - b.metres);
  if (metres > FAR_OUT) return null;
  const number = Math.round((after / lengthOf(street.way)) * (street.lastNumber + 1));
  return house(street, Math.min(street.lastNumber, Math.max(1, number)));
}
