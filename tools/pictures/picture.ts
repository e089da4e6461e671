import { edge, persona } from './persona.ts';

/** Width, height and drawing. PNG and JPEG files get three pixels for each unit, or the width given last. */
export type Picture = readonly [width: number, height: number, body: string, pixels?: number];
export type Pictures = Record<string, Picture>;

/** Zibo gripping an edge at that height, the middle of his claws at x. At scale 1 he stands 264 high. */
export const zibo = (x: number, y: number, scale: number, layers: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) translate(-158 ${-edge})">${persona(layers.split(', '))}</g>`;
