/*
 * Reads, creates and deletes favorites; the list is fetched from the network each time, so it
 * reflects earlier changes.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { CreateFavoriteGQL, DeleteBookmarkGQL, FavoritesGQL } from './favorites.generated';

@Service()
export class FavoritesFetchService extends FetchService {
  readonly getAll = this.send(FavoritesGQL, 'network-only');
  readonly create = this.send(CreateFavoriteGQL);
  readonly delete = this.send(DeleteBookmarkGQL);
}
