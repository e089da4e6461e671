import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { SourcesEnum } from '@core/foundation/network/services';
import { MobilityType } from '@core/foundation/points-of-interest/mobility-type';
import type { MobilityFilter } from '@core/map/filters/mobility-filter';

type Id = TabDefinition['id'];

const ALL = 'ALL';

/** Whether a tab can't be combined with others. This holds for "ALL", and for modes with a planner of their own. */
export const isExclusive = (id: Id): boolean => ([ALL, SourcesEnum.GEOVELO, SourcesEnum.COVOIT] as Id[]).includes(id);

const pickOnly = (tabs: TabDefinition[], id: Id): TabDefinition[] => tabs.map((tab) => ({ ...tab, active: tab.id === id }));

/** Activates only the tab "ALL", or the first one if there is no such tab. */
export const initTabs = (tabs: TabDefinition[]): TabDefinition[] =>
  pickOnly(tabs, (tabs.find(({ id }) => id === ALL) ?? tabs[0])?.id);

/** Returns the tabs after a tap on one of them. The only active mode can't be switched off. */
export function pickTab(tabs: TabDefinition[], id: Id): TabDefinition[] {
  const isActive = tabs.find((tab) => tab.id === id)?.active;
  if (isExclusive(id)) return isActive ? initTabs(tabs) : pickOnly(tabs, id);
  const picked = tabs.map((tab) => ({ ...tab, active: tab.id === id ? !isActive : tab.active && !isExclusive(tab.id) }));
  return picked.some(({ active }) => active) ? picked : pickOnly(tabs, id);
}

/** Disables the modes by bike if the passenger uses a wheelchair. */
export function closeToWheelchairs(tabs: TabDefinition[], hasWheelchair: boolean): TabDefinition[] {
  const open = tabs.map((tab) => {
    const disabled = hasWheelchair && /BICYCLE|BIKE/.test(String(tab.id));
    return { ...tab, disabled, active: tab.active && !disabled };
  });
  return open.some(({ active }) => active) ? open : initTabs(open);
}

/** Returns the ids of the chosen modes. Empty if "ALL" is chosen. */
export function readModeFilter(tabs: TabDefinition[]): string[] {
  const chosen = tabs.filter(({ active }) => active).map(({ id }) => String(id));
  return chosen.includes(ALL) ? [] : chosen;
}

/** Activates the tabs of a filter that `readModeFilter` has returned. */
export const chooseModes = (tabs: TabDefinition[], filter: string[]): TabDefinition[] =>
  filter.length ? tabs.map((tab) => ({ ...tab, active: filter.includes(String(tab.id)) })) : initTabs(tabs);

/**
 * Turns a filter into what planners accept: shared bikes are a switch of their own there. If nothing else is chosen, the mode is
 * "BIKE".
 */
export function readModes(filter: string[]): { modes: string[]; allowBss: boolean } {
  const modes = filter.filter((id) => id !== MobilityType.BICYCLE_RENTAL);
  return {
    modes: filter.length && !modes.length ? ['BIKE'] : modes,
    allowBss: !filter.length || filter.includes(MobilityType.BICYCLE_RENTAL),
  };
}

interface Options {
  configured: TabDefinition[];
  /** Whether there is a tab for shared bikes, even if the network has no stations. */
  bypassVlsFilters: boolean;
  /** Id of the network whose own icons are used. Undefined for the common ones. */
  iconsOf?: string;
}

/** Returns the tab "ALL", then the network's modes with the highest position last, then the configured tabs. */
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
