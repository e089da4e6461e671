/*
 * Turns the sections of a journey into steps for the template and gathers what is shown beside
 * them: fares, the colour for shared bikes, and whether a ride needs a ticket of its own. The
 * steps, the last row and the colour are computed, so they follow the inputs and the categories.
 * The switches from the configuration are read once, when the component is created.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TransferType } from '@core/api/schema.generated';
import { findBikeSharingColor } from '@core/foundation/points-of-interest/bike-sharing-color';
import { PoisStateService } from '@core/foundation/points-of-interest/pois-state.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { journeyFares } from '@core/journeys/fares/journey-fares.base';
import { SectionTicketComponent } from '@core/journeys/fares/section-ticket.component';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { Shown } from '@core/journeys/results/shown-journey';
import { TranslatePipe } from '@ngx-translate/core';
import { JourneyStepComponent } from './journey-step.component';
import { toJourneySteps } from './journey-steps';
import { RideStepComponent } from './ride-step.component';
import { StepDistanceComponent } from './step-distance.component';

/** The steps of a journey by public transport or shared bike. */
@Component({
  selector: 'app-detail-itinerary',
  imports: [
    IconComponent,
    NgTemplateOutlet,
    JourneyStepComponent,
    PlaceNamePipe,
    RideStepComponent,
    SectionTicketComponent,
    StepDistanceComponent,
    TranslatePipe,
  ],
  templateUrl: './detail-itinerary.component.html',
  styleUrl: './detail-itinerary.component.scss',
  host: { role: 'list', '[style.--bike]': 'bikeColor()' },
})
export class DetailItineraryComponent {
  /**
   * The signal itself, not its value, so that the colour below follows when the categories change.
   */
  private readonly categories = inject(PoisStateService).current;
  /**
   * Has to stand above the fields that read a switch, because fields are set up in the order in
   * which they are written.
   */
  private readonly config = inject(ConfigService);

  readonly journey = input.required<Shown<Journey>>();
  /** Ids of the rides for which a new ticket is needed. */
  readonly sectionIdsToDisplayTicket = input<string[]>([]);

  protected readonly iconEnum = IconEnum;
  protected readonly types = TransferType;
  protected readonly showWalkingText = this.config.getConfig('itinerary.detail.walk.text.show');
  /**
   * The host binding hands this to the styles as the custom property --bike.
   */
  protected readonly bikeColor = computed(() => findBikeSharingColor(this.categories()));
  protected readonly listItinerary = computed(() => toJourneySteps(this.journey().sections));
  /**
   * The row of the final step, or undefined if the journey has no steps.
   */
  protected readonly last = computed(() => this.listItinerary().at(-1)?.row);

  /**
   * Gets the input signal rather than the journey, because a required input can't be read yet
   * while the fields are being set up.
   */
  protected readonly fares = journeyFares(this.journey);
  private readonly isTicketOptimizationEnabled = this.config.getConfig('shop.itinerary.journey-tickets-optimization.enabled');

  /**
   * Without the optimization each ride counts as needing its ticket. With it, only the listed ids
   * do: for the list 1 and 3, ride 2 gives false, and for the default empty list every ride does.
   */
  protected isTicketOptimal({ id }: { id: string }): boolean {
    return !this.isTicketOptimizationEnabled || this.sectionIdsToDisplayTicket().includes(id);
  }
}
