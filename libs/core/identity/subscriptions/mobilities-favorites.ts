import type { Service } from '@core/foundation/network/network';
import { serviceSlug } from '@core/foundation/network/services';

/** The passenger's favourite services of one network, as kept on the phone. */
export interface MobilitiesFavorites {
  services: { service: string; isFavorite: boolean }[];
  /** Whether favourites come first in the list. */
  isActivated: boolean;
  /** First part of the network's service ids, before the ":". */
  network: string;
}

const networkPart = (service: Service) => service.id.split(':')[0];

/**
 * Whether the stored favourites are those of this network. One known service is enough, as a network may list services of other
 * operators too.
 */
export const belongsTo = (
  favorites: MobilitiesFavorites | null | undefined,
  services: Service[],
): favorites is MobilitiesFavorites => !!favorites && services.some((service) => networkPart(service) === favorites.network);

export const noFavorites = (services: Service[]): MobilitiesFavorites => ({
  services: services.map(({ id }) => ({ service: serviceSlug(id), isFavorite: false })),
  isActivated: false,
  network: networkPart(services[0]),
});
