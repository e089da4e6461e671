import { ChangeDetectorRef, Component, computed, inject, type OnInit, resource, signal } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { ListComponent } from '@core/design/lists/list.component';
import { SelectedComponent } from '@core/design/lists/selected.component';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { HomeWidget } from './home-widget';
import { WidgetService } from './widget.service';

const TICKETS = 'tickets';

/** Sheet to choose and sort the widgets of the home page. Each change is stored at once. */
@Component({
  selector: 'app-widget',
  imports: [ListComponent, ModalComponent, SelectedComponent, TranslatePipe],
  templateUrl: './widget.component.html',
  styles: `
    header {
      padding: 24px 16px 16px;
    }
    p {
      margin: 8px 0 0;
    }
    .lists {
      display: grid;
      gap: 16px;
      padding: 0 16px 16px;
    }
  `,
})
export class WidgetComponent implements OnInit {
  private readonly widgets = inject(WidgetService);
  private readonly flags = inject(ConfigCatService);
  private readonly network = inject(NetworkService).current;
  private readonly view = inject(ChangeDetectorRef);

  protected readonly arElements = signal<HomeWidget[]>([]);
  /** The chosen widgets in the order of the page. Widgets added in this sheet come last. */
  protected readonly arFavoritesElements = signal<HomeWidget[]>([]);
  /**
   * Whether the passenger is in an A/B test. The widget "tickets" is then listed as "ticketsB", but never stored under that name.
   */
  private readonly isTested = resource({ loader: () => this.flags.getKey('abTesting') });
  protected readonly named = computed<HomeWidget[]>(() =>
    this.arFavoritesElements().map((widget) =>
      widget.name === TICKETS && this.isTested.value() ? { ...widget, name: 'ticketsB' } : widget,
    ),
  );

  async ngOnInit(): Promise<void> {
    const all = await this.widgets.getComputedWidgets();
    const canBuy = !!this.network()?.shops?.length;
    this.arElements.set(all);
    this.arFavoritesElements.set(
      all
        .filter(({ isSelectedElement, name }) => isSelectedElement && (canBuy || !name.includes(TICKETS)))
        .sort((a, b) => a.position - b.position),
    );
  }

  /** Adds or removes a widget. A removed one keeps its position for later. */
  protected async toggleSelected({ id }: HomeWidget): Promise<void> {
    const all = this.arElements().map((widget) =>
      widget.id === id ? { ...widget, isSelectedElement: !widget.isSelectedElement } : widget,
    );
    const toggled = all.find((widget) => widget.id === id);
    const others = this.arFavoritesElements().filter((widget) => widget.id !== id);
    this.arFavoritesElements.set(toggled?.isSelectedElement ? [...others, toggled] : others);
    await this.store(all);
  }

  protected async callbackDrag(ordered: HomeWidget[]): Promise<void> {
    const moved = ordered.map(({ id }, position) => ({ ...this.arElements().find((widget) => widget.id === id)!, position }));
    this.arFavoritesElements.set(moved);
    await this.store([...moved, ...this.arElements().filter(({ id }) => !moved.some((widget) => widget.id === id))]);
  }

  private async store(all: HomeWidget[]): Promise<void> {
    this.arElements.set(all);
    // Draws the list at once: on a slow phone the next tap or key press may already be waiting, and has to meet the changed list.
    this.view.detectChanges();
    await this.widgets.store(all);
  }
}
