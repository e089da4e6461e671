import { inject, Service } from '@angular/core';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { StopsFetchService } from '@core/api/stops/stops-fetch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { lineCalled, type Line } from './line';
import type { StopAreaById } from './stop-area';

/** Finds a stop or line of the current network by its id or name. Former answers come from the cache. */
@Service()
export class LookUpService {
  private readonly stops = inject(StopsFetchService);
  private readonly lines = inject(LinesFetchService);
  private readonly networks = inject(NetworkService);

  async getStopAreaById(stopAreaId: string): Promise<StopAreaById | undefined> {
    const answer = await this.stops.getById({ networkId: this.networks.getId(), stopAreaId });
    return answer.data?.network?.navitia?.stopArea ?? undefined;
  }

  /** Asks anew for a line that a former answer didn't have: it may run again. */
  async getLineByName(name: string): Promise<Line | undefined> {
    const { getAllCached, getAll } = this.lines;
    const findBy = async (ask: typeof getAll) => {
      const answer = await ask({ networkId: this.networks.getId(), search: name, limit: 25, offset: 0 });
      return lineCalled(name, answer.data?.network?.navitia?.lines.lines);
    };
    return (await findBy(getAllCached)) ?? findBy(getAll);
  }
}
