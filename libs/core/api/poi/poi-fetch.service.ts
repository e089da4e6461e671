/*
 * Offers two ways to find stations, around a coordinate or within a rectangle, as members bound
 * once per instance.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { PoiStationsGQL, PoiStationsRectanglesGQL } from './poi.generated';

@Service()
export class PoiFetchService extends FetchService {
  readonly getPOIStations = this.send(PoiStationsGQL, 'no-cache');
  readonly getPOIStationsInRectangle = this.send(PoiStationsRectanglesGQL, 'no-cache');
}
