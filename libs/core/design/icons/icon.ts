/** A vector drawing. Kept in a record: a bare text would pass for class names. */
export interface VectorIcon {
  readonly svg: string;
}

/** Class names of a glyph, such as "fak fa-ok", or a vector drawing. */
export type Icon = string | VectorIcon;

/** Icons looked up by a key that the backend sends; a key may have none. */
export type IconTable = Readonly<Record<string, Icon | undefined>>;
