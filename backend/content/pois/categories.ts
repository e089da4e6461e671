import type { GLYPHS } from '../glyphs.ts';

export interface PoiCategory {
  name: string;
  color: string;
  /** The map groups nearby points of the type "mobility" into clusters, and shows the others one by one. */
  type: 'mobility' | 'interest';
  /** Whether the marker shows how many bikes or places are free. */
  hasGauge: boolean;
  /** Whether the map shows this category before the passenger has chosen any. True by default. */
  active?: boolean;
  glyph: keyof typeof GLYPHS;
}

const aType = (
  name: string,
  color: string,
  glyph: keyof typeof GLYPHS,
  type: PoiCategory['type'],
  more: Partial<PoiCategory> = {},
): PoiCategory => ({ name, color, type, hasGauge: false, glyph, ...more });

/** Categories of points by source and category id. */
export const POI_CATEGORIES: Record<string, PoiCategory> = {
  'pedralo/bicycle_rental': aType('Vélos', '#0A7486', 'bicycle', 'mobility', { hasGauge: true }),
  'izivia/charging-station': aType('Recharge', '#A94700', 'charging', 'mobility'),
  'open-street-map/parking': aType('Parkings', '#4A5470', 'parking', 'mobility'),
  'citiz/car_sharing': aType('Autopartage', '#7A3E9D', 'car', 'mobility', { hasGauge: true }),
  'open-street-map/parking_pmr': aType('Places réservées', '#194894', 'wheelchair', 'mobility'),
  'covoit/car_pooling': aType('Covoiturage', '#7A3E9D', 'people', 'mobility'),
  'designa/parking': aType('Parkings partenaires', '#4A5470', 'parking', 'mobility'),
  'tobrik/bicycle_rental': aType('Vélos-cargos', '#194894', 'bicycle', 'mobility', { hasGauge: true }),
  'quarnel/bicycle_parking': aType('Abris à vélos', '#0A7486', 'bicycle', 'mobility'),
  'open-street-map/library': aType('Bibliothèques', '#0F2F66', 'books', 'interest'),
  'open-street-map/museum': aType('Musées', '#855B00', 'columns', 'interest'),
  'open-street-map/cafe': aType('Cafés', '#77705F', 'coffee', 'interest'),
  'open-street-map/bakery': aType('Boulangeries', '#A94700', 'bread', 'interest', { active: false }),
};
