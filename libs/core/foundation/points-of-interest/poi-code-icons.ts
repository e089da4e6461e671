/** Icons by the address service's numeric category code; 0 marks a chosen address. */
export const PoiCodeIcons: Partial<Record<number, string>> = {
  0: 'map-marker',
  7311: 'gas-pump',
  7315: 'utensils-alt',
  7320: 'running',
  7321: 'hospital',
  7369: 'parking',
  7374: 'futbol',
  7380: 'train',
  7383: 'plane-alt',
  9663: 'briefcase-medical',
};
