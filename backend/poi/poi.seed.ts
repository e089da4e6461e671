import type { PoiCategory } from '../schema.generated.ts';
import { toPosition, toSpot, type Position } from '../town/ground.ts';
import { PLACES } from '../town/places.ts';
import { STOPS } from '../town/stops.ts';

export interface PoiRecord {
  id: string;
  name: string;
  position: Position;
  category: PoiCategory;
  /** What is known of it. */
  kind: 'DataAdministration' | 'DataBikeRental' | 'DataCollege' | 'DataParking';
  /** Places for cars, or docks and bikes together. */
  capacity?: number;
  /** Metres from the position that a search came with. */
  distance?: number | null;
}

export interface AreaRecord {
  pois: PoiRecord[];
}

export const aCategory = (source: string, category: string, position: number): PoiCategory => ({
  source,
  category,
  position,
  displayDistanceMin: 12,
  displayDistanceMax: 22,
});

const BIKES = aCategory('pedralo', 'bicycle_rental', 1);
const CAR_PARKS = aCategory('open-street-map', 'parking', 2);
const LIBRARIES = aCategory('open-street-map', 'library', 3);
/** Has no configuration on the content network. */
const SCHOOLS = aCategory('open-street-map', 'school', 4);

export const TOWN_CATEGORIES = [BIKES, CAR_PARKS, LIBRARIES, SCHOOLS];

/** A few steps from the stop of that name. */
function besideStop(stopName: string, name: string, about: Pick<PoiRecord, 'category' | 'kind' | 'capacity'>): PoiRecord {
  const stop = STOPS.find((one) => one.name === stopName);
  if (!stop) throw new Error(`There is no stop ${stopName}`);
  const [east, north] = toSpot(stop.position);
  const id = `${about.category.source}:${stop.id.split(':').at(-1)}`;
  return { id, name, position: toPosition([east + 30 * (about.category.position ?? 1), north - 25]), ...about };
}

const bikeStations = STOPS.filter((_, index) => index === 0 || index % 3 === 2).map(({ name }, index) =>
  besideStop(name, `Vélos ${name}`, { category: BIKES, kind: 'DataBikeRental', capacity: 12 + (index % 4) * 4 }),
);

const carParks = Object.entries({
  Théâtre: ['Parking du Théâtre', 320],
  'Les Halles': ['Parking des Halles', 450],
  'Gare Centrale': ['Parking de la Gare', 280],
  'Quai des Bateliers': ['Parking des Bateliers', 160],
  'Hôpital Sud': ['Parking de l’Hôpital', 210],
  'Parc Relais Ouest': ['Parc Relais Ouest', 600],
} as const).map(([stop, [name, capacity]]) => besideStop(stop, name, { category: CAR_PARKS, kind: 'DataParking', capacity }));

const places = (code: string, about: Pick<PoiRecord, 'category' | 'kind'>) =>
  PLACES.filter((place) => place.code === code).map(({ name, spot }, index) => ({
    id: `${about.category.source}:${about.category.category}-${index + 1}`,
    name,
    position: toPosition(spot),
    ...about,
  }));

export const POIS: PoiRecord[] = [
  ...bikeStations,
  ...carParks,
  besideStop('Médiathèque', 'Médiathèque Simone-Roux', { category: LIBRARIES, kind: 'DataAdministration' }),
  ...places('LIBRARY', { category: LIBRARIES, kind: 'DataAdministration' }),
  ...places('SCHOOL', { category: SCHOOLS, kind: 'DataCollege' }),
];
