/*
 * Builds the SVG pictures of transport services as strings. `servicePicture` finds the service's
 * entry and the function for the wanted kind, then passes the one to the other. The logo needs
 * only glyph and colour, while the two illustrations call the entry's `vehicle` function with its
 * colour. Vehicles are fragments without an `svg` element, all in the same coordinates, so one
 * drawing fits both frames and can be part of another.
 */
import { GLYPHS } from './glyphs.ts';

interface ServicePicture {
  glyph: keyof typeof GLYPHS;
  colour: string;
  vehicle: (colour: string) => string;
}

const INK = '#14203A';
/**
 * The centre lies one radius above 176, so wheels of each size touch the same ground line: a
 * radius of 13 gives a centre at 163.
 */
const wheels = (radius: number, ...places: number[]) =>
  places.map((x) => `<circle cx="${x}" cy="${176 - radius}" r="${radius}" fill="${INK}"/>`).join('');
const panes = (fill: string, y: number, width: number, height: number, ...places: number[]) =>
  places.map((x) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="7" fill="${fill}"/>`).join('');

const tram = (colour: string) => `<path d="M196 74L216 56L236 74" fill="none" stroke="${INK}" stroke-width="5"/>
<path d="M66 98a22 22 0 0 1 22-22H322a22 22 0 0 1 22 22V160H66Z" fill="${colour}"/><path d="M66 138H344v8H66Z" fill="#FFC83D"/>
${panes('#DCE7FA', 92, 38, 30, 84, 132, 180, 228, 276)}${wheels(13, 112, 146, 264, 298)}`;

/**
 * The order of the parts decides what covers what. The wheels come after the body because they
 * reach up into it, from 176 to 144, while the body ends at 164.
 */
const bus = (colour: string) => `<path d="M100 92a18 18 0 0 1 18-18H290a18 18 0 0 1 18 18V164H100Z" fill="${colour}"/>
<path d="M100 136H308v8H100Z" fill="#FFC83D"/>${panes('#DCE7FA', 90, 36, 34, 114, 158, 202, 246)}
${wheels(16, 146, 262)}<circle cx="300" cy="154" r="5" fill="#FFF5E6"/>`;

const car = (
  colour: string,
) => `<path d="M124 132L152 98a16 16 0 0 1 12-6H232a16 16 0 0 1 12 6L272 128L290 134a12 12 0 0 1 8 11V162H112V144a12 12 0 0 1 12-12Z" fill="${colour}"/>
<path d="M150 128L168 106H198V128ZM208 128V106H230L250 128Z" fill="#DCE7FA"/>${wheels(17, 156, 256)}`;

const bicycle = (
  colour: string,
) => `<g fill="none" stroke="${INK}" stroke-width="7"><circle cx="150" cy="142" r="31"/><circle cx="262" cy="142" r="31"/></g>
<path d="M150 142L180 96H240L206 142ZM180 96L206 142M240 96L262 142M172 84H192M240 96L234 80H252" fill="none" stroke="${colour}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The service's colour goes to the parking sign here. The car has a fixed orange, so that it
 * stands out from the sign.
 */
const carPark = (colour: string) => `${car('#E56A12')}<path d="M330 176V60" stroke="#8A93A8" stroke-width="8"/>
<rect x="302" y="34" width="56" height="56" rx="14" fill="${colour}"/><path d="M322 78V46H334a10 10 0 0 1 0 20H322" fill="none" stroke="#fff" stroke-width="7"/>`;

const chargingCar = (
  colour: string,
) => `${car(colour)}<path d="M320 176V96a10 10 0 0 1 10-10H342a10 10 0 0 1 10 10V176Z" fill="#4A5470"/>
<path d="M339 98L328 118H336L332 134L345 112H337Z" fill="#FFC83D"/><path d="M320 128C306 128 312 150 296 148" fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round"/>`;

/**
 * The box is drawn after the bicycle and hides the part of the frame behind it.
 */
const cargoBike = (colour: string) =>
  `${bicycle(colour)}<path d="M236 96H318L306 134H246Z" fill="#E56A12"/><path d="M236 96H318L315 106H239Z" fill="#FFC83D"/>`;

/** Pictures of services by the part of the service's id after the colon. */
const SERVICES: Record<string, ServicePicture> = {
  plume: { glyph: 'tram', colour: '#194894', vehicle: tram },
  vosca: { glyph: 'bus', colour: '#194894', vehicle: bus },
  mob: { glyph: 'bicycle', colour: '#0A7486', vehicle: bicycle },
  citiz: { glyph: 'car', colour: '#7A3E9D', vehicle: car },
  covoit: { glyph: 'people', colour: '#7A3E9D', vehicle: car },
  designa: { glyph: 'parking', colour: '#4A5470', vehicle: carPark },
  izivia: { glyph: 'charging', colour: '#855B00', vehicle: chargingCar },
  tobrik: { glyph: 'bicycle', colour: '#194894', vehicle: cargoBike },
};

/**
 * The glyph's 256 units shrink to about 60, which leaves a margin of 18 on each side of the 96
 * units.
 */
const logo = ({ glyph, colour }: ServicePicture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="24" fill="${colour}"/>
<path transform="translate(18 18) scale(.234)" fill="#fff" d="${GLYPHS[glyph]}"/></svg>`;

/** Draws a service's vehicle. Its lower edge stands on the line that the app draws below. */
const illustration = ({ vehicle, colour }: ServicePicture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 176">${vehicle(colour)}</svg>`;

/**
 * The frame starts at 50 and is 310 wide, which trims the empty sides of the vehicle drawings, and
 * its height of 200 leaves room under the wheels. The ground line is 3 thick and centred on 177.5,
 * so its upper edge lies at 176, right where the wheels end.
 */
const help = ({ vehicle, colour }: ServicePicture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="50 0 310 200">${vehicle(colour)}<path d="M60 177.500H350" stroke="${INK}" stroke-width="3" stroke-linecap="round"/>
<path d="M78 4H134a14 14 0 0 1 14 14V42a14 14 0 0 1-14 14H110L94 70V56H78A14 14 0 0 1 64 42V18A14 14 0 0 1 78 4Z" fill="#FFC83D"/>
<path d="M97 22C97 12 115 12 115 23C115 31 106 30 106 37" fill="none" stroke="${INK}" stroke-width="5" stroke-linecap="round"/><circle cx="106" cy="46" r="3.200" fill="${INK}"/></svg>`;

/**
 * These keys are the values that `servicePicture` accepts as `kind`.
 */
const PICTURES: Record<string, (service: ServicePicture) => string> = { logo, illustration, 'illustration-help': help };

export const servicePicture = (service: string, kind: string): string | null => {
  const picture = SERVICES[service];
  // Gives null when either lookup finds nothing: `picture` is then undefined, or the optional call
  // is skipped.
  return (picture && PICTURES[kind]?.(picture)) ?? null;
};
