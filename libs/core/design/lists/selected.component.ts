import { afterNextRender, Component, ElementRef, inject, Injector, input, linkedSignal, output, signal } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { TranslatePipe } from '@ngx-translate/core';
import { placeName } from '@core/design/display/place-name';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import type { LineColors } from '@core/design/lines/line-colors';

/** A chosen line, stop or widget. */
export interface SelectedElement {
  name?: string | null;
  line?: LineColors | null;
  hasPMRAccess?: boolean | null;
  /** Whether the element can be moved, but not removed. */
  locked?: boolean | null;
  position?: number | null;
}

interface Reorder {
  from: number;
  to: number;
  complete: (list: boolean) => void;
}

/**
 * The lines, stops or widgets that the passenger has chosen. Their order can be changed by dragging, or with the arrow keys on a
 * handle.
 */
@Component({
  selector: 'app-selected',
  imports: [IconComponent, IonReorder, IonReorderGroup, LineBadgeComponent, TranslatePipe],
  templateUrl: './selected.component.html',
  styleUrls: ['./row.scss', './selected.component.scss'],
  host: { class: 'card' },
})
export class SelectedComponent<T extends SelectedElement = SelectedElement> {
  private readonly i18n = inject(I18nService);
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);

  readonly elements = input<T[] | null>();
  /** "Line", "StopArea", "widgets" or "loading". */
  readonly type = input<string | null>();
  /** False for an element that the passenger is removing: its row turns pale. */
  readonly isSelected = input<(element: T) => boolean>(() => true);

  readonly callbackRemoveSelected = output<{ type: string; element: T }>();
  readonly callbackClickElement = output<{ element: T; event: Event }>();
  readonly callbackDrag = output<{ elements: T[]; type: string }>();

  protected readonly iconEnum = IconEnum;
  protected readonly ordered = linkedSignal(() => this.elements() ?? []);
  protected readonly announcement = signal('');

  removeSelected(element: T): void {
    this.callbackRemoveSelected.emit({ type: this.type() ?? '', element });
  }

  clickElement(element: T, event: Event): void {
    this.callbackClickElement.emit({ element, event });
  }

  /** Takes over the new order. `complete(false)` lets Ionic put the rows back, as they are drawn again from the list. */
  handleReorder({ detail }: CustomEvent<Reorder>): void {
    detail.complete(false);
    if (detail.from !== detail.to) this.move(detail.from, detail.to);
  }

  protected moveByKey(event: KeyboardEvent, from: number): void {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    if (!step) return;
    event.preventDefault();
    const to = from + step;
    const element = this.ordered()[from];
    const count = this.ordered().length;
    if (to < 0 || to >= count) return;
    this.move(from, to);
    this.announcement.set(this.i18n.instant('aria.list.position', { name: this.nameOf(element), position: to + 1, count }));
    // The moved row loses the focus when it is drawn at its new place.
    afterNextRender(() => this.host.nativeElement.querySelectorAll('ion-reorder')[to].focus(), { injector: this.injector });
  }

  protected nameOf(element: T): string {
    if (this.type() === 'widgets') return this.i18n.instant(`widget.${element.name}`);
    return placeName(element.name) ?? '';
  }

  private move(from: number, to: number): void {
    const elements = [...this.ordered()];
    elements.splice(to, 0, ...elements.splice(from, 1));
    elements.forEach((element, position) => (element.position = position));
    this.ordered.set(elements);
    this.callbackDrag.emit({ elements, type: this.type() ?? '' });
  }
}
