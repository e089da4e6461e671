/*
 * Turns icons into finished pictures and lists them by the path of the file to be written. A
 * vehicle icon takes up to two ways: as a plain symbol on 24 units for its type, and, unless
 * `stayAway` names the mode, in white on a round marker for the map. The stamps take a third way,
 * numbered by their place in their list. The tables are plain data, read once when the module
 * loads, so a new entry there is enough to get its pictures.
 */
import {
  phosphorAirplaneTiltFill, phosphorArmchairFill, phosphorBalloonFill, phosphorBellFill, phosphorBicycleFill, phosphorBoatFill, phosphorBootFill,
  phosphorBusFill, phosphorCableCarFill, phosphorCactusFill, phosphorCarFill, phosphorCarrotFill, phosphorCherriesFill, phosphorCoffeeFill,
  phosphorCowboyHatFill, phosphorEyeglassesFill, phosphorGuitarFill, phosphorHammerFill, phosphorIceCreamFill, phosphorKeyFill, phosphorLightbulbFill,
  phosphorMotorcycleFill, phosphorPaintBrushFill, phosphorPersonSimpleWalkFill, phosphorScissorsFill, phosphorSubwayFill, phosphorTaxiFill,
  phosphorTrainFill, phosphorTrainRegionalFill, phosphorTrainSimpleFill, phosphorTramFill, phosphorUmbrellaFill, phosphorVanFill, phosphorWatchFill,
} from '@ng-icons/phosphor-icons/fill'; // prettier-ignore
import type { Picture, Pictures } from './picture.ts';
import { disc, ink, line, network, shape } from './scenery.ts';
import { symbol } from './things.ts';

/** Modes that the map never shows as a vehicle on a line. */
const stayAway = ['AIR', 'BIKE', 'CAR', 'MOTORCYCLE', 'TAXI', 'TRAIN_SMALL', 'WALK'];

/** Icons by the backend's name of the mode. */
const vehicles: Record<string, string> = {
  AIR: phosphorAirplaneTiltFill,
  BIKE: phosphorBicycleFill,
  BOAT: phosphorBoatFill,
  BUS: phosphorBusFill,
  BUS_RAPID_TRANSIT: phosphorBusFill,
  CAR: phosphorCarFill,
  COACH: phosphorBusFill,
  FERRY: phosphorBoatFill,
  FUNICULAR: phosphorCableCarFill,
  LOCAL_TRAIN: phosphorTrainRegionalFill,
  LONG_DISTANCE_TRAIN: phosphorTrainFill,
  METRO: phosphorSubwayFill,
  MOTORCYCLE: phosphorMotorcycleFill,
  RAIL_SHUTTLE: phosphorTrainRegionalFill,
  RAPID_TRANSIT: phosphorTrainRegionalFill,
  SHUTTLE: phosphorVanFill,
  SNCF: phosphorTrainFill,
  SUSPENDED_CABLE_CAR: phosphorCableCarFill,
  TAXI: phosphorTaxiFill,
  TER: phosphorTrainRegionalFill,
  TRAIN: phosphorTrainFill,
  TRAIN_SMALL: phosphorTrainSimpleFill,
  TRAMWAY: phosphorTramFill,
  WALK: phosphorPersonSimpleWalkFill,
};

/**
 * The outline goes down and up again between x = 10 and x = 14, which leaves the doorway open
 * instead of painting it. Disc and hands share the centre 12, 8.4, so a clock that moves must move
 * in both lines. The station has no entry in `vehicles`, so it gets no marker for the map.
 */
const station =
  shape('M3 21V10.500H8V7L12 3.500 16 7V10.500H21V21H14V16H10V21Z', network) +
  disc(12, 8.4, 2.2, '#fff') +
  line('M12 7.200V8.400H13', ink, 0.7);

/**
 * Pictures for the stamp on tickets, which changes every day. Their outlines differ, so that an inspector can tell them from
 * afar.
 */
const stamps = [
  phosphorUmbrellaFill, phosphorKeyFill, phosphorCoffeeFill, phosphorEyeglassesFill, phosphorBellFill, phosphorScissorsFill, phosphorLightbulbFill,
  phosphorGuitarFill, phosphorBootFill, phosphorCherriesFill, phosphorPaintBrushFill, phosphorBalloonFill, phosphorCarrotFill, phosphorIceCreamFill,
  phosphorCactusFill, phosphorHammerFill, phosphorWatchFill, phosphorCowboyHatFill, phosphorArmchairFill,
]; // prettier-ignore

const onMap = (icon: string): Picture => [
  54,
  54,
  disc(27, 28, 25, 'rgba(20,32,58,.24)') +
    disc(27, 26, 25, '#fff') +
    disc(27, 26, 22, network) +
    symbol(icon, 13, 12, 28, '#fff'),
];

/**
 * File names for types keep the capitals of the mode, while those for the map are in lower case:
 * BUS_RAPID_TRANSIT gives BUS_RAPID_TRANSIT.svg and bus_rapid_transit.png. Stamps count from 1, so
 * the 19 icons give yd-compost-1 to yd-compost-19. An icon put in the middle of that list
 * renumbers those after it. A stamp of 48 units at 1, 1 leaves a margin of one unit on each side
 * of its 50.
 */
export const modes: Pictures = {
  'libs/core/assets/images/type/TRAIN_STATION.svg': [24, 24, station],
  ...Object.fromEntries(
    Object.entries(vehicles).map(([mode, icon]) => [
      `libs/core/assets/images/type/${mode}.svg`,
      [24, 24, symbol(icon, 0, 0, 24, network)] as const,
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(vehicles)
      .filter(([mode]) => !stayAway.includes(mode))
      .map(([mode, icon]) => [`assets/images/map/${mode.toLowerCase()}.png`, onMap(icon)]),
  ),
  ...Object.fromEntries(
    stamps.map((icon, i) => [
      `libs/core/assets/images/stamp-daily-code/yd-compost-${i + 1}.svg`,
      [50, 50, symbol(icon, 1, 1, 48, ink)] as const,
    ]),
  ),
};
