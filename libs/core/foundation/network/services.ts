/** The service ids that screens compare with. */
export enum ServicesEnum {
  VOSCA = 'aubrane:vosca',
  MOB = 'aubrane:mob',
}

/** Kinds of service, by id, for the consumption picture. */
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

/** Its points of interest belong to no mobility service. */
export const OPEN_STREET_MAP_SOURCE = SourcesEnum.OPENSTREETMAP;

/** The part of a service id after its first ":", which picks module, icon, colour and texts. */
export const serviceSlug = (serviceId: string): string => serviceId.split(':')[1] ?? '';

/** The theme's own for that service, else the network's. */
export const serviceColor = (serviceId: string): string => `var(--yd-${serviceSlug(serviceId)}, var(--yd-primary))`;
