import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Service } from '@core/foundation/network/network';
import { serviceSlug } from '@core/foundation/network/services';

/** A mobility service, with the state of the passenger's subscription. */
export interface ServiceWithState extends Service {
  state: ServiceSubscriptionState;
  icon: Icon | undefined;
  /** Translation key, or the service's name if the app has no text for it. */
  text: string;
  /** Whether the service is the chosen tab, on screens that show services as tabs. */
  active: boolean;
  isFavorite: boolean;
}

/** Returns the service's own icon, or else the one of its category. */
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

/** Sorts by the network's positions. If one is missing, sorts by what the passenger can use, with favourites first if wanted. */
export function sortServices(services: ServiceWithState[], favoritesFirst: boolean): ServiceWithState[] {
  if (services.every(({ position }) => position)) return services.toSorted((a, b) => (a.position ?? 0) - (b.position ?? 0));
  const sorted = services.toSorted((a, b) => RANKS[a.state] - RANKS[b.state]);
  return favoritesFirst ? sorted.toSorted((a, b) => Number(b.isFavorite) - Number(a.isFavorite)) : sorted;
}
