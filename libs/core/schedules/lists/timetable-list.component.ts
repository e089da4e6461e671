import {
  Component,
  computed,
  effect,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ListComponent } from '@core/design/lists/list.component';
import { LoadMoreComponent } from '@core/design/lists/load-more.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { SelectedComponent } from '@core/design/lists/selected.component';
import { KeyboardService } from '@core/foundation/device/keyboard.service';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { TranslatePipe } from '@ngx-translate/core';
import { cutIntoParts } from './cut-into-parts';
import { LIST_TEXTS } from './list-texts';
import type { SchedulesSelectableList } from './schedules-selectable-list.base';
import type { SelectableElement } from './selectable-favorites-list.base';
import type { ListKind } from './timetable-lists.service';

type FavoriteCounts = Partial<Record<ListKind, number>>;

/** List of lines or stops with a search field, and the favourites above. Projected content stands above the full list. */
@Component({
  selector: 'app-timetable-list',
  imports: [
    FormInputComponent,
    ListComponent,
    LoadMoreComponent,
    LoadedComponent,
    ReactiveFormsModule,
    SelectedComponent,
    TranslatePipe,
  ],
  templateUrl: './timetable-list.component.html',
  styleUrl: './timetable-list.component.scss',
})
export class TimetableListComponent {
  protected readonly keyboard = inject(KeyboardService);
  private readonly lastSeen = inject(LastSeenService);

  readonly list = input.required<SchedulesSelectableList>();
  readonly opened = output<SelectableElement>();

  protected readonly iconEnum = IconEnum;
  protected readonly texts = computed(() => LIST_TEXTS[this.list().kind()]);
  private readonly lastCounts = (): FavoriteCounts => this.lastSeen.get('favoriteCounts') ?? {};
  /** Skeleton rows of the favourites, as many as there were last time, so that the list below doesn't move. */
  protected readonly places = computed(() => {
    const { favorites, kind } = this.list();
    return Array.from({ length: this.lastCounts()[kind()] ?? favorites.count() ?? 3 }, () => ({}));
  });
  /** Whether both the favourites and the list failed to load. Then only the list shows a message. */
  protected readonly isNothingThere = computed(() => {
    const { elements, favorites } = this.list();
    return [elements, favorites].every(({ value, state }) => !value() && state() === 'failed');
  });
  private readonly parts = linkedSignal<SelectableElement[], SelectableElement[][]>({
    source: () => this.list().elements.items(),
    computation: (elements, shown) => cutIntoParts(elements, shown?.value),
  });
  private readonly drawnCount = signal(1);
  protected readonly drawnParts = computed(() => this.parts().slice(0, this.drawnCount()));
  private readonly isDrawing = computed(() => this.drawnCount() < this.parts().length);
  /**
   * The list for `<app-loaded>`. Counts as loading until all its parts are drawn, so that the next page isn't asked for earlier.
   */
  protected readonly shown = computed(() => {
    const { elements } = this.list();
    return { ...elements, state: computed(() => (this.isDrawing() ? 'loading' : elements.state())) };
  });
  private wasOld = false;
  private readonly all = viewChild.required<ElementRef<HTMLElement>>('all');

  constructor() {
    effect(() => {
      const { favorites, kind } = this.list();
      const [isKnown, count, counts] = [favorites.count() !== undefined, favorites.value()?.length, this.lastCounts()];
      if (isKnown && count !== undefined && count !== counts[kind()])
        this.lastSeen.keep('favoriteCounts', { ...counts, [kind()]: count });
    });
    // Draws one more part in each frame: a whole page at once would make scrolling stutter.
    effect((onCleanup) => {
      const count = this.parts().length;
      if (this.drawnCount() > count) this.drawnCount.set(count);
      if (!this.isDrawing()) return;
      const frame = requestAnimationFrame(() => this.drawnCount.update((drawn) => drawn + 1));
      onCleanup(() => cancelAnimationFrame(frame));
    });
    // Scrolls to the top of the list when the results of a search arrive.
    effect(() => {
      const isOld = this.list().elements.isOld();
      if (this.wasOld && !isOld) this.focusSearch();
      this.wasOld = isOld;
    });
  }

  /** Scrolls the list up to the search field. Without a smooth animation, which a shorter list would interrupt. */
  protected focusSearch(): void {
    this.all().nativeElement.scrollIntoView({ block: 'start' });
  }
}
