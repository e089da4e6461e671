import {
  phosphorAirplaneTilt,
  phosphorBicycle,
  phosphorBoat,
  phosphorBus,
  phosphorCableCar,
  phosphorCar,
  phosphorCarProfile,
  phosphorChargingStation,
  phosphorGarage,
  phosphorLockers,
  phosphorMapPin,
  phosphorMapPinArea,
  phosphorPersonSimpleBike,
  phosphorScooter,
  phosphorSubway,
  phosphorTaxi,
  phosphorTrain,
  phosphorTrainRegional,
  phosphorTram,
  phosphorVan,
  phosphorWheelchair,
} from '@ng-icons/phosphor-icons/regular';
import { FAC } from './glyph-icons';
import type { IconTable } from './icon';

const bus = { svg: phosphorBus };
const bike = { svg: phosphorBicycle };
const car = { svg: phosphorCar };
const sharedCar = { svg: phosphorCarProfile };
const parking = { svg: phosphorGarage };
const charger = { svg: phosphorChargingStation };
const train = { svg: phosphorTrain };
const regionalTrain = { svg: phosphorTrainRegional };

/** Icons by category of service, for an app that covers several networks, and for services without an icon of their own. */
const MULTINETWORK: IconTable = {
  BIKE_RENTAL: bike,
  BIKE_SHARING: bike,
  CAR_CHARGING: charger,
  CAR_SHARING: sharedCar,
  MOBILITY_AIDS: { svg: phosphorWheelchair },
  PARKING: parking,
  PUBLIC_TRANSPORT: bus,
};

/** Icons by service name or by source of the points of interest, in capitals. */
const services: IconTable = {
  BRISCA: bike,
  CITIZ: sharedCar,
  COVOIT: FAC.RIDE_SHARING,
  DEPOSITARY: { svg: phosphorLockers },
  DESIGNA: parking,
  FIFTEEN: bike,
  GEOVELO: { svg: phosphorPersonSimpleBike },
  IZIVIA: charger,
  KAROS: FAC.RIDE_SHARING,
  LUMET: bike,
  MOB: bike,
  'OPEN-STREET-MAP': { svg: phosphorMapPinArea },
  ORBILITY: parking,
  PEDRALO: bike,
  PLUME: bus,
  QUARNEL: FAC.PLACE_VELO,
  TOBRIK: { svg: phosphorScooter },
  VELO: FAC.VELO,
  VOSCA: bus,
  VULOG: sharedCar,
  YONDRA: bus,
};
export const SERVICES = Object.assign(services, { MULTINETWORK });

/** Icons by mode of transport. A network's own icon for a mode has the key mode + "_" + network. */
export const MOBILITIES: IconTable = {
  AIR: { svg: phosphorAirplaneTilt },
  BICYCLE_RENT: bike,
  BIKE: bike,
  BOAT: { svg: phosphorBoat },
  BUS: bus,
  BUS_RAPID_TRANSIT: bus,
  CAR: car,
  COACH: bus,
  FERRY: { svg: phosphorBoat },
  FLEX: FAC.TAD,
  FUNICULAR: { svg: phosphorCableCar },
  LOCAL_TRAIN: regionalTrain,
  LONG_DISTANCE_TRAIN: train,
  METRO: { svg: phosphorSubway },
  RAIL_SHUTTLE: regionalTrain,
  RAPID_TRANSIT: regionalTrain,
  SHUTTLE: { svg: phosphorVan },
  SUSPENDED_CABLE_CAR: { svg: phosphorCableCar },
  TAXI: { svg: phosphorTaxi },
  TER: regionalTrain,
  TRAIN: train,
  TRAMWAY: { svg: phosphorTram },
  TRANSIT: bus,
  WALK: FAC.WALK,
  bicycle_rental: bike,
  'map-marker': { svg: phosphorMapPin },
  parking,
  scooter: { svg: phosphorScooter },
};
