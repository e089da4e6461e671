/** Colours of the pictures. Backgrounds are warm, so that white and yellow stand out. */
export const ink = '#14203A';
/**
 * Also the default fill of trams, buses and bank cards, so a change here recolours those too.
 */
export const network = '#194894';
export const pale = '#DCE7FA';
export const sunny = '#FFC83D';
export const paper = '#FFFDF8';
export const red = '#D8432B';
export const green = '#0F7A4F';
export const water = '#BFDDE0';
export const teal = '#0B7F92';
/**
 * The post in the validator picture in signs.ts has this value written out and does not follow a
 * change here.
 */
export const grey = '#8A93A8';

/**
 * The body is scaled around its own origin first and then moved, so x and y stay in the units of
 * the surrounding drawing. With 10, 20 and scale 2, the point 3, 4 lands on 16, 28. Stroke widths
 * scale as well.
 */
export const at = (x: number, y: number, body: string, scale = 1) =>
  `<g transform="translate(${x} ${y})${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`;
export const disc = (x: number, y: number, r: number, fill: string) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
/**
 * A radius of 0 counts as false and leaves out the attribute, which gives square corners.
 */
export const box = (x: number, y: number, width: number, height: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}"${r ? ` rx="${r}"` : ''} fill="${fill}"/>`;
export const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Without `fill="none"` SVG would fill the path in black. Round caps add half the width at each
 * end: a stroke 10 long and 4 wide covers 14 units.
 */
export const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

// Outlines of houses, by left side, width and heights. `rise` makes the walls higher.
type House = (rise: number) => string;
/**
 * Starts at the lower left corner and goes round clockwise. `peak` is the full height and must
 * exceed `wall`, or the roof would sink in. With 76, 86 and a rise of 27 the walls are 103 high,
 * and the roof still adds 10.
 */
const gable =
  (x: number, w: number, wall: number, peak: number): House =>
  (rise) =>
    `M${x} 0v${-wall - rise}l${w / 2} ${wall - peak} ${w / 2} ${peak - wall}v${wall + rise}Z`;
/**
 * The corners have 3 units each, taken from the height and twice from the width, so w must be at
 * least 6. A height of 95 is 92 of wall and 3 of corner.
 */
const block =
  (x: number, w: number, h: number): House =>
  (rise) =>
    `M${x} 0v${3 - h - rise}q0-3 3-3h${w - 6}q3 0 3 3v${h + rise - 3}Z`;
/**
 * The roof is a half circle with a radius of w / 2, which is part of h. For 39 by 80 that is 60.5
 * of wall and 19.5 of roof, so h must not be below w / 2.
 */
const dome =
  (x: number, w: number, h: number): House =>
  (rise) =>
    `M${x} 0v${w / 2 - h - rise}a${w / 2} ${w / 2} 0 0 1 ${w} 0v${h + rise - w / 2}Z`;

/**
 * This row runs from -9 to 410, past both edges of the 390 units. The header's second copy, 402
 * units further on, therefore overlaps the first. Heights of 78 to 103 keep these houses visible
 * behind the near ones, which reach 54 at most.
 */
const far = [
  gable(-9, 36, 76, 86), block(26, 26, 95), dome(52, 39, 80), gable(91, 21, 93, 103), block(118, 44, 88),
  dome(162, 29, 78), gable(191, 23, 87, 98), block(214, 37, 83), dome(257, 31, 90), gable(288, 42, 67, 78),
  block(330, 23, 92), dome(353, 34, 82), gable(390, 20, 70, 80),
]; // prettier-ignore
const near = [
  dome(-20, 41, 32), gable(21, 21, 44, 54), block(48, 45, 40), dome(93, 28, 30), gable(121, 24, 38, 49), block(145, 36, 34),
  dome(186, 33, 42), gable(219, 42, 20, 30), block(267, 16, 45), dome(283, 33, 34), gable(320, 42, 28, 40), block(363, 26, 49),
]; // prettier-ignore

const build = (houses: House[], rise: number) => houses.map((house) => house(rise)).join('');

/** Skyline of 390 units on y = 0, in one colour for the far houses and one for the near ones. */
export const roofs = (farFill = '#F6C78E', nearFill = '#EBAA68', rise = 0) =>
  shape(build(far, rise), farFill) + shape(build(near, rise), nearFill);

/**
 * Centred on y = 0, so it covers 1.5 units of whatever was painted before it and stands there.
 */
export const ground = (x: number, width: number) => box(x, -1.5, width, 3, 0, ink);
export const sun = (x: number, y: number, r: number) => disc(x, y, r, sunny);
/**
 * x is the left end and the flat base lies 40 scaled units below y, while the upper puffs rise
 * above y. At y = 18 and scale 0.8 the base is at 50.
 */
export const cloud = (x: number, y: number, scale = 1, fill = paper) =>
  at(x, y, shape('M16 40a16 16 0 0 1 1-32A24 24 0 0 1 62 2 20 20 0 0 1 92 16 13 13 0 0 1 92 40Z', fill), scale);
/**
 * All parts grow with r. At r = 16 the trunk is 17.6 high and the crown begins at 12.48, so the
 * crown, painted last, hides the top of the trunk.
 */
export const tree = (x: number, r = 16) =>
  box(x - r * 0.16, -r * 1.1, r * 0.32, r * 1.1, 0, '#8A5A34') + disc(x, -r * 1.78, r, '#2E8B62');

/** A tram, 150 units long. */
export const tram = (x: number, y = 0) =>
  at(x, y,
    line('M69 -44L80 -55 92 -44', ink, 3) +
      shape('M0-8V-31Q0-44 13-44H137Q150-44 150-31V-8Z', network) +
      box(0, -19, 150, 4, 0, sunny) +
      [[8, 20], [34, 18], [57, 18], [80, 18], [103, 18], [126, 17]].map(([at = 0, width = 0]) => box(at, -37, width, 13, 3.5, pale)).join('') +
      [24, 44, 106, 126].map((wheel) => disc(wheel, -6, 6, ink)).join(''),
  ); // prettier-ignore

/** A bus, 104 units long. Its front is on the right. */
export const bus = (x: number, y = 0, fill = network) =>
  at(x, y,
    shape('M0-8V-46Q0-54 8-54H92Q100-54 101-46L104-22V-8Z', fill) +
      [8, 31, 54].map((window) => box(window, -46, 19, 16, 4, pale)).join('') +
      shape('M78-42Q78-46 82-46H91Q94-46 94.500-43L97-26H78Z', pale) +
      box(0, -22, 104, 4, 0, sunny) +
      disc(24, -8, 9, ink) + disc(24, -8, 3.500, pale) + disc(80, -8, 9, ink) + disc(80, -8, 3.500, pale),
  ); // prettier-ignore

export const car = (x: number, y = 0, fill = red) =>
  at(x, y,
    shape('M0-8V-20Q0-26 6-27L14-28 24-42Q26-45 30-45H56Q60-45 63-42L75-28 86-25Q92-23 92-17V-8Z', fill) +
      shape('M22-28L30-39H42V-28ZM47-28V-39H55Q57-39 59-37L67-28Z', pale) +
      disc(21, -8, 9, ink) + disc(21, -8, 3.500, pale) + disc(71, -8, 9, ink) + disc(71, -8, 3.500, pale),
  ); // prettier-ignore

export const bike = (x: number, y = 0, frame = red) =>
  at(x, y,
    `<g fill="none" stroke="${ink}" stroke-width="4"><circle cx="16" cy="-16" r="14"/><circle cx="66" cy="-16" r="14"/></g>` +
      line('M16-16L28-38H56L40-16ZM56-38L66-16M28-38L40-16', frame, 4.500) +
      line('M22-44H33M28-38L27-44M56-38L53-48H62', ink, 4),
  ); // prettier-ignore

export const stopSign = (x: number, y = 0, height = 84) =>
  at(
    x,
    y,
    line(`M0 0V${-height}`, grey, 4) +
      box(-14, -height - 4, 34, 28, 6, network) +
      line(`M-6 ${-height + 5}H12M-6 ${-height + 13}H6`, '#fff', 3.5),
  );

/**
 * The seat is painted after the legs and hides their tops, while the posts of the back come last
 * and run in front of both planks.
 */
export const bench = (x: number, y = 0) =>
  at(
    x,
    y,
    line('M6 0V-16M44 0V-16', ink, 4) +
      box(0, -20, 50, 6, 3, '#B4713C') +
      box(0, -38, 50, 6, 3, '#B4713C') +
      line('M6-16V-36M44-16V-36', ink, 3),
  );
