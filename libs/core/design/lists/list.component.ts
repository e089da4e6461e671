import { Component, computed, inject, input, output } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import { LIST_KINDS, type ListElement } from './list-element';
import { ListRowComponent, type RowAction } from './list-row.component';
import { StopPointsComponent } from './stop-points.component';

interface PageContent {
  scrollToPoint(x: number, y: number, durationMs: number): Promise<void>;
}

/** A list of lines, stops, stations, scooters or widgets. Only emits the taps: the parent changes the elements. */
@Component({
  selector: 'app-list',
  imports: [ListRowComponent, StopPointsComponent, TranslatePipe],
  templateUrl: './list.component.html',
  styleUrl: './list.component.scss',
  host: { '[style.width.%]': '(size() / 12) * 100' },
})
export class ListComponent<T extends ListElement = ListElement> {
  readonly elements = input<T[] | null>();
  /** "Line", "StopArea", "bicycle_rental", "scooter", "widgets", "loadingLines" or "loadingStops". */
  readonly type = input<string | null>();
  readonly isFavorite = input<boolean | null>();
  /**
   * Whether an element is a favourite. Set by screens whose elements have no `isSelectedElement`. Rows follow the signals that
   * this function reads.
   */
  readonly isSelected = input((element: T): boolean => !!element.isSelectedElement);
  /** Whether lines can be followed. They have no star then. */
  readonly isNotification = input<boolean | null>();
  /** The lines that are followed already. */
  readonly enableNotificationList = input<{ name?: string | null }[] | null>();
  /** Width of the list, in twelfths. */
  readonly size = input(12);
  readonly pageContent = input<PageContent | null>();

  readonly callbackClickElement = output<{ element: T; event: Event }>();
  readonly callBackClickToggleSelected = output<{ type: string; element: T }>();

  protected readonly canShowStopPoints = inject(ConfigService).getConfig('navitia.stops.childrens.show');
  protected readonly kind = computed(() => LIST_KINDS[this.type() ?? '']);
  protected readonly isLoading = computed(() => ['loadingLines', 'loadingStops'].includes(this.type() ?? ''));
  protected readonly emptyText = computed(() => {
    const isQuiet = this.type() === 'Line' && this.isNotification();
    return this.elements()?.length === 0 && !isQuiet ? this.kind()?.emptyText : undefined;
  });

  clickOneElement(event: Event, element: T): void {
    this.callbackClickElement.emit({ element, event });
  }

  toggleFavorite(event: Event | null, element: T): void {
    const star = event?.currentTarget as Element | null | undefined;
    star?.animate?.([{ scale: 1 }, { scale: 1.2, offset: 0.5 }, { scale: 1 }], { duration: 300, easing: 'ease-in-out' });
    this.callBackClickToggleSelected.emit({ type: this.type() ?? '', element });
  }

  isSelectedNotification(element: T): boolean {
    return !!this.enableNotificationList()?.some(({ name }) => name === element.name);
  }

  /** Kept for future editions; none uses it. */
  scrollTo(id: string): void {
    const target = document.getElementById(id);
    if (!target) return;
    const page = this.pageContent();
    if (page) void page.scrollToPoint(0, target.offsetTop, 200);
    else document.querySelector('.schedules__main__content')?.scrollTo({ top: target.offsetTop, behavior: 'smooth' });
  }

  protected actionOf(element: T): RowAction | null {
    if (this.type() === 'widgets') return 'add';
    if (this.type() !== 'Line') return this.isFavorite() ? 'star' : null;
    if (!this.isNotification()) return 'star';
    if (!this.isSelectedNotification(element)) return 'follow';
    return element.source === 'Favorite' ? null : 'unfollow';
  }

  /** Whether the element is listed. Widgets that the home page shows already stand in a list of their own. */
  protected isShown(element: T): boolean {
    return this.type() !== 'widgets' || (!element.isSelectedElement && !!element.available);
  }
}
