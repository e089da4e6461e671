/*
 * Makes the query for the schedules of a line available as one member.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { RouteByLineGQL } from './routes.generated';

@Service()
export class RoutesFetchService extends FetchService {
  readonly getByLine = this.send(RouteByLineGQL, 'no-cache');
}
