/*
 * Composes the pictures of the diagnostic: large scenes that explain a step, and small signs for
 * the result of a test. Both groups are built from the same camera, pin and marks, so a change to
 * one of these shows in several files. The pictures are first kept under short names; the export
 * at the end turns these into paths. Strings are joined from back to front, which is why marks
 * such as ticks and crosses come last.
 */
import { type Picture, type Pictures, zibo } from './picture.ts';
import { at, box, disc, green, grey, ground, ink, line, network, pale, paper, red, shape, sunny, water } from './scenery.ts';
import { bankCard, coin, cross, frame, pending, phone, pin, ticket, tick } from './things.ts';

/** A camera, 88 by 68 units. */
const camera = (x: number, y: number) =>
  at(
    x,
    y,
    shape('M26 8L32 0H56L62 8H78Q88 8 88 18V58Q88 68 78 68H10Q0 68 0 58V18Q0 8 10 8Z', ink) +
      disc(44, 38, 21, paper) +
      disc(44, 38, 13, '#0B7F92') +
      disc(74, 20, 4, sunny),
  );
/**
 * The knob's centre stays 9 units from the end of the track on either side: at 23 of 32 if on, at
 * 9 if off. With a radius of 7 it leaves a rim of 2 units.
 */
const toggle = (x: number, y: number, isOn: boolean) =>
  box(x, y, 32, 18, 9, isOn ? green : grey) + disc(x + (isOn ? 23 : 9), y + 9, 7, '#fff');
/**
 * One row of a settings screen. The stroke for the label lies at `y + 9`, half the height of the
 * switch, and the switch ends at x 64, inside the 68 units that the other screens fill.
 */
const setting = (y: number, isOn: boolean) => line(`M6 ${y + 9}H26`, grey, 5) + toggle(32, y, isOn);
/**
 * The water repeats the lower corners of the box, with the same radius of 9 and the same lower
 * edge at y 130. Change them together, or blue sticks out at the corners.
 */
const map =
  box(0, -4, 68, 134, 9, '#F6EFE2') +
  shape('M0 84Q34 70 68 88V121Q68 130 59 130H9Q0 130 0 121Z', water) +
  line('M7 28L61 42M38 6L26 80', '#fff', 7);
/**
 * Four bars make eight teeth, since each passes through the centre and shows at both ends. They
 * reach 42 units from the centre and the disc covers 31, so 11 remain visible. The bars turn
 * around the origin, therefore the gear is drawn there and moved afterwards.
 */
const gear = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    [0, 45, 90, 135]
      .map((turn) => `<rect x="-8" y="-42" width="16" height="84" rx="5" fill="${sunny}" transform="rotate(${turn})"/>`)
      .join('') +
      disc(0, 0, 31, sunny) +
      disc(0, 0, 13, ink),
    scale,
  );

/**
 * The body isn't moved along with the ground: it uses the coordinates of the whole picture, so
 * whatever shall stand on the ground needs y 164.
 */
const onGround = (body: string): Picture => [220, 170, at(0, 164, ground(6, 208)) + body];
/** Sign for the result of a test, 56 by 56 units. */
const result = (thing: string, mark: string): Picture => [56, 56, box(0, 4, 50, 50, 14, pale) + thing + mark];
/**
 * At this scale the camera is about 34 units wide. Starting at x 8, it sits in the middle of the
 * tile of 50 that `result` draws.
 */
const smallCamera = at(8, 14, camera(0, 0), 0.39);
const smallPin = pin(25, 48, network, 0.58);
const clipboard = box(8, 8, 36, 44, 7, paper) + box(17, 3, 18, 10, 4, network) + line('M16 24H36M16 34H36M16 44H28', grey, 3.5);

const folder = 'libs/core/assets/images/diagnostic';
const screens: Pictures = {
  starter: onGround(
    zibo(70, 164, 0.5, 'face-joy, arms-point') +
      phone(134, 12, [12, 46, 80].map((y) => tick(14, y, 10) + line(`M32 ${y}H58`, grey, 5)).join('')),
  ),
  camera: onGround(
    phone(
      20,
      10,
      box(0, 20, 68, 76, 0, '#F6C78E') +
        disc(48, 42, 12, sunny) +
        shape('M0 96V70L22 52 40 74 54 62 68 76V96Z', '#2E8B62') +
        disc(34, 114, 9, '#fff'),
      '#3A4763',
    ) + camera(114, 94),
  ),
  'photo-setting-1': onGround(
    phone(20, 10, setting(20, true) + setting(50, false) + setting(80, true)) + camera(114, 94) + cross(194, 98, 15),
  ),
  'photo-setting-2': onGround(
    at(34, 58, camera(0, 0), 1.5) + line('M82 92L96 112 86 122 104 142', paper, 4) + gear(182, 122, 0.8),
  ),
  'scan-ko': onGround(phone(70, 10, at(8, 30, frame(52, '#fff', 5)), '#3A4763') + cross(110, 78, 18)),
  geoloc: onGround(
    phone(
      70,
      10,
      map +
        `<circle cx="34" cy="64" r="26" fill="#617BD6" opacity=".25"/>` +
        disc(34, 64, 9, '#fff') +
        disc(34, 64, 6.5, '#617BD6'),
    ) +
      pin(172, 164, red, 1.3) +
      pin(38, 164, network, 0.9),
  ),
  'geoloc-setting': onGround(
    phone(40, 10, setting(20, true) + setting(50, true) + setting(80, false)) + pin(160, 130, red, 1.5) + gear(184, 136, 0.5),
  ),
  good: onGround(zibo(104, 164, 0.56, 'face-joy, arms-up') + tick(192, 50, 20)),
  thanks: onGround(zibo(108, 164, 0.56, 'face-wink, arms-hold, object-heart')),
  flash: onGround(at(30, 56, camera(0, 0), 1.5) + line('M172 46L186 30M184 68L204 62M160 30L164 12', sunny, 7)),
  payment: onGround(
    phone(28, 10, at(5, 30, ticket(0, 0), 0.48) + box(8, 88, 52, 20, 10, network)) +
      at(92, 84, `<g transform="rotate(-7 60 38)">${bankCard(0, 0)}</g>`, 0.95),
  ),
  'mean-payment': [
    180,
    50,
    at(0, 4, bankCard(0, 0), 0.55) +
      at(78, 6, box(0, 0, 42, 38, 8, green) + line('M11 19L18 26 31 12', '#fff', 5)) +
      coin(156, 24, 20),
  ],
};
/**
 * The variants of a test differ in nothing but the mark, at the same position, so the picture
 * doesn't jump when one replaces another. The tile leaves 6 units free at the right and 4 at the
 * top, where the mark sticks out over its corner.
 */
const results: Pictures = {
  'camera-ok': result(smallCamera, tick(45, 11, 10)),
  'camera-ko': result(smallCamera, cross(45, 11, 10)),
  'camera-todo': result(smallCamera, pending(45, 11, 10)),
  'geoloc-ok': result(smallPin, tick(45, 11, 10)),
  'geoloc-ko': result(smallPin, cross(45, 11, 10)),
  'geoloc-todo': result(smallPin, pending(45, 11, 10)),
  done: [56, 56, clipboard + tick(43, 44, 11)],
  todo: [56, 56, clipboard + pending(43, 44, 11)],
};

/**
 * The keys become file names: `geoloc-ok` ends up as `geoloc-ok.svg` in the folder. A result with
 * the name of a screen would replace it.
 */
export const diagnostic: Pictures = Object.fromEntries(
  Object.entries({ ...screens, ...results }).map(([name, picture]) => [`${folder}/${name}.svg`, picture]),
);
