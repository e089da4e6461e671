import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { SourcesEnum } from '@core/foundation/network/services';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import type { MobilityFilter } from '@core/map/filters/mobility-filter';

type Id = TabDefinition['id'];

const ALL = 'ALL';

/** These stand alone: each has a planner of its own. */
export const isExclusive = (id: Id): boolean => ([ALL, SourcesEnum.GEOVELO, SourcesEnum.COVOIT] as Id[]).includes(id);

const pickOnly = (tabs: TabDefinition[], id: Id): TabDefinition[] => tabs.map((tab) => ({ ...tab, active: tab.id === id }));

/** "All", or the first one where there is no such tab. */
export const initTabs = (tabs: TabDefinition[]): TabDefinition[] =>
  pickOnly(tabs, (tabs.find(({ id }) => id === ALL) ?? tabs[0])?.id);

/** What a tap leads to: the last mode that is left can't be switched off. */
export function pickTab(tabs: TabDefinition[], id: Id): TabDefinition[] {
  const isActive = tabs.find((tab) => tab.id === id)?.active;
  if (isExclusive(id)) return isActive ? initTabs(tabs) : pickOnly(tabs, id);
  const picked = tabs.map((tab) => ({ ...tab, active: tab.id === id ? !isActive : tab.active && !isExclusive(tab.id) }));
  return picked.some(({ active }) => active) ? picked : pickOnly(tabs, id);
}

/** Nobody gets on a bike from a wheelchair. */
export function closeToWheelchairs(tabs: TabDefinition[], hasWheelchair: boolean): TabDefinition[] {
  const open = tabs.map((tab) => {
    const disabled = hasWheelchair && /BICYCLE|BIKE/.test(String(tab.id));
    return { ...tab, disabled, active: tab.active && !disabled };
  });
  return open.some(({ active }) => active) ? open : initTabs(open);
}

/** The chosen modes; none in particular when all are. */
export function readModeFilter(tabs: TabDefinition[]): string[] {
  const chosen = tabs.filter(({ active }) => active).map(({ id }) => String(id));
  return chosen.includes(ALL) ? [] : chosen;
}

/** The tabs that such a filter was read from. */
export const chooseModes = (tabs: TabDefinition[], filter: string[]): TabDefinition[] =>
  filter.length ? tabs.map((tab) => ({ ...tab, active: filter.includes(String(tab.id)) })) : initTabs(tabs);

/** What a request names: shared bikes have a word of their own there, and go by bike. */
export function readModes(filter: string[]): { modes: string[]; allowBss: boolean } {
  const modes = filter.filter((id) => id !== MobilityType.BICYCLE_RENTAL);
  return {
    modes: filter.length && !modes.length ? ['BIKE'] : modes,
    allowBss: !filter.length || filter.includes(MobilityType.BICYCLE_RENTAL),
  };
}

interface Options {
  configured: TabDefinition[];
  /** Shared bikes, though the network has no stations of its own. */
  bypassVlsFilters: boolean;
  /** Each network may have drawings of its own. */
  iconsOf?: string;
}

/** "All" first, then what the network has to offer, the highest position last. */
export function createModeTabs(filters: MobilityFilter[], { configured, bypassVlsFilters, iconsOf }: Options): TabDefinition[] {
  const tabs = filters.map((filter) => toTab(filter, iconsOf)).filter((tab) => !!tab);
  const bikes = createBikes(MobilityType.BICYCLE_RENTAL, IconEnum.FAC.CYCLE_TERMINAL);
  const all = [...(bypassVlsFilters ? [bikes] : []), ...tabs.reverse(), ...configured];
  return initTabs([...all.filter(({ id }) => id === ALL), ...all.filter(({ id }) => id !== ALL)]);
}

const createBikes = (id: string, icon?: Icon): TabDefinition => ({
  id,
  text: '',
  ariaLabel: 'mobilityType.BSS',
  icon,
  active: false,
});

function toTab({ type, label, source }: MobilityFilter, network?: string): TabDefinition | undefined {
  if (label === MobilityType.BICYCLE_RENTAL) {
    return createBikes('BIKE', network ? IconEnum.SERVICES[source.toUpperCase()] : IconEnum.FAC.VELO);
  }
  if (type !== 'CommercialModeEntity') return undefined;
  const icons = IconEnum.MOBILITIES;
  const icon = network ? icons[`${source}_${network.replaceAll('-', '').toUpperCase()}`] : icons[source];
  return { id: source, text: source.toLowerCase(), ariaLabel: `mobilityType.${source}`, icon, active: false };
}
