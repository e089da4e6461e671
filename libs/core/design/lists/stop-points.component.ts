/*
 * Lists the platforms of a stop, cut to a fixed number until the passenger expands them. Whether
 * they are expanded is stored on the stop object, not in this component, so it outlasts the
 * component as long as that object is kept. The template calls plain methods rather than computed
 * signals, because changing a property of the stop notifies no signal.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { ListElement } from './list-element';

const SHOWN_AT_FIRST = 3;

/** The platforms of a station, below its row: the first three, and the others on request. */
@Component({
  selector: 'app-stop-points',
  imports: [IconComponent, TranslatePipe],
  template: `
    <ul>
      @for (point of shownPoints(); track $index) {
        <li><app-icon [icon]="iconEnum.FAR.faArrowTurnDownRight" /> {{ point.name }}</li>
      }
    </ul>
    @if (othersCount() > 0) {
      <button type="button" [attr.aria-expanded]="!!stop().expandStopChildrens" (click)="toggle()">
        {{ toggleText() | translate: { length: othersCount() } }}
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
      margin-top: -8px;
      padding: 0 16px 8px;
    }
    ul {
    }
    li {
      padding: 4px 0;
      color: var(--soft);
      font-size: var(--t14);
      font-style: italic;
    }
    button {
      min-height: 44px;
      color: var(--yd-primary);
      font: 700 var(--t14) var(--font);
    }
  `,
})
export class StopPointsComponent {
  readonly stop = input.required<ListElement>();
  protected readonly iconEnum = IconEnum;

  protected shownPoints() {
    const points = this.stop().stopPoints ?? [];
    return this.stop().expandStopChildrens ? points : points.slice(0, SHOWN_AT_FIRST);
  }

  /**
   * Negative for a short list, for example -1 for two platforms, hence the check for more than 0
   * in the template. Expanding doesn't change it: five platforms give 2 either way.
   */
  protected othersCount(): number {
    return (this.stop().stopPoints?.length ?? 0) - SHOWN_AT_FIRST;
  }

  /**
   * Four platforms give "schedule.stopOneChildrenExpand", seven give
   * "schedule.stopChildrenExpand"; once expanded, the keys end in "Reduce".
   */
  protected toggleText(): string {
    const what = this.othersCount() === 1 ? 'stopOneChildren' : 'stopChildren';
    return `schedule.${what}${this.stop().expandStopChildrens ? 'Reduce' : 'Expand'}`;
  }

  /**
   * Changes the parent's object in place. The redraw comes from the click listener in the
   * template, so a call from elsewhere wouldn't refresh the view by itself.
   */
  protected toggle(): void {
    const stop = this.stop();
    stop.expandStopChildrens = !stop.expandStopChildrens;
  }
}
