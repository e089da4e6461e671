import { computed, inject, Service } from '@angular/core';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { localNow } from '@core/foundation/language/local-time';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { MoveBusService } from '@core/map/vehicles/move-bus.service';
import { drawLineOn, toDrawnLine, type DrawnLine } from './line-drawing';
import { LastVisitService } from './last-visit.service';
import { PageMapService } from './page-map.service';

/**
 * Free space around a line that is brought into view, in pixels. Leaves room for the header, the buttons and the outermost stops.
 */
const PADDING = { top: 120, bottom: 90, left: 24, right: 24 };
const SINCE = { minutes: 10 };
const DURATION_S = 7200;

interface WithId {
  id?: string;
}

const has = (lines: WithId[], id: string) => lines.some((line) => line.id === id);

/** Draws lines and their stops on the page's map. The drawn lines are kept for the next visit, which draws them again. */
@Service({ autoProvided: false })
export class PageLinesService {
  private readonly page = inject(PageMapService);
  private readonly journeys = inject(JourneysFetchService);
  private readonly vehicles = inject(MoveBusService);
  private readonly toaster = inject(ToasterService);

  private readonly drawn = inject(LastVisitService).lines;
  readonly selectedLines = computed(() => this.drawn().map(({ line }) => line));
  /**
   * Whether the passenger has chosen the lines themselves. Such lines stay when something else is chosen. Lines of a chosen stop
   * are removed with it.
   */
  hasUserSelectedLine = false;
  /** The line that is highlighted among the others. */
  private animated?: WithId;
  /** Counts the calls of `drawLine`: answers for an earlier call are dropped. */
  private drawings = 0;

  /**
   * Shows these lines and removes all others. `toAnimate` is given for the lines of a chosen stop: a single one is highlighted.
   */
  async drawLine(lines: WithId[], toAnimate?: WithId[]): Promise<void> {
    const drawing = ++this.drawings;
    const seen: number[][] = [];
    const drawOne = async ({ id = '' }: WithId) => {
      const line = this.drawn().find((drawn) => drawn.line.id === id) ?? (await this.fetchTripsFromGraphQL(id));
      if (!line || drawing !== this.drawings) return;
      await this.put(line);
      if (this.page.mapHasItem() || (toAnimate && !has(toAnimate, id))) return;
      seen.push(...line.shapes.flatMap(({ coordinates }) => coordinates));
      this.page.map()?.jumpTo({ center: [...seen], padding: PADDING }, true);
    };
    await Promise.all(lines.map(drawOne));
    if (drawing !== this.drawings) return;
    this.removeOldLines(lines);
    this.hasUserSelectedLine = !toAnimate;
    for (const { id = '' } of toAnimate ?? []) this.page.map()?.moveLineToTop(id);
    if (toAnimate?.length === 1) this.selectedOneLine(toAnimate[0]);
    this.page.moveChosenToTop();
  }

  selectedOneLine(line: WithId): void {
    this.animated = line;
    this.page.map()?.setLinesOpacity(false, this.selectedLines(), line);
    this.removeVehicles();
    this.page.moveChosenToTop();
  }

  removeLines(kept: WithId[] = []): void {
    this.drawings++;
    this.vehicles.removeMoveBus();
    this.removeVehicles();
    this.removeOldLines(kept);
  }

  setOpacity(areAllShown: boolean): void {
    this.animated = undefined;
    this.page.map()?.setLinesOpacity(areAllShown, this.selectedLines());
  }

  /** Draws the former lines on a new map. */
  async drawAgain(): Promise<void> {
    await Promise.all(this.drawn().map((line) => this.put(line)));
    this.hasUserSelectedLine = !this.animated;
    if (this.animated) this.selectedOneLine(this.animated);
  }

  /** Called when the map is removed. Forgets the lines of a chosen stop. Others are drawn again at the next visit. */
  leave(): void {
    this.drawings++;
    this.vehicles.removeMoveBus();
    if (this.animated) this.drawn.set([]);
    this.animated = undefined;
  }

  private async put(line: DrawnLine): Promise<void> {
    const map = this.page.map();
    const { id } = line.line;
    if (!has(this.selectedLines(), id)) this.drawn.update((drawn) => [...drawn, line]);
    if (!map) return;
    if (map.layerExist(`stops_${id}`)) map.setLinesOpacity(true, [line.line]);
    else await drawLineOn(map, line);
    this.page.updateClickableLayers([`stops_${id}`]);
  }

  private removeOldLines(kept: WithId[]): void {
    for (const { id } of this.selectedLines()) {
      if (has(kept, id)) continue;
      for (const layer of [id, `stops_${id}`]) void this.page.map()?.removeLayerSource(layer);
    }
    this.drawn.update((drawn) => drawn.filter(({ line }) => has(kept, line.id)));
  }

  private removeVehicles(): void {
    for (const { id } of this.selectedLines()) void this.page.map()?.removeLayerSource(`bus_${id}_`, 0, true);
  }

  /**
   * Loads what to draw of a line. Undefined, after a toast, if it can't be loaded or doesn't run: the other lines are drawn all
   * the same.
   */
  private async fetchTripsFromGraphQL(id: string): Promise<DrawnLine | undefined> {
    const networkId = this.page.network()?.id ?? '';
    const asked = { networkId, line: id, fromDatetime: localNow().minus(SINCE).toISO(), duration: DURATION_S };
    const answer = await this.journeys.getTrips(asked).catch(() => null);
    const trips = answer?.data?.network?.navitia?.trips;
    const line = trips && toDrawnLine(trips);
    if (!line) this.toaster.enabled({ id: 'lineMissing', content: trips ? 'interactiveMap.notRunning' : 'errors.errorGraphQL' });
    return line;
  }
}
