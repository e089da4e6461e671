import { edge, persona } from './persona.ts';

/**
 * Width, height and content of a picture. PNG, JPEG and WebP files have three pixels per unit, unless `pixels` gives their width.
 */
export type Picture = readonly [width: number, height: number, body: string, pixels?: number];
export type Pictures = Record<string, Picture>;

/** Draws Zibo on an edge at height y, with the middle of his claws at x. At scale 1 he is 264 units high. */
export const zibo = (x: number, y: number, scale: number, layers: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) translate(-158 ${-edge})">${persona(layers.split(', '))}</g>`;
