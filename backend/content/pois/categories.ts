import type { GLYPHS } from '../glyphs.ts';

export interface PoiCategory {
  name: string;
  color: string;
  /** Stations of a mobility service gather on the map, other places stand alone. */
  type: 'mobility' | 'interest';
  /** The marker shows how much is free. */
  hasGauge: boolean;
  glyph: keyof typeof GLYPHS;
}

/** By source and category. */
export const POI_CATEGORIES: Record<string, PoiCategory> = {
  'pedralo/bicycle_rental': {
    name: 'Vélos en libre-service',
    color: '#0A7486',
    type: 'mobility',
    hasGauge: true,
    glyph: 'bicycle',
  },
  'izivia/charging-station': {
    name: 'Bornes de recharge',
    color: '#A94700',
    type: 'mobility',
    hasGauge: true,
    glyph: 'charging',
  },
  'open-street-map/parking': { name: 'Parkings', color: '#4A5470', type: 'mobility', hasGauge: false, glyph: 'parking' },
  'open-street-map/library': { name: 'Bibliothèques', color: '#7A3E9D', type: 'interest', hasGauge: false, glyph: 'books' },
};
