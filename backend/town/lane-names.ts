/*
 * Builds street names from fixed word lists, in an order and with a street type that depend only
 * on the seed. The same town thus gets the same names on every run.
 */
import { chance } from './chance.ts';

const THINGS =
  'des Tilleuls|des Glycines|du Four|du Puits|des Tisserands|des Potiers|de la Fontaine|du Moulin|des Acacias|des Érables|du Verger|des Cerisiers|des Hirondelles|des Lilas|du Lavoir|de la Tour|des Vignerons|du Marronnier|des Merles|des Pinsons|des Chênes|des Noisetiers|du Ruisseau|des Jardins|des Carrières|du Clos|de la Forge|des Roses|des Charmes|du Coq|de l’Horloge|des Sources|des Étoiles|du Pressoir|des Ormes|des Bouleaux'.split(
    '|',
  );
const FIRST_NAMES =
  'Jeanne|Lucien|Odette|Marcel|Simone|Émile|Berthe|Armand|Colette|Gustave|Hélène|Augustin|Marthe|Fernand|Suzanne|Joseph|Irène|Auguste|Yvonne|Léon|Madeleine|Clément|Rose|Étienne|Cécile|Edmond'.split(
    '|',
  );
const LAST_NAMES =
  'Morel|Vautrin|Perrot|Jacquin|Roussel|Corbin|Vernier|Grandjean|Bouvard|Thévenin|Millot|Cuenot|Faivre|Girardot|Maillard|Berthod|Renaudin|Pernet|Lambelin|Saunier|Chevassus|Monnier|Tissot|Pagnier|Guyot|Colin|Barbier|Rolland|Mougin|Prost|Gauthier|Billet|Humbert|Bailly'.split(
    '|',
  );

const PEOPLE = LAST_NAMES.flatMap((last) => FIRST_NAMES.map((first) => `${first} ${last}`));

/** Makes distinct names for small streets. */
export function laneNames(count: number, seed: string): string[] {
  // `Rue` fills three of the six places, so about half the streets get it.
  const kinds = ['Rue', 'Rue', 'Rue', 'Ruelle', 'Allée', 'Passage'];
  const sorted = (list: string[]) => list.toSorted((a, b) => chance(seed + a) - chance(seed + b));
  // The 36 things come before the 884 people, so short lists contain no people at all.
  const after = [...sorted(THINGS), ...sorted(PEOPLE)];
  return Array.from({ length: count }, (_, index) => {
    const name = after[index % after.length];
    const round = Math.floor(index / after.length);
    // Once all 920 names are used, the type moves on by three places, which turns a `Rue` into
    // another type and the others into `Rue`. Names therefore stay distinct up to 1,840.
    return `${kinds[(Math.floor(chance(seed + name) * kinds.length) + round * 3) % kinds.length]} ${name}`;
  });
}
