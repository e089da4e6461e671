import { ZiboImages } from '../../libs/core/foundation/pictures/zibo-images.ts';
import { animations } from './animations.ts';
import { gif } from './gif.ts';
import { clawsEnd, persona, recipes } from './persona.ts';
import { type Box, drawing, inked, photo, pixels } from './studio.ts';

export type Files = Record<string, string | Buffer>;

/** Width of the pixel files, three times as wide as a small phone shows them. */
const photoWidth = 600;
const celebrations = ['halloween', 'noel', 'birthday', 'paques', 'st-valentin', 'chandeleur'];

/** Cuts the picture at Zibo's claws. The app moves it down by 4 % of its height, so that he grips the edge below. */
const standing = (box: Box): Box => ({ ...box, height: clawsEnd - box.y });
/** Cuts the picture at Zibo's belly, for toasts. */
const bust = (box: Box): Box => ({ ...box, height: 216 - box.y });

async function still(layers: readonly string[], crop = standing): Promise<string> {
  const body = persona(layers);
  return drawing(crop(await inked(body)), body);
}

async function moving(name: string): Promise<Buffer> {
  const steps = animations[name] ?? [];
  const box = await inked(steps.map(({ body }) => body).join(''));
  const frames = [];
  for (const { ms, body } of steps) frames.push({ ms, ...(await pixels(drawing(standing(box), body), photoWidth)) });
  return gif(frames, 2);
}

async function fileFor(name: string, layers: readonly string[], path: string): Promise<string | Buffer> {
  if (path.endsWith('.gif')) return moving(name);
  return path.endsWith('.png') ? photo(await still(layers), photoWidth) : still(layers);
}

export async function ziboFiles(): Promise<Files> {
  const files: Files = {};
  for (const [name, layers] of recipes) {
    if (name.startsWith('toaster-')) files[`assets/images/toaster/${name}.svg`] = await still(layers, bust);
    else if (name.startsWith('zibo-')) files[`libs/core/assets/images/weather/zibo/${name}.svg`] = await still(layers);
    else {
      const path = ZiboImages[name as keyof typeof ZiboImages];
      files[path] = await fileFor(name, layers, path);
    }
  }
  for (const day of celebrations)
    files[`assets/images/zibo/zibo-${day}.svg`] = files[`libs/core/assets/images/zibo/zibo-${day}.svg`]!;
  return files;
}
