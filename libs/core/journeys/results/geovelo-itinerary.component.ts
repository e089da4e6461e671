/*
 * Prepares the figures for the card of one bike journey. All of them are computed from the
 * itinerary input, so a new journey renews them together; the class is-fastest on the host follows
 * the journey's type in the same way.
 */
import { Component, computed, input } from '@angular/core';
import { JourneyType } from '@core/api/schema.generated';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { JourneyGeovelo } from '@core/journeys/planners/planned-journey';
import { TranslatePipe } from '@ngx-translate/core';
import { JourneyTimesComponent } from './journey-times.component';
import type { Shown } from './shown-journey';

/** The card of a journey on the passenger's own bike. */
@Component({
  selector: 'app-geovelo-itinerary',
  imports: [IconComponent, JourneyTimesComponent, TranslatePipe],
  templateUrl: './geovelo-itinerary.component.html',
  styleUrls: ['./journey-card.scss', './geovelo-itinerary.component.scss'],
  host: { '[class.is-fastest]': 'isBest()' },
})
export class GeoveloItineraryComponent {
  readonly itinerary = input.required<Shown<JourneyGeovelo>>();

  protected readonly iconEnum = IconEnum;
  protected readonly isBest = computed(() => this.itinerary().type === JourneyType.BEST);
  /**
   * Calories are divided by 1000 and shown without decimals, so 245600 gives "246". A missing
   * value shows as 0.
   */
  protected readonly kilocalories = computed(() =>
    new Intl.NumberFormat('fr-FR', { maximumFractionDigits: 0 }).format((this.itinerary().calories ?? 0) / 1000),
  );
  protected readonly cycleway = computed(() => this.getCyclewayPercentage());

  /** Returns the share of cycle paths. Undefined if the length of the way is unknown. */
  getCyclewayPercentage(): string | undefined {
    const { sections, cyclewayDistance } = this.itinerary();
    // The length is read from the first section alone.
    const metres = sections[0]?.geojson?.properties?.[0]?.length;
    // 1500 metres of cycle path on a way of 4000 give 37.5, shown as "38%". An unknown
    // cyclewayDistance counts as 0%, while a length of 0 is treated as unknown, which also avoids
    // dividing by it.
    return metres ? `${Math.round(((cyclewayDistance ?? 0) * 100) / metres)}%` : undefined;
  }
}
