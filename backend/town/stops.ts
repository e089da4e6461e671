/*
 * Holds the stop names of each main street and computes where the stops lie, in metres east and
 * north of the town hall. Streets, lines and the river are built on these spots, and they refer to
 * an axis by its place in `AXES`, so the order of its keys matters as much as the names.
 */
import { toPlainText } from '../plain-text.ts';
import { toPosition, type Position, type Spot } from './ground.ts';

export interface TownStop {
  id: string;
  name: string;
  spot: Spot;
  position: Position;
}

/** Stops of the eight main streets that leave the town hall, from the centre outwards. */
const AXES: Record<string, string[]> = {
  north:
    'Place du Marché|Gare Centrale|Les Remparts|Jardin des Plantes|Haute-Roche|Belvédère|Les Vignes|Moulin Blanc|Hameau des Buis|Col de l’Épine'.split(
      '|',
    ),
  northEast:
    'Médiathèque|Université Bibliothèque|Campus Sciences|Résidence Ampère|Les Amandiers|Parc Technologique|Pré Fleuri|La Tuilerie|Grand Champ|Aérodrome'.split(
      '|',
    ),
  east: 'Théâtre|Les Halles|Faubourg Saint-Marc|Clinique des Tilleuls|Collège Colette|Stade Nautique|Plaine des Sports|La Ferme Rouge|Parc <b>R&D</b>|Le Vieux Chêne'.split(
    '|',
  ),
  southEast:
    'Pont Neuf|Quai des Bateliers|Port Fluvial|Les Docks|La Sucrerie|Île aux Saules|Les Peupliers|L’Écluse|Le Grand Pré|Rive Sud'.split(
      '|',
    ),
  south:
    'Pont Vieux|Rive Gauche|Les Tanneries|Les Ateliers|Cité-Jardin|Hôpital Sud|Maternité|Les Coteaux|Beauregard|Croix du Sud'.split(
      '|',
    ),
  southWest:
    'La Passerelle|Musée des Eaux|Les Lavoirs|Lycée Agricole|La Roseraie|Les Étangs|Bois Joli|Camping du Lac|Plage du Lac'.split(
      '|',
    ),
  west: 'Palais de Justice|Square Molière|Les Cordeliers|Lycée Curie|Les Mésanges|Centre Commercial Ouest|La Grange|Les Sapins|Parc Relais Ouest|Fort du Bois'.split(
    '|',
  ),
  northWest:
    'Cathédrale|Vieille Ville|Funiculaire Bas|Funiculaire Haut|Observatoire|Les Terrasses|Le Réservoir|Haut-Ostrel|Les Genêts|Le Signal'.split(
      '|',
    ),
};

const METRES_APART = 380;

/**
 * Digits and punctuation also become hyphens, so two names that differ only in those would get the
 * same id within a town.
 */
const slug = (name: string) => toPlainText(name).replace(/[^a-z]+/g, '-');

export const stop = (name: string, spot: Spot, town = 'ostrel'): TownStop => ({
  id: `stop_area:${town}:${slug(name)}`,
  name,
  spot,
  position: toPosition(spot),
});

export const AXIS_STOPS = Object.values(AXES).map((names, axis) =>
  names.map((name, index) => {
    const reach = (index + 1) * METRES_APART;
    // Bends each street a little to its own side.
    const angle = (axis * Math.PI) / 4 + 0.12 * Math.sin(index + axis);
    // Sine gives east and cosine north, as the angle runs clockwise from north. The second
    // northern stop has a reach of 760 and an angle of 0.12 * sin(1), about 0.101, which gives
    // [77, 756].
    return stop(name, [Math.round(reach * Math.sin(angle)), Math.round(reach * Math.cos(angle))]);
  }),
);

/**
 * Kept out of `AXIS_STOPS` because all axes share it; `through` puts it between two of them.
 */
export const TOWN_HALL_STOP = stop('Hôtel de Ville', [0, 0]);
export const STOPS: TownStop[] = [TOWN_HALL_STOP, ...AXIS_STOPS.flat()];
