import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Service } from '@core/foundation/network/network';
import { serviceSlug } from '@core/foundation/network/services';

/** A mobility service with what this passenger may do there. */
export interface ServiceWithState extends Service {
  state: ServiceSubscriptionState;
  icon: Icon | undefined;
  /** Translation key. */
  text: string;
  /** For the screen that shows it among its tabs. */
  active: boolean;
  isFavorite: boolean;
}

/** Its own, else that of all services of its kind. */
export const serviceIcon = (service?: Pick<Service, 'id' | 'category'> | null): Icon | undefined =>
  service
    ? (IconEnum.SERVICES[serviceSlug(service.id).toUpperCase()] ?? IconEnum.SERVICES.MULTINETWORK[service.category])
    : undefined;

const RANKS: Record<ServiceSubscriptionState, number> = {
  [ServiceSubscriptionState.ENABLED]: 0,
  [ServiceSubscriptionState.IN_CHECK]: 1,
  [ServiceSubscriptionState.IN_PROGRESS]: 1,
  [ServiceSubscriptionState.BLOCKED]: 2,
  [ServiceSubscriptionState.SUSPENDED]: 3,
  [ServiceSubscriptionState.DISABLED]: 4,
};

/** As the network places them; where it leaves one out, by what the passenger can use now. */
export function sortServices(services: ServiceWithState[], favoritesFirst: boolean): ServiceWithState[] {
  if (services.every(({ position }) => position)) return services.toSorted((a, b) => (a.position ?? 0) - (b.position ?? 0));
  const sorted = services.toSorted((a, b) => RANKS[a.state] - RANKS[b.state]);
  return favoritesFirst ? sorted.toSorted((a, b) => Number(b.isFavorite) - Number(a.isFavorite)) : sorted;
}
