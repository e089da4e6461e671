/*
 * Draws a car-pool journey as a list of steps. The sections pass a filter for places, then
 * formatJourneySections, and the template draws a step for each walk and each shared ride among
 * the resulting rows. The last row adds one more step for the arrival. A place without a name is
 * shown by the address found for its coordinates, which is why sections without places must be
 * gone before the template runs.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TransferType } from '@core/api/schema.generated';
import { CoordsToAddressPipe } from '@core/design/display/coords-to-address.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { JourneyKaros } from '@core/journeys/planners/planned-journey';
import { RatingStarsComponent } from '@core/journeys/results/rating-stars.component';
import { TranslatePipe } from '@ngx-translate/core';
import { formatJourneySections } from './format-journey-sections';
import { JourneyStepComponent } from './journey-step.component';
import { StepDistanceComponent } from './step-distance.component';

/**
 * Derived from the journey type, so that a change in the planner's sections reaches this component
 * at compile time.
 */
type Section = JourneyKaros['sections'][number];
/**
 * Waits are taken out of the union, so the template can read the places of a row without checking
 * them. The guard below has to hold at runtime what this type promises.
 */
type PlacedSection = Exclude<Section, { __typename?: 'WaitingSection' }>;
/** Whether a section has both its places. Waits may lack them, and aren't shown. */
const isPlaced = (section: Section): section is PlacedSection => !!section.from && !!section.to;

/** The driver of a car pool, with the model of the car. */
export type DriverInfos = Pick<JourneyKaros, 'carModel' | 'driverName' | 'driverPhoto' | 'driverRating'>;

/** The steps of a car-pool journey, with the walks to and from the car. */
@Component({
  selector: 'app-detail-itinerary-karos',
  imports: [
    AsyncPipe,
    CoordsToAddressPipe,
    IconComponent,
    JourneyStepComponent,
    RatingStarsComponent,
    StepDistanceComponent,
    TranslatePipe,
  ],
  template: `
    @for (row of rows(); track $index) {
      @let name = row.from.name || (row.from.name | coordsToAddress: row.from.coord.coordinates | async | translate);
      @switch (row.transferType) {
        @case (types.WALKING) {
          <app-journey-step [time]="row.departure" [day]="row.sameDay" [lasts]="row" [isStart]="$first" [name]="name">
            @if (row.geojson) {
              <app-step-distance mode="mobilityType.WALK" [icon]="iconEnum.FAC.WALK" [distance]="row.distance" />
            }
          </app-journey-step>
        }
        @case (types.RIDE_SHARING) {
          <app-journey-step color="#0c4271" [time]="row.departure" [day]="row.sameDay" [lasts]="row" [name]="name">
            @if (driverInfos(); as driver) {
              <div class="driver">
                @if (driver.driverPhoto; as photo) {
                  <img alt="" [src]="photo" />
                } @else {
                  <app-icon [icon]="iconEnum.FAR.faUserCircle" />
                }
                <p>
                  <b>{{ driver.driverName }}</b> {{ driver.carModel }}
                </p>
                <app-rating-stars [rating]="driver.driverRating" />
              </div>
            }
            @if (row.geojson) {
              <app-step-distance mode="mobilityType.RIDE_SHARING" [icon]="iconEnum.FAC.RIDE_SHARING" [distance]="row.distance" />
            }
          </app-journey-step>
        }
      }
      @if ($last) {
        <app-journey-step
          [time]="row.arrival"
          [day]="row.arrivalDay"
          [name]="row.to.name || (row.to.name | coordsToAddress: row.to.coord.coordinates | async | translate)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .driver {
      display: flex;
      gap: 10px;
      align-items: center;
      margin: 8px 0;
    }
    .driver > app-icon {
      color: var(--soft);
      font-size: 40px;
    }
    img {
      width: 40px;
      height: 40px;
      border-radius: 50%;
      object-fit: cover;
    }
    p {
      flex: 1;
      min-width: 0;
      color: var(--soft);
      font-size: var(--t14);
    }
    b {
      display: block;
      color: var(--ink);
      font-size: var(--t16);
    }
  `,
  host: { role: 'list' },
})
export class DetailItineraryKarosComponent {
  /**
   * The sections as the planner gives them, waits included. Callers needn't filter them first.
   */
  readonly listItinerary = input.required<Section[]>();
  /**
   * Shown within the step of the shared ride. With null or undefined that step stays, but without
   * the driver's picture, name, car and rating.
   */
  readonly driverInfos = input<DriverInfos | null>();

  protected readonly iconEnum = IconEnum;
  /**
   * Held as a field because a template can reach only members of its class, not imports.
   */
  protected readonly types = TransferType;
  /**
   * The filter has to come first, since formatting and template both work with placed sections. Of
   * a walk, a wait without places, a ride and a walk, three sections go on. The last of them then
   * carries the arrival step, even if the planner's list ended with a wait.
   */
  protected readonly rows = computed(() => formatJourneySections(this.listItinerary().filter(isPlaced)));
}
