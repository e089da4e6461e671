const type = 'libs/core/assets/images/type';
const diagnostic = 'libs/core/assets/images/diagnostic';

const MODES = [
  'AIR',
  'BIKE',
  'BOAT',
  'BUS',
  'BUS_RAPID_TRANSIT',
  'CAR',
  'COACH',
  'FERRY',
  'FUNICULAR',
  'LOCAL_TRAIN',
  'LONG_DISTANCE_TRAIN',
  'METRO',
  'MOTORCYCLE',
  'RAIL_SHUTTLE',
  'RAPID_TRANSIT',
  'SHUTTLE',
  'SNCF',
  'SUSPENDED_CABLE_CAR',
  'TAXI',
  'TER',
  'TRAIN',
  'TRAIN_SMALL',
  'TRAIN_STATION',
  'TRAMWAY',
  'WALK',
] as const;

/** Coloured pictures by mode of transport. */
export const COMMERCIAL_MODE = Object.fromEntries(MODES.map((mode) => [mode, `${type}/${mode}.svg`])) as Record<
  (typeof MODES)[number],
  string
>;

/** Returns the picture of a mode, in any spelling of capitals. Undefined if there is none: gateways have modes of their own. */
export const findModePicture = (mode = ''): string | undefined =>
  (COMMERCIAL_MODE as Partial<Record<string, string>>)[mode.toUpperCase()];

export const DIAGNOSTIC = {
  CAMERA_KO: `${diagnostic}/camera-ko.svg`,
  CAMERA_OK: `${diagnostic}/camera-ok.svg`,
  CAMERA_TODO: `${diagnostic}/camera-todo.svg`,
  DONE: `${diagnostic}/done.svg`,
  GEOLOC_KO: `${diagnostic}/geoloc-ko.svg`,
  GEOLOC_OK: `${diagnostic}/geoloc-ok.svg`,
  GEOLOC_TODO: `${diagnostic}/geoloc-todo.svg`,
  TODO: `${diagnostic}/todo.svg`,
};
