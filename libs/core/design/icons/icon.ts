/** A vector drawing. It stands in an object because a plain string is taken for class names. */
export interface VectorIcon {
  readonly svg: string;
}

/** Class names of a glyph, such as "fak fa-ok", or a vector drawing. */
export type Icon = string | VectorIcon;

/** Icons by a key that comes from the backend. Some keys have no icon. */
export type IconTable = Readonly<Record<string, Icon | undefined>>;
