import { inject, Service } from '@angular/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import type { PhysicalMode } from '@core/api/schema.generated';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import type { Page } from '@core/foundation/loading/loaded.base';
import { isStopAreaAccessible } from '@core/foundation/addresses/wheelchair-access';
import type { StopArea } from '@core/schedules/timetable/stop-area';
import type { SelectableElement } from './selectable-favorites-list.base';

export const ELMT_PER_PAGE = 25;

export type ListKind = AddressMapType.Line | AddressMapType.StopArea;

export interface ListRequest {
  networkId: string;
  kind: ListKind;
  search: string | null;
  /** Means of transport to list, or null for all. */
  mode: PhysicalMode | null;
}

/** Loads the network's lines and stops page by page. */
@Service()
export class TimetableListsService {
  private readonly lines = inject(LinesFetchService);
  private readonly stops = inject(StopsFetchService);

  /** Loads a page; the first one has number 0. Undefined if it can't be loaded. Empty if the network has no timetable. */
  async getPage(number: number, { kind, mode, ...asked }: ListRequest): Promise<Page<SelectableElement> | undefined> {
    const page = { ...asked, limit: ELMT_PER_PAGE, offset: number * ELMT_PER_PAGE };
    if (kind === AddressMapType.Line) {
      const { data } = await this.lines.getAll({ ...page, modes: mode && [mode] });
      const found = data?.network?.navitia?.lines;
      return found ? { rows: found.lines, hasMore: found.pagination.hasNextPage } : emptyPage(data?.network);
    }
    const { data } = await (mode ? this.stops.getByMode({ ...page, mode }) : this.stops.get(page));
    const found = data?.network?.navitia?.stopAreas;
    return found ? { rows: found.stopAreas.map(describeStop), hasMore: found.pagination.hasNextPage } : emptyPage(data?.network);
  }
}

const emptyPage = (network: object | null | undefined) => (network ? { rows: [], hasMore: false } : undefined);

/** Makes the row of a stop. Platforms with the same name are listed once, but all of them count for its accessibility. */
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
