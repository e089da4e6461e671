/*
 * Turns the main streets of Aubrane's plan into stops, and joins pairs of streets through the
 * middle into five bus lines. Lines share the same stop objects, which matters because passages.ts
 * finds a stop on a route by identity.
 */
import { AUBRANE } from './aubrane.ts';
import type { Spot } from './ground.ts';
import type { TownLine } from './lines.ts';
import { stop, STOPS, type TownStop } from './stops.ts';

/** Names of the stops along each main street, from the centre outwards. */
const NAMES = [
  'Grande Rue|Promenade|Les Marronniers|Les Charmilles|Clos Fleuri|Les Noyers|Haute Source',
  'Les Forges|Citadelle|Belvédère|Les Crêtes|Hôpital des Crêtes|Bois des Hérons',
  'Grand Puits|Préfecture|Gare d’Aubrane|Les Verriers|Zone de Valmont|La Tuile|Parc Relais Est',
  'Monnaie|Rive Haute|Lycée Pergaud|Avenue du Midi|Les Rosiers|Cité du Midi',
  'Tisserands|Quai de la Sorelle|Pont d’Ostrel|Les Saules|Le Moulin|Prés d’Ostrel|Parc Relais Sud',
  'Vieux Pont|Les Échoppes|La Source|Étang de la Source|Les Prés Neufs|Grands Prés',
  'Théâtre|Arsenal|Jardin Botanique|Les Platanes|Campus|Résidence des Arts',
].map((names) => names.split('|'));

const at = (name: string, spot: Spot) => stop(name, spot, 'aubrane');
const MIDDLE = at('Place Saint-Ferjeux', AUBRANE.middle);
/**
 * Row and position in `NAMES` must match the ray and its spots, so a longer ray needs a longer
 * row.
 */
export const AUBRANE_AXES = AUBRANE.rays.map(({ spots }, ray) => spots.map((spot, index) => at(NAMES[ray][index], spot)));

export const AUBRANE_STOPS: TownStop[] = [MIDDLE, ...AUBRANE_AXES.flat()];
export const ALL_STOPS: TownStop[] = [...STOPS, ...AUBRANE_STOPS];

const bus = (code: string, color: string, from: number, to: number): TownLine => ({
  id: `line:aubrane:${code}`,
  code,
  name: `Ligne ${code}`,
  color,
  textColor: 'FFFFFF',
  mode: 'BUS',
  service: 'frequent',
  stops: [...AUBRANE_AXES[from].toReversed(), MIDDLE, ...AUBRANE_AXES[to]],
});

export const AUBRANE_LINES: TownLine[] = [
  bus('1', 'B92C18', 0, 3),
  bus('2', '194894', 1, 5),
  bus('3', '0B7347', 2, 6),
  bus('4', '7A3E9D', 4, 0),
  bus('5', 'A94700', 5, 2),
];
