import { computed, inject, signal } from '@angular/core';
import type { ListElement } from '@core/design/lists/list-element';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { AddressMapType, type AddressLine, type Coord } from '@core/foundation/addresses/address-map';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { lineLink } from '@core/schedules/line/line-link';
import { stopLink } from '@core/schedules/stop/stop-link';
import type { Line } from '@core/schedules/timetable/line';
import type { ListKind } from './timetable-lists.service';

/** A line or stop in a list, with a star to keep it as a favourite. */
export interface SelectableElement extends Omit<ListElement, 'data'> {
  id?: string;
  coord?: Coord;
  /** Only set for favourite lines. */
  line?: AddressLine;
}

/** Base of the components that list lines or stops with their stars. */
export abstract class SelectableFavoritesList {
  protected readonly pages = inject(PagesService);
  protected readonly toaster = inject(ToasterService);
  private readonly star = inject(FavoriteStarService);
  protected readonly passenger = thisPassenger();

  readonly tabs = signal<TabDefinition[]>([]);
  /** Whether lines or stops are listed. Lines, unless a tab says otherwise. */
  readonly kind = computed(() => (activeId(this.tabs()) ?? AddressMapType.Line) as ListKind);
  /** The passenger's favourites of the listed kind. */
  readonly favorites = inject(FavoritesService).getFavorites(this.kind);

  readonly isSelected = (element: SelectableElement): boolean => this.star.isFavorite(element, this.kind());

  async toggleSelected(element: SelectableElement): Promise<void> {
    if (this.passenger()) await this.star.toggle(element, this.kind());
    else this.toaster.enabled({ content: 'favoriteService.needConnected' });
  }

  async openDetailLine(element: SelectableElement): Promise<void> {
    const line = element.line ? { id: element.id, ...element.line } : { ...element };
    await this.pages.open(lineLink, { line: line as Line });
  }

  async openDetailStop(element: SelectableElement): Promise<void> {
    await this.pages.open(stopLink, { stop: { ...element } as StopPlace });
  }
}
