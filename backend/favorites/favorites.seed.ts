import type { Favorite, FavoritePtObject } from '../schema.generated.ts';
import { STOPS } from '../town/stops.ts';

const aFavorite = (ptObject: FavoritePtObject, label: string, value: string, more: object = {}): Favorite => ({
  id: `favorite-${value.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`,
  type: 'FAVORITE',
  ptObject,
  network: 'ydv2-ostrel',
  fullValue: { label, value, ...more },
  createdAt: '2025-10-06T18:12:00+02:00',
  updatedAt: '2025-10-06T18:12:00+02:00',
});

const stops = ['Hôtel de Ville', 'Gare Centrale', 'Port Fluvial', 'Les Tanneries', 'Université Bibliothèque', 'Théâtre'];
const lines = ['A', 'C3', '1', '10', '12'];

/** More than one page of 25, of every kind. The line 99 runs no more. */
export const favoritesOfComplete = (): Favorite[] => [
  ...STOPS.filter(({ name }, index) => stops.includes(name) || index % 6 === 4)
    .slice(0, 18)
    .map(({ id, name, position: coords }) => aFavorite('STOP', name, id, { coords, mode: 'BUS' })),
  ...[...lines, '99'].map((code) =>
    aFavorite('LINE', `Ligne ${code}`, `Ligne ${code}`, { mode: code === 'A' ? 'TRAMWAY' : 'BUS' }),
  ),
];
