import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { LinesForAllGQL } from './lines.generated';

@Service()
export class LinesFetchService extends FetchService {
  readonly getAll = this.send(LinesForAllGQL, 'no-cache');
  /** For lines that are looked up again and again, such as favourites. */
  readonly getAllCached = this.send(LinesForAllGQL);
}
