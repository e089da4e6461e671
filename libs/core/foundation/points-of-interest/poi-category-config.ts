/** A category's file on the content network. */
export interface PoiCategoryFile {
  name: string;
  color: string;
  type: 'interest' | 'mobility';
  hasGauge?: boolean;
  active?: boolean;
}

export interface PoiCategoryConfig extends Partial<PoiCategoryFile> {
  /** The source, "/" and the category. */
  id: string;
  /** Null when the file was read. */
  error: string | null;
  category: string;
  source: string;
  /** Shown on the map. */
  active: boolean;
  icon?: string;
  marker?: string;
  markerActive?: string | null;
  cluster?: string | null;
  text?: string;
}
