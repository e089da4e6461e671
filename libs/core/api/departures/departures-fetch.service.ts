/*
 * Sets up the departure reads, around a position or for a stop and line, by handing generated
 * operations to the inherited send. They all ask for 'no-cache'.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  DeparturesFavoritesLineGQL,
  DeparturesStopAreasGQL,
  MainDeparturesGQL,
  StopDeparturesByLineGQL,
} from './departures.generated';

@Service()
export class DeparturesFetchService extends FetchService {
  readonly getByLine = this.send(StopDeparturesByLineGQL, 'no-cache');
  readonly getMainDepartures = this.send(MainDeparturesGQL, 'no-cache');
  readonly getFavoritesLines = this.send(DeparturesFavoritesLineGQL, 'no-cache');
  readonly getStopAreas = this.send(DeparturesStopAreasGQL, 'no-cache');
}
