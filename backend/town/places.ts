/*
 * Turns a table of well-known places with written addresses into spots on the map. Each address is
 * looked up among the main streets of its town when the module loads, so a misspelt street name
 * stops the program at import instead of leaving a place out of the search.
 */
import { AUBRANE } from './aubrane.ts';
import type { Spot } from './ground.ts';
import { OSTREL } from './ostrel.ts';
import { mainStreets, type Street, type TownPlan } from './plan.ts';
import { frontDoor } from './streets.ts';

interface Door {
  street: Street;
  number: number;
  spot: Spot;
}

export interface Place extends Door {
  /**
   * The search compares this by identity, so it must be the very object listed in `TOWNS`.
   */
  town: TownPlan;
  name: string;
  /** Kind of place, in the codes of the address search. */
  code: string;
}

/** Finds the front door of an address such as "12 Rue des Tanneurs". */
export function addressSpot(address: string, town = OSTREL): Door {
  // If the text doesn't match, `name` stays undefined, no street is found and the error below is
  // thrown.
  const [, digits, name] = /^(\d+) (.+)$/.exec(address) ?? [];
  // `mainStreets` builds new objects at each call and leaves out the lanes, so a street from here
  // equals one from `streetsOf` by name, not by identity.
  const street = mainStreets(town).find((one) => one.name === name);
  if (!street) throw new Error(`There is no ${address}`);
  const number = Number(digits);
  // The spot lies on the pavement, not on the middle line: number 38 is even, so it is 14 metres
  // to the right of its avenue, seen from the centre.
  return { street, number, spot: frontDoor(street, number) };
}

const place = (name: string, code: string, address: string, town = OSTREL): Place => ({
  town,
  name,
  code,
  ...addressSpot(address, town),
});

export const PLACES: Place[] = [
  place('Gare d’Ostrel', 'RAILWAY_STATION', '38 Avenue de la Gare'),
  place('Mairie d’Ostrel', 'GOVERNMENT_OFFICE', '1 Place de l’Hôtel de Ville'),
  place('Université de Franche-Vallée', 'COLLEGE_UNIVERSITY', '40 Boulevard de l’Université'),
  place('Bibliothèque universitaire', 'LIBRARY', '52 Boulevard de l’Université'),
  place('Théâtre des Quais', 'THEATER', '18 Rue du Théâtre'),
  place('Les Halles d’Ostrel', 'MARKET', '40 Rue du Théâtre'),
  place('Clinique des Tilleuls', 'HOSPITAL_POLYCLINIC', '20 Avenue du Stade'),
  place('Hôpital Sud', 'HOSPITAL_POLYCLINIC', '42 Rue de la Cité-Jardin'),
  place('Stade Nautique', 'SWIMMING_POOL', '62 Avenue du Stade'),
  place('Musée des Eaux', 'MUSEUM', '38 Rue des Lavoirs'),
  place('Cathédrale Saint-Aubin', 'PLACE_OF_WORSHIP', '20 Rue de la Cathédrale'),
  place('Observatoire d’Ostrel', 'IMPORTANT_TOURIST_ATTRACTION', '22 Chemin de l’Observatoire'),
  place('Lycée Curie', 'SCHOOL', '20 Avenue de l’Ouest'),
  place('Centre Commercial Ouest', 'SHOPPING_CENTER', '62 Avenue de l’Ouest'),
  place('Pharmacie du Marché', 'PHARMACY', '18 Avenue de la Gare'),
  place('Café du Port', 'CAFE_PUB', '4 Rue du Port'),
  place('Parking des Bateliers', 'PARKING_GARAGE', '38 Quai des Bateliers'),
  place('Gare d’Aubrane', 'RAILWAY_STATION', '18 Avenue du Midi', AUBRANE),
  place('Mairie d’Aubrane', 'GOVERNMENT_OFFICE', '5 Grande Rue', AUBRANE),
  place('Théâtre d’Aubrane', 'THEATER', '12 Rue du Théâtre', AUBRANE),
  place('Musée de la Citadelle', 'MUSEUM', '60 Boulevard de la Citadelle', AUBRANE),
  place('Hôpital des Crêtes', 'HOSPITAL_POLYCLINIC', '21 Route des Crêtes', AUBRANE),
];
