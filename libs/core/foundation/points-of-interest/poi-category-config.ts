/** The file of a category of points of interest, from the content server. */
export interface PoiCategoryFile {
  name: string;
  color: string;
  type: 'interest' | 'mobility';
  hasGauge?: boolean;
  active?: boolean;
}

export interface PoiCategoryConfig extends Partial<PoiCategoryFile> {
  /** The source, "/" and the category, such as "pedralo/bicycle_rental". */
  id: string;
  /** Why the category's file isn't there. Null once it was read. */
  error: string | null;
  category: string;
  source: string;
  /** Whether the category shows on the map. */
  active: boolean;
  icon?: string;
  marker?: string;
  markerActive?: string | null;
  cluster?: string | null;
  text?: string;
}
