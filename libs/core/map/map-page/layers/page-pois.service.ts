import { computed, inject, Service, signal } from '@angular/core';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { PoisService, type PoiGroups } from '@core/map/points/pois.service';
import { PageMapService, STOPS } from './page-map.service';

/** When requests have failed for this time, the numbers of free bikes and docks are out of date. */
const OLD_MS = 600_000;

/** The points of interest of all parts of the map that the passenger has looked at. */
@Service({ autoProvided: false })
export class PagePoisService {
  private readonly page = inject(PageMapService);
  private readonly pois = inject(PoisService);
  private readonly types = inject(PoisStateService);
  private readonly excluded = inject(ConfigService).getConfig('map.excluded.services');

  /** The only mobility service whose stations are shown. Has no effect if the service has no stations. */
  readonly service = signal<string | undefined>(undefined);
  /**
   * The types of points to show. Their records are shared with the rest of the app, unless the page was opened for one service.
   */
  readonly poisType = computed(() => {
    const types = this.types.current().filter(({ source }) => !this.excluded.includes(source));
    const isOfService = ({ type, source }: PoiCategoryConfig) => type === 'mobility' && source === this.service();
    if (!types.some(isOfService)) return types;
    return types.map((type) => ({ ...type, active: type.type !== 'mobility' || isOfService(type) }));
  });
  poisList: PoiGroups = {};
  /** Ids of the types that were last asked for, separated by commas. */
  private asked = '';
  private first?: Promise<boolean>;
  private answeredAt = 0;

  /** Asks for the points in view while the base map is still being drawn. */
  askAhead(map: QuenvoMapComponent): void {
    this.first = this.ask(map);
  }

  /** Asks for the points that have come into view. Draws them after `others` is done. */
  getPois(others?: Promise<unknown>): Promise<void> {
    return this.page.load(async () => {
      const map = this.page.map();
      const answer = this.first ?? (map && this.ask(map));
      this.first = undefined;
      const isKnown = await answer;
      await others;
      if (isKnown && map === this.page.map() && !this.page.isItinerary()) await this.processPois();
    });
  }

  findType({ poiCategory }: AddressMap): PoiCategoryConfig | undefined {
    return this.poisType().find(({ id }) => id === `${poiCategory?.source}/${poiCategory?.category}`);
  }

  /** Removes all points from the map, or only those of types that are switched off. They stay in `poisList`. */
  removePois(onlyInactive = false): void {
    for (const { id, active } of this.poisType()) if (!onlyInactive || !active) this.page.map()?.removeCluster(id);
  }

  /** Shows all points, or dims them while a place is chosen. */
  setOpacity(isFull: boolean): void {
    const map = this.page.map();
    if (map) this.pois.setPoisOpacity(isFull, this.poisList, map);
  }

  /**
   * Asks for the points in view, and returns whether there is anything new to draw. After a failure, the next request asks for
   * the whole view again.
   */
  private async ask(map: QuenvoMapComponent): Promise<boolean> {
    const types = this.poisType().filter(({ active, error }) => active && error === null);
    const asked = types.map(({ id }) => id).join();
    if (asked !== this.asked) map.oldCoords = undefined;
    this.asked = asked;
    const [network, rectangle] = [this.page.network(), map.getMapBounds(true)];
    if (!network || !rectangle) return false;
    const sources = [...new Set(types.map(({ source }) => source))];
    try {
      this.poisList = mergeUniquePois(
        (await this.pois.getPoiInRectangle(rectangle, types, sources, network)) ?? {},
        this.poisList,
      );
      this.answeredAt = Date.now();
      return true;
    } catch (error) {
      console.error(error);
      map.oldCoords = undefined;
      const isOld = isOlderThan(this.answeredAt, OLD_MS);
      if (isOld) this.poisList = withoutFigures(this.poisList);
      return isOld;
    }
  }

  /** Updates the details of the chosen station, as its free bikes change too. */
  private renewChosen(): void {
    const chosen = this.page.selectedAddress();
    const newer = Object.values(this.poisList)
      .flat()
      .find(({ id, type }) => type === chosen?.type && id === chosen.id);
    const isNew = chosen && newer && JSON.stringify(newer.data) !== JSON.stringify(chosen.data);
    if (isNew) this.page.selectedAddress.set({ ...chosen, data: newer.data });
  }

  private async processPois(): Promise<void> {
    const [map, network] = [this.page.map(), this.page.network()];
    if (!map || !network) return;
    this.renewChosen();
    await this.pois.displayPoiInRectangle(this.poisList, map, network, this.poisType());
    if (this.page.selectedAddress()) this.setOpacity(false);
    this.page.updateClickableLayers(Object.keys(this.poisList).map((id) => `${id}_point`));
    map.moveToTopLayer(STOPS); // stations are larger than stops, and often beside them
    this.page.moveChosenToTop();
  }
}

/** Joins both groups. For a station in both the newer copy counts, as its free bikes change. */
const mergeUniquePois = (newer: PoiGroups, older: PoiGroups): PoiGroups =>
  Object.fromEntries(
    Object.keys({ ...older, ...newer }).map((id) => [id, uniqueBy([...(newer[id] ?? []), ...(older[id] ?? [])], 'id')]),
  );

/** Removes the counts of free bikes and docks, once they are out of date. */
const withoutFigures = (groups: PoiGroups): PoiGroups =>
  Object.fromEntries(Object.entries(groups).map(([id, pois]) => [id, pois.map((poi) => ({ ...poi, data: forget(poi.data) }))]));

const forget = (data: AddressMap['data']) =>
  data &&
  (Object.fromEntries(
    Object.entries(data).map(([key, value]) => [key, typeof value === 'number' ? null : value]),
  ) as typeof data);
