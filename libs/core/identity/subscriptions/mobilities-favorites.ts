import type { Service } from '@core/foundation/network/network';
import { serviceSlug } from '@core/foundation/network/services';

/** The passenger's favourite services of one network, as kept on the phone. */
export interface MobilitiesFavorites {
  services: { service: string; isFavorite: boolean }[];
  /** Favourites come first. */
  isActivated: boolean;
  /** The part before ":" of that network's service ids. */
  network: string;
}

const networkPart = (service: Service) => service.id.split(':')[0];

/** A network may list another operator's services too: one that is known keeps the record. */
export const belongsTo = (
  favorites: MobilitiesFavorites | null | undefined,
  services: Service[],
): favorites is MobilitiesFavorites => !!favorites && services.some((service) => networkPart(service) === favorites.network);

export const noFavorites = (services: Service[]): MobilitiesFavorites => ({
  services: services.map(({ id }) => ({ service: serviceSlug(id), isFavorite: false })),
  isActivated: false,
  network: networkPart(services[0]),
});
