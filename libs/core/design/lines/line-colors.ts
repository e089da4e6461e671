/** A line's code and colours. Colours are six hexadecimal digits, with or without "#". */
export interface LineColors {
  code?: string | null;
  color?: string | null;
  textColor?: string | null;
}

export interface BadgeColors {
  background: string;
  text: string;
  /** Whether the badge needs a ring, since a white one can't be seen on a white card. */
  hasRing: boolean;
}

/** Lowest contrast at which a line's own text colour is used. */
const READABLE = 3;
export const INK = '#14203a';
export const WHITE = '#ffffff';

const isHex = (color: string): boolean => /^#[0-9a-f]{6}$/i.test(color);
const toCssColor = (color: string | null | undefined): string => (isHex(`#${color}`) ? `#${color}` : (color ?? ''));

const luminance = (color: string): number => {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const share = parseInt(color.slice(at, at + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

const contrast = (one: string, other: string): number => {
  const [dark, light] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (light + 0.05) / (dark + 0.05);
};

/**
 * Returns the colours of a line's badge. If the line's own text colour can't be read on its colour, the text is dark or white.
 */
export const getBadgeColors = ({ color, textColor }: LineColors): BadgeColors => {
  const background = toCssColor(color);
  const wished = toCssColor(textColor);
  if (!isHex(background)) return { background, text: background && wished, hasRing: !background };
  const isReadable = isHex(wished) && contrast(background, wished) >= READABLE;
  const best = contrast(background, WHITE) >= READABLE ? WHITE : INK;
  return { background, text: isReadable ? wished : best, hasRing: contrast(background, WHITE) < 1.1 };
};
