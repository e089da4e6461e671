import type { Spot } from './ground.ts';

export interface Place {
  name: string;
  /** What it is, in the words of address search. */
  code: string;
  street: string;
  number: number;
  spot: Spot;
}

const place = (name: string, code: string, address: string, spot: Spot): Place => {
  const [, number, street = ''] = /^(\d+) (.+)$/.exec(address) ?? [];
  return { name, code, street, number: Number(number), spot };
};

export const PLACES: Place[] = [
  place('Gare d’Ostrel', 'RAILWAY_STATION', '1 Avenue de la Gare', [95, 790]),
  place('Mairie d’Ostrel', 'GOVERNMENT_OFFICE', '1 Place de l’Hôtel de Ville', [0, 30]),
  place('Université de Franche-Vallée', 'COLLEGE_UNIVERSITY', '40 Boulevard de l’Université', [560, 560]),
  place('Bibliothèque universitaire', 'LIBRARY', '52 Boulevard de l’Université', [610, 500]),
  place('Théâtre des Quais', 'THEATER', '12 Rue du Théâtre', [390, 40]),
  place('Les Halles d’Ostrel', 'MARKET', '60 Rue du Théâtre', [770, 70]),
  place('Clinique des Tilleuls', 'HOSPITAL_POLYCLINIC', '22 Avenue du Stade', [1510, 40]),
  place('Hôpital Sud', 'HOSPITAL_POLYCLINIC', '70 Rue de la Cité-Jardin', [90, -2260]),
  place('Stade Nautique', 'SWIMMING_POOL', '96 Avenue du Stade', [2290, -60]),
  place('Musée des Eaux', 'MUSEUM', '34 Rue des Lavoirs', [-540, -520]),
  place('Cathédrale Saint-Aubin', 'PLACE_OF_WORSHIP', '20 Rue de la Cathédrale', [-280, 290]),
  place('Observatoire d’Ostrel', 'IMPORTANT_TOURIST_ATTRACTION', '60 Chemin de l’Observatoire', [-1370, 1330]),
  place('Lycée Curie', 'SCHOOL', '30 Avenue de l’Ouest', [-1510, 90]),
  place('Centre Commercial Ouest', 'SHOPPING_CENTER', '90 Avenue de l’Ouest', [-2270, 20]),
  place('Pharmacie du Marché', 'PHARMACY', '8 Avenue de la Gare', [40, 200]),
  place('Café du Port', 'CAFE_PUB', '14 Rue du Port', [870, -770]),
  place('Parking des Bateliers', 'PARKING_GARAGE', '18 Quai des Bateliers', [480, -470]),
];
