/*
 * Holds what the template of the car-pool card needs and passes the request for details on to the
 * parent. The journey comes in through the input and goes out again through the output; the card
 * itself opens nothing. Its host has the class is-fastest whatever the journey is.
 */
import { Component, input, output } from '@angular/core';
import { TransferType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { JourneyKaros } from '@core/journeys/planners/planned-journey';
import { TranslatePipe } from '@ngx-translate/core';
import { isWalkOnly } from './journey-chain';
import { JourneyTimesComponent } from './journey-times.component';
import { RatingStarsComponent } from './rating-stars.component';
import type { Shown } from './shown-journey';

/** The card of a car-pool journey. */
@Component({
  selector: 'app-karos-itinerary',
  imports: [DsButtonComponent, IconComponent, JourneyTimesComponent, RatingStarsComponent, TranslatePipe],
  templateUrl: './karos-itinerary.component.html',
  styleUrls: ['./journey-card.scss', './karos-itinerary.component.scss'],
  host: { class: 'is-fastest' },
})
export class KarosItineraryComponent {
  readonly itinerary = input.required<Shown<JourneyKaros>>();

  readonly callbackShowDetailItinerary = output<Shown<JourneyKaros>>();

  protected readonly iconEnum = IconEnum;
  /**
   * A template reaches only members of its class, so the imported function and enum are repeated
   * as fields. The function is true just for a journey with a single section, on foot.
   */
  protected readonly isWalkOnly = isWalkOnly;
  protected readonly types = TransferType;

  protected showDetailItinerary(journey: Shown<JourneyKaros>): void {
    this.callbackShowDetailItinerary.emit(journey);
  }
}
