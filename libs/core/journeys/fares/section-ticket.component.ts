/*
 * Chooses by the fare configuration which component shows a ride's tickets. With CONDUENT the
 * fares come in from the parent, while with GTFS the tickets are read from the journey itself. Any
 * other value shows nothing.
 */
import { Component, input } from '@angular/core';
import { FaresConfig } from '@core/api/schema.generated';
import type { Journey } from '@core/journeys/planners/planned-journey';
import type { SectionFare } from './conduent-fare.service';
import { SectionTicketInfoConduentComponent } from './section-ticket-info-conduent.component';
import { SectionTicketInfoOtpComponent } from './section-ticket-info-otp.component';

/** The tickets for one section of a journey. Where they come from depends on the network. */
@Component({
  selector: 'app-section-ticket',
  imports: [SectionTicketInfoConduentComponent, SectionTicketInfoOtpComponent],
  template: `
    @switch (fareConfig()) {
      @case (configs.CONDUENT) {
        <app-section-ticket-info-conduent
          [section]="section()"
          [conduentFareTicket]="conduentFareTickets()"
          [isLoading]="isLoadingConduentFares()"
        />
      }
      @case (configs.GTFS) {
        <app-section-ticket-info-otp [section]="section()" [journeyTickets]="journey().fare?.tickets" />
      }
    }
  `,
})
export class SectionTicketComponent {
  readonly fareConfig = input.required<FaresConfig>();
  readonly journey = input.required<Pick<Journey, 'fare'>>();
  /**
   * The id finds the operator's fares and routeId finds the planner's tickets. A section without a
   * route gets none from the planner, unless the optimization setting is on.
   */
  readonly section = input.required<{ id: string; routeId?: string | null }>();
  readonly conduentFareTickets = input<SectionFare[] | null>();
  readonly isLoadingConduentFares = input(false);

  /**
   * A template sees only the members of its class, so the enum has to be one for the cases to
   * compare with.
   */
  protected readonly configs = FaresConfig;
}
