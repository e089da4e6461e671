import { inject, Service } from '@angular/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import type { PhysicalMode } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { inTime } from '@core/foundation/connectivity/in-time';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { isStopAreaAccessible, type StopArea } from '@core/schedules/timetable/stop-area';
import type { SelectableElement } from './selectable-favorites-list.base';

export const ELMT_PER_PAGE = 25;

export type ListKind = AddressMapType.Line | AddressMapType.StopArea;

export interface ListRequest {
  networkId: string;
  offset: number;
  search: string | null;
  /** A commercial mode; null for all of them. */
  mode: string | null;
}

export interface ListPage {
  elements: SelectableElement[];
  hasNextPage: boolean;
}

/** The network's lines and stops, page by page. */
@Service()
export class TimetableListsService {
  private readonly lines = inject(LinesFetchService);
  private readonly stops = inject(StopsFetchService);

  /** Rejects when the page can't be had, or not in time. */
  getPage(kind: ListKind, request: ListRequest): Promise<ListPage> {
    return inTime(kind === AddressMapType.Line ? this.getLines(request) : this.getStops(request));
  }

  private async getLines({ mode, ...request }: ListRequest): Promise<ListPage> {
    const modes = mode ? [mode as PhysicalMode] : null;
    const answer = await this.lines.getAll({ ...request, limit: ELMT_PER_PAGE, modes });
    const page = answer.data?.network?.navitia.lines;
    if (!page) throw new Error('The lines have no answer');
    return { elements: page.lines, hasNextPage: page.pagination.hasNextPage };
  }

  private async getStops({ mode, ...request }: ListRequest): Promise<ListPage> {
    const variables = { ...request, limit: ELMT_PER_PAGE };
    const answer = await (mode ? this.stops.getByMode({ ...variables, mode: mode as PhysicalMode }) : this.stops.get(variables));
    const page = answer.data?.network?.navitia.stopAreas;
    if (!page) throw new Error('The stops have no answer');
    return { elements: page.stopAreas.map(describeStop), hasNextPage: page.pagination.hasNextPage };
  }
}

/** Platforms of one name show once, but all of them must be accessible. */
function describeStop(stop: StopArea): SelectableElement {
  const stopPoints = uniqueBy(stop.stopPoints, ({ name }) => name.toLowerCase());
  return {
    ...stop,
    stopPoints,
    hasPMRAccess: isStopAreaAccessible(stop),
    haveStopChildrens: stopPoints.length > 1,
    expandStopChildrens: false,
  };
}
