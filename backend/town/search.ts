import { toPlainText } from '../plain-text.ts';
import { CENTRE, TOWN, toPosition, toSpot, type Position, type Spot } from './ground.ts';
import { PLACES } from './places.ts';
import type { Street, TownPlan } from './plan.ts';
import { along, isNear, lengthOf, metresBetween, nearestOn } from './shapes.ts';
import { STOPS, type TownStop } from './stops.ts';
import { frontDoor, PAVEMENT, streetsOf, TOWNS } from './streets.ts';

/** Splits a text into words without accents and punctuation, so that "ecluse" finds "L’Écluse". */
const words = (text: string) =>
  toPlainText(text)
    .split(/[^a-z0-9]+/)
    .filter(Boolean);

/** Whether each typed word is the beginning of a word of the name. */
const fits = (name: string, typed: string[]) =>
  typed.length > 0 && typed.every((word) => words(name).some((own) => own.startsWith(word)));

export const findStops = (text: string, among = STOPS): TownStop[] => among.filter(({ name }) => fits(name, words(text)));

export const findTowns = (text: string): TownPlan[] => TOWNS.filter(({ name }) => fits(name, words(text)));

export interface Address {
  town: TownPlan;
  street: string;
  number?: number;
  position: Position;
  /** Name and kind of the place at this address. */
  place?: { name: string; code: string };
}

const house = (town: TownPlan, street: Street, number: number): Address => ({
  town,
  street: street.name,
  number,
  position: toPosition(frontDoor(street, number)),
});

const middleOf = (town: TownPlan, { name, way }: Street): Address => ({
  town,
  street: name,
  position: toPosition(along(way, lengthOf(way) / 2).spot),
});

/** Finds streets, houses and places of a town. The text may end with the town's name and postal code, as in a copied address. */
function findIn(town: TownPlan, text: string): Address[] {
  const itself = words(`${town.name} ${town.zip} ${TOWN.country}`);
  const typed = words(text).filter((word, index) => index === 0 || !itself.includes(word));
  const number = Number(typed.find((word) => /^\d{1,3}$/.test(word)) ?? 0);
  const names = typed.filter((word) => !/^\d/.test(word));
  const isWhole = ({ name }: Street) => words(name).join() === names.join();
  const streets = streetsOf(town)
    .filter(({ name, lastNumber }) => fits(name, names) && number <= lastNumber)
    .sort((a, b) => Number(isWhole(b)) - Number(isWhole(a)));
  const places = number ? [] : PLACES.filter((place) => place.town === town && fits(place.name, names));
  return [
    ...places.map(({ street, number, spot, name, code }) => ({
      town,
      street: street.name,
      number,
      position: toPosition(spot),
      place: { name, code },
    })),
    ...streets.map((street) => (number ? house(town, street, number) : middleOf(town, street))),
  ];
}

const byDistance =
  ([east, north]: Spot) =>
  (a: TownPlan, b: TownPlan) =>
    metresBetween(a.middle, [east, north]) - metresBetween(b.middle, [east, north]);

/** Finds addresses, with those of the nearest town first. */
export const findAddresses = (text: string, near: Position = CENTRE): Address[] =>
  TOWNS.toSorted(byDistance(toSpot(near))).flatMap((town) => findIn(town, text));

const FAR_OUT = 8000;
const AROUND = 120;

/** Finds the house nearest to a position, or null outside the towns. At a corner the more important street counts. */
export function nearestAddress(position: Position): Address | null {
  const spot = toSpot(position);
  const [town] = TOWNS.toSorted(byDistance(spot));
  if (metresBetween(town.middle, spot) > FAR_OUT) return null;
  const streets = streetsOf(town);
  const close = streets.filter(({ way }) => isNear(way, spot, AROUND));
  const [{ street, after }] = (close.length ? close : streets)
    .map((street) => {
      const { metres, after } = nearestOn(street.way, spot);
      return { street, after, metres: Math.max(1, metres - PAVEMENT[street.kind]) };
    })
    .sort((a, b) => a.metres - b.metres);
  const number = Math.round((after / lengthOf(street.way)) * (street.lastNumber + 1));
  return house(town, street, Math.min(street.lastNumber, Math.max(1, number)));
}
