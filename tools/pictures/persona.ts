import { readFileSync } from 'node:fs';

const source = readFileSync('assets/persona/persona.svg', 'utf8');

/** Layers of each picture, as the head of persona.svg lists them. */
export const recipes = new Map(
  [...source.matchAll(/^ {2}(\S+)(?: \(weather\))? {2,}((?:face|arms|object)-.+)$/gm)].map(([, name = '', layers = '']) => [
    name,
    layers.split(', '),
  ]),
);

/** Drawing below his claws, where the edge runs that he sits on, and where the claws end. */
export const edge = 276;
export const clawsEnd = 288;

/**
 * Zibo with the chosen face, arms and objects. `moves` holds a transformation for a layer, such as "object-loupe",
 * or for the raised "wing" alone. persona.svg holds one layer a line.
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
