/*
 * Shows how much a journey emits, next to the same journey by car and a table of typical
 * emissions. The two weights are computed from the inputs and follow them, while the rows of the
 * table come from the configuration and don't depend on the journey. The part about the car is
 * left out unless the car emits more.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import { formatGrams } from './format-grams';

/** Sheet with the emission of a journey, that of the same journey by car, and a table of all means of transport. */
@Component({
  selector: 'app-carbon-impact',
  imports: [IconComponent, ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <h1>
        <span [innerHTML]="'itinerary.impactCarbon.estimateCo2' | translate"></span>&ngsp;<b>{{ ownWeight() }}</b>
        @if (carWeight(); as weight) {
          ({{ 'other.counter' | translate }} <b class="by-car">{{ weight }}</b>
          {{ 'itinerary.impactCarbon.rejectByCar' | translate }})
        }
      </h1>
      <p>{{ 'itinerary.impactCarbon.text' | translate }}</p>
      <ul class="card parted">
        @for (row of table; track $index) {
          <li>
            <img alt="" [src]="row.icon" />
            <b>{{ row.label | translate }}</b>
            <span aria-hidden="true">
              @for (mark of row.scale; track $index) {
                <app-icon [class]="'carbon-icon ' + mark" [icon]="leaf" />
              }
            </span>
            {{ row.text }}
          </li>
        }
      </ul>
    </app-modal>
  `,
  styleUrl: './carbon-impact.component.scss',
})
export class CarbonImpactComponent {
  /** In grams. */
  readonly carbonFootPrint = input<number>();
  /**
   * In grams, like the emission of the journey, as the two are compared directly.
   */
  readonly carbonFootPrintByCar = input<number>();

  protected readonly leaf = IconEnum.FAC.GREEN_SCALE;
  /**
   * Read once, when the component is created. The template needs an icon, a label, a scale and a
   * text in each row.
   */
  protected readonly table = inject(ConfigService).getConfig('carbon.impact.enum');
  /**
   * Without an input this is "0g"; 1500 gives "1.5kg".
   */
  protected readonly ownWeight = computed(() => formatGrams(this.carbonFootPrint()));
  /** The emission by car. Undefined if it isn't higher than that of the journey. */
  protected readonly carWeight = computed(() => {
    // A missing value counts as 0, so without an emission by car there is nothing to compare and
    // the brackets stay away.
    const [own = 0, byCar = 0] = [this.carbonFootPrint(), this.carbonFootPrintByCar()];
    // With 300 and 1500 this gives "1.5 kg"; with two equal values it gives undefined.
    return own < byCar ? formatGrams(byCar, ' ') : undefined;
  });
}
