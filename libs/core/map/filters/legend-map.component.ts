/*
 * Shows a card with colour, picture and name for each type it is given, between a heading and a
 * note on nearby stops. It only displays its input and changes nothing.
 */
import { Component, input } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { TranslatePipe } from '@ngx-translate/core';

/** The sheet that explains the pictures on the map. */
@Component({
  selector: 'app-legend-map',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal withTuto="true" class="modal-legend-map">
      <h1>{{ 'other.legend' | translate }}</h1>
      <ul>
        @for (type of arrayFilterCardingMobility(); track $index) {
          <li class="card active" [style.background]="type.color" [attr.aria-label]="type.text">
            <img alt="" [src]="type.icon" />
            <span>{{ type.text }}</span>
          </li>
        }
      </ul>
      <p>{{ 'interactiveMap.nearbyStops' | translate }}</p>
    </app-modal>
  `,
  styleUrl: './type-cards.scss',
  styles: `
    h1,
    p {
      margin: 24px 16px 12px;
    }
    ul {
      margin: 0 16px;
    }
  `,
})
export class LegendMapComponent {
  /**
   * Needs just three fields of a type, none of them an id, so the template tracks the cards by
   * position. With the empty default, the heading and the note stand without cards.
   */
  readonly arrayFilterCardingMobility = input<Pick<PoiCategoryConfig, 'color' | 'icon' | 'text'>[]>([]);
}
