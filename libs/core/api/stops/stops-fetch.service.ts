/*
 * Exposes the stop queries through send. The line lookups pass 'no-cache', while the stop area
 * lookups leave that argument out and take the default of send.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { StopAreasByIdGQL, StopAreasByModeGQL, StopAreasLightGQL, StopDetailsLinesGQL, StopLinesGQL } from './stops.generated';

@Service()
export class StopsFetchService extends FetchService {
  readonly getLines = this.send(StopLinesGQL, 'no-cache');
  readonly getLinesDetails = this.send(StopDetailsLinesGQL, 'no-cache');
  readonly get = this.send(StopAreasLightGQL);
  readonly getById = this.send(StopAreasByIdGQL);
  readonly getByMode = this.send(StopAreasByModeGQL);
}
