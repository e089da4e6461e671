/** Ids of services that some screens treat in a way of their own. */
export enum ServicesEnum {
  VOSCA = 'aubrane:vosca',
  MOB = 'aubrane:mob',
}

/** Ids of services by their kind, which decides the picture of a consumption. */
export const ParkingServices: readonly string[] = ['aubrane:orbility', 'aubrane:designa'];
export const CarServices: readonly string[] = ['aubrane:citiz'];
export const VlsServices: readonly string[] = [ServicesEnum.MOB];
export const BikeServices: readonly string[] = ['aubrane:velo', 'hautevelle:tobrik'];
export const BusServices: readonly string[] = [ServicesEnum.VOSCA, 'ydv2-ostrel:plume'];
export const CarChargingServices: readonly string[] = ['aubrane:izivia'];

/** Where points of interest and service data come from. */
export enum SourcesEnum {
  OPENSTREETMAP = 'open-street-map',
  VOSCA = 'vosca',
  PEDRALO = 'pedralo',
  CITIZ = 'citiz',
  QUARNEL = 'quarnel',
  DESIGNA = 'designa',
  TOBRIK = 'tobrik',
  DEPOSITARY = 'depositary',
  COVOIT = 'covoit',
  GEOVELO = 'geovelo',
  VULOG = 'vulog',
  BRISCA = 'brisca',
  LUMET = 'lumet',
  FIFTEEN = 'fifteen',
  IZIVIA = 'izivia',
}

/** The source of the points of interest that belong to no mobility service. */
export const OPEN_STREET_MAP_SOURCE = SourcesEnum.OPENSTREETMAP;

/** The service's own name: the part of its id after the first ":". It decides the service's module, icon, colour and texts. */
export const serviceSlug = (serviceId: string): string => serviceId.split(':')[1] ?? '';

/** The colour that the theme has for the service, else the network's colour. */
export const serviceColor = (serviceId: string): string => `var(--yd-${serviceSlug(serviceId)}, var(--yd-primary))`;
