/*
 * Builds logos and a card as SVG strings. One network has a drawn logo; any other gets its name
 * set beside a flower. The order logo and the card both start from networkLogo and edit its text,
 * so they depend on how that markup is written.
 */
import { escapeMarkup } from '../route.ts';

/**
 * Transforms apply from right to left: each petal, drawn 11 units above the origin, is first
 * turned in steps of 60 degrees, then scaled and moved. This keeps all six around the point x, y
 * at any size.
 */
const petals = (x: number, y: number, size: number) =>
  [0, 60, 120, 180, 240, 300]
    .map((turn) => `<ellipse cx="0" cy="-11" rx="5" ry="8.5" transform="translate(${x} ${y}) scale(${size}) rotate(${turn})"/>`)
    .join('');

/** In white and yellow, because logos stand on a header in the network's colour. */
const PLUME = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 204 64" role="img" aria-label="Plume">
<path fill="none" stroke="#fff" stroke-width="10" d="M10 19V62M10 33.500a11.500 11.500 0 1 1 23 0a11.500 11.500 0 1 1-23 0M47 5V49M61 19V34a10 10 0 0 0 20 0V19M81 19V49M95 49V19M95 33a9 9 0 0 1 18 0V49M113 33a9 9 0 0 1 18 0V49M143 34H166A11.500 11.500 0 1 0 162 42.600"/>
<g fill="#ffc83d">${petals(188, 16, 0.85)}</g></svg>`;

const wordmark = (name: string) => {
  // Room for the flower plus 20 units a letter: a name of 6 letters gives 172. Spreading the name
  // counts code points, so a character outside the basic plane counts once.
  const width = 52 + [...name].length * 20;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 64" role="img" aria-label="${escapeMarkup(name)}">
<g fill="#ffc83d">${petals(22, 32, 1)}</g><circle cx="22" cy="32" r="5" fill="#fff"/>
<text x="46" y="42" fill="#fff" font-family="ui-rounded,'Segoe UI',Roboto,system-ui,sans-serif" font-size="28" font-weight="900" letter-spacing="-.5">${escapeMarkup(name)}</text></svg>`;
};

/**
 * White must be spelled #fff here, because orderLogo swaps that exact text; the yellow #ffc83d
 * doesn't contain it and stays. The markup must begin with an svg tag followed by a space, where
 * mobilityCard inserts position and size.
 */
export const networkLogo = ({ id, name }: { id: string; name: string }) => (id === 'ydv2-ostrel' ? PLUME : wordmark(name));

/** The network's logo with dark letters, for white paper. */
export const orderLogo = (network: { id: string; name: string }) => networkLogo(network).replaceAll('#fff', '#194894');

/** Picture of a network's mobility card. */
export const mobilityCard = (network: {
  id: string;
  name: string;
}) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 202">
<clipPath id="edge"><rect width="320" height="202" rx="18"/></clipPath><g clip-path="url(#edge)"><rect width="320" height="202" fill="#194894"/>
<path d="M0 150 70 96l54 40 76-70 120 86v50H0Z" fill="#fff" opacity=".1"/><path d="M0 176 90 140l80 30 90-44 60 26v50H0Z" fill="#fff" opacity=".12"/>
<rect x="24" y="82" width="44" height="34" rx="7" fill="#ffc83d"/><path d="M24 99h44M39 82v34M53 82v34" stroke="#c98f12" stroke-width="2"/></g>
${networkLogo(network).replace('<svg ', '<svg x="24" y="20" height="36" width="150" preserveAspectRatio="xMinYMid" ')}</svg>`;
