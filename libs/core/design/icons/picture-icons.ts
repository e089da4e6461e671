const type = 'libs/core/assets/images/type';
const diagnostic = 'libs/core/assets/images/diagnostic';

/** Coloured pictures by mode of transport. */
export const COMMERCIAL_MODE = {
  BIKE: `${type}/BIKE.svg`,
  BUS: `${type}/BUS.svg`,
  CAR: `${type}/CAR.svg`,
  METRO: `${type}/METRO.svg`,
  MOTORCYCLE: `${type}/MOTORCYCLE.svg`,
  TER: `${type}/TER.svg`,
  TRAIN: `${type}/TRAIN.svg`,
  TRAIN_SMALL: `${type}/TRAIN_SMALL.svg`,
  TRAIN_STATION: `${type}/TRAIN_STATION.svg`,
  TRAMWAY: `${type}/TRAMWAY.svg`,
};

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
