import type { Spot } from './ground.ts';
import { frontDoor, STREETS } from './streets.ts';

export interface Place {
  name: string;
  /** What it is, in the words of address search. */
  code: string;
  street: string;
  number: number;
  spot: Spot;
}

/** Where an address such as "12 Rue des Tanneurs" is. */
export function addressSpot(address: string): Pick<Place, 'street' | 'number' | 'spot'> {
  const [, digits, name] = /^(\d+) (.+)$/.exec(address) ?? [];
  const street = STREETS.find((one) => one.name === name);
  if (!street) throw new Error(`There is no ${address}`);
  const number = Number(digits);
  return { street: name, number, spot: frontDoor(street, number) };
}

const place = (name: string, code: string, address: string): Place => ({ name, code, ...addressSpot(address) });

export const PLACES: Place[] = [
  place('Gare d’Ostrel', 'RAILWAY_STATION', '42 Avenue de la Gare'),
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
];
