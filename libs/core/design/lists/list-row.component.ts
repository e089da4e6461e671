/*
 * Draws one element of a list and turns a tap on its control into one of two outputs. The row
 * keeps no state of its own: the icon, its spoken name and the selected mark are derived from the
 * inputs. A tap goes through act() to the parent, which changes the data and so redraws the row.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { LIST_KINDS, type ListElement } from './list-element';
import { RealtimeMarkComponent } from '@core/design/lines/realtime-mark.component';

/**
 * "star" and "add" are reported through `toggled`, "follow" and "unfollow" through `pressed`.
 */
export type RowAction = 'star' | 'follow' | 'unfollow' | 'add';

const { FAC, FAS, FAR } = IconEnum;

/** A row of `app-list`: an element, and the one action that it has. */
@Component({
  selector: 'app-list-row',
  imports: [IconComponent, LineBadgeComponent, RealtimeMarkComponent, TranslatePipe],
  templateUrl: './list-row.component.html',
  styleUrl: './row.scss',
})
export class ListRowComponent<T extends ListElement = ListElement> {
  readonly element = input.required<T>();
  readonly type = input.required<string>();
  readonly action = input<RowAction | null>();
  readonly isSelected = input.required<(element: T) => boolean>();

  readonly pressed = output<Event>();
  /** Emits the tap on a star, which the list then animates. Emits null for the action "add". */
  readonly toggled = output<Event | null>();

  protected readonly iconEnum = IconEnum;
  protected readonly kind = computed(() => LIST_KINDS[this.type()]);
  /**
   * Calls the function inside computed(), so the signals that it reads are tracked as well. The
   * mark can thus change while `element` stays the same object.
   */
  protected readonly isMarked = computed(() => this.isSelected()(this.element()));
  protected readonly actionIcon = computed(() => {
    if (this.action() === 'star') return this.isMarked() ? FAS.faStar : FAR.farStar;
    return this.action() === 'add' ? FAC.PLUS : FAC.NOT_OK;
  });
  protected readonly actionName = computed(() => {
    if (this.action() === 'add') return 'aria.list.add';
    if (this.action() === 'unfollow') return 'aria.list.remove';
    return this.isMarked() ? 'aria.list.removeFavorite' : 'aria.list.addFavorite';
  });

  /**
   * The list animates the `currentTarget` of a star's event, so that event has to be passed on;
   * "add" sends null and gets no animation.
   */
  protected act(event: Event): void {
    if (this.action() === 'star') this.toggled.emit(event);
    else if (this.action() === 'add') this.toggled.emit(null);
    else this.pressed.emit(event);
  }
}
