import type { GLYPHS } from '../glyphs.ts';

export interface PoiCategory {
  name: string;
  color: string;
  /** Stations of a mobility service gather on the map, other places stand alone. */
  type: 'mobility' | 'interest';
  /** The marker shows how much is free. */
  hasGauge: boolean;
  /** Hidden at first when false. */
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

/** By source and category. */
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
