import { createTab, type TabDefinition } from '@core/design/tabs/tab-definition';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Network } from '@core/foundation/network/network';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { serviceSlug } from '@core/foundation/network/services';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import { listFilters, type MobilityFilter } from '@core/map/filters/mobility-filter';
import { ALL_TAB } from '@core/schedules/favorites/favorite-tabs';

const { FAC, MOBILITIES, SERVICES } = IconEnum;
export const PUBLIC_TRANSPORT = 'PUBLIC_TRANSPORT';
const BIKES = MobilityType.BICYCLE_RENTAL.toUpperCase();

interface Options {
  /** Whether the network has its own icons for its means of transport. */
  hasOwnIcons: boolean;
  /** Whether to add a tab for shared bikes if the network has none. */
  withBikes: boolean;
}

const isMode = ({ type }: MobilityFilter) => type === 'CommercialModeEntity';

/** Lists the filters for the surroundings: all, the network's means of transport, and the services with stations. */
export function listNearbyTabs(network: Network | null, { hasOwnIcons, withBikes }: Options): TabDefinition[] {
  const services = network?.services.map(({ id }) => serviceSlug(id)) ?? [];
  const ownIcon = (source: string) => `${source}_${network?.id.replaceAll('-', '')}`.toUpperCase();
  const tabs = listFilters(network)
    .filter((one) => isMode(one) || services.includes(one.source))
    .reverse()
    .map((one) => {
      const { source, label } = one;
      const modeIcon = MOBILITIES[hasOwnIcons ? ownIcon(source) : source];
      const look = isMode(one)
        ? { icon: modeIcon, ariaLabel: `mobilityType.${source}`, category: PUBLIC_TRANSPORT }
        : { icon: SERVICES[source.toUpperCase()], ariaLabel: `quenvo.core.${source}.title`, category: label.toUpperCase() };
      return createTab(source, source.toLowerCase(), false, look);
    });
  const bikes = createTab(MobilityType.BICYCLE_RENTAL, '', false, { ariaLabel: 'mobilityType.BSS', icon: FAC.CYCLE_TERMINAL });
  const lacksBikes = withBikes && !tabs.some(({ category }) => category === BIKES);
  return [{ ...ALL_TAB }, ...(lacksBikes ? [bikes] : []), ...uniqueBy(tabs, 'id')];
}
