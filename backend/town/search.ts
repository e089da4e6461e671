import { between, distance, TOWN, toPosition, type Position, type Spot } from './ground.ts';
import { PLACES } from './places.ts';
import { STOPS, type TownStop } from './stops.ts';
import { STREETS, type Street } from './streets.ts';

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

const houseSpot = ({ from, to, lastNumber }: Street, number: number): Spot => between(from, to, number / (lastNumber + 1));

const house = (street: Street, number: number): Address => ({
  street: street.name,
  number,
  position: toPosition(houseSpot(street, number)),
});

/** Streets, houses and places of the town; its own name and postal code may follow, as in an address copied whole. */
export function findAddresses(text: string): Address[] {
  const town = words(`${TOWN.name} ${TOWN.zip} ${TOWN.country}`);
  const typed = words(text).filter((word, index) => index === 0 || !town.includes(word));
  const number = Number(typed.find((word) => /^\d{1,3}$/.test(word)) ?? 0);
  const names = typed.filter((word) => !/^\d/.test(word));
  const streets = STREETS.filter(({ name, lastNumber }) => fits(name, names) && number <= lastNumber);
  const places = number ? [] : PLACES.filter(({ name }) => fits(name, names));
  return [
    ...places.map(({ street, number, spot, name, code }) => ({
      street,
      number,
      position: toPosition(spot),
      place: { name, code },
    })),
    ...streets.map((street) =>
      number ? house(street, number) : { street: street.name, position: toPosition(between(street.from, street.to, 0.5)) },
    ),
  ];
}

const everyHouse = STREETS.flatMap((street) => Array.from({ length: street.lastNumber }, (_, index) => house(street, index + 1)));

/** The house nearest to a position, null outside the town. */
export function nearestAddress(position: Position): Address | null {
  const near = everyHouse
    .map((address) => ({ address, metres: distance(position, address.position) }))
    .reduce((best, one) => (one.metres < best.metres ? one : best));
  return near.metres < 8000 ? near.address : null;
}
