import { readFileSync } from 'node:fs';

const source = readFileSync('assets/persona/persona.svg', 'utf8');

/** Layers of each picture of the mascot, as listed at the top of persona.svg. */
export const recipes = new Map(
  [...source.matchAll(/^ {2}(\S+)(?: \(weather\))? {2,}((?:face|arms|object)-.+)$/gm)].map(([, name = '', layers = '']) => [
    name,
    layers.split(', '),
  ]),
);

/** Vertical positions in persona.svg: the edge on which Zibo sits, and the lower end of his claws. */
export const edge = 276;
export const clawsEnd = 288;

/**
 * Draws Zibo with a face, arms and objects. `moves` has a transformation for a layer, such as "object-loupe", or for the raised
 * "wing" alone. Relies on persona.svg having one layer per line.
 */
export function persona(layers: readonly string[], moves: Record<string, string> = {}): string {
  const isWorn = (id: string) => layers.some((layer) => id === layer || id.startsWith(`${layer}-`));
  const moved = (id: string) => Object.entries(moves).find(([part]) => id === part || id.startsWith(`${part}-`))?.[1];
  return source
    .split('\n')
    .flatMap((line) => {
      const [, id, drawing] = /^ *<g id="([\w-]+)"[^>]*>(.+)<\/g>$/.exec(line) ?? [];
      if (!id || !drawing || (/^(face|arms|object)-/.test(id) && !isWorn(id))) return [];
      const move = moved(id);
      if (move) return `<g transform="${move}">${drawing}</g>`;
      const { wing } = moves;
      return wing && id.startsWith('arms-') ? drawing.replace(/^<g.+?<\/g>/, `<g transform="${wing}">$&</g>`) : drawing;
    })
    .join('');
}
