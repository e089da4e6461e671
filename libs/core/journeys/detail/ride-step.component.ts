import { Component, computed, inject, input, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BubbleComponent } from '@core/design/lines/bubble.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { ConfigService } from '@core/foundation/config/config.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { TranslatePipe } from '@ngx-translate/core';
import { JourneyStepComponent } from './journey-step.component';
import type { JourneyStep } from './journey-steps';

/** The label of rides that have to be booked. */
const ON_DEMAND = 'TAD';
type Coordinates = [longitude: number, latitude: number];

/** A ride: with which line, in which direction, past which stops, and how to book it where one must. */
@Component({
  selector: 'app-ride-step',
  imports: [BubbleComponent, DsButtonComponent, IconComponent, JourneyStepComponent, PlaceNamePipe, TranslatePipe],
  templateUrl: './ride-step.component.html',
  styleUrl: './ride-step.component.scss',
})
export class RideStepComponent {
  private readonly journeys = inject(JourneyService);

  readonly step = input.required<JourneyStep & { kind: 'ride' }>();

  protected readonly iconEnum = IconEnum;
  protected readonly tadHaveConditions = inject(ConfigService).getConfig('itinerary.tad.conditions');
  /** All of the conditions, not only their beginning. */
  protected readonly showTAD = signal(false);
  protected readonly showStop = signal(false);
  protected readonly row = computed(() => this.step().row);
  protected readonly stops = computed(() => this.row().stopDateTimes?.map(({ stopPoint }) => stopPoint.name));
  protected readonly hasAlert = computed(() => !!this.row().alerts?.length);
  protected readonly isOnDemand = computed(() => this.row().label === ON_DEMAND);
  protected readonly mode = computed(() => this.row().icon?.toUpperCase());
  /** A white line is drawn in ink. */
  protected readonly rail = computed(() => {
    const { background, hasRing } = getBadgeColors(this.row());
    return hasRing ? 'var(--ink)' : background;
  });

  protected toggleStops(): void {
    this.showStop.update((isShown) => !isShown);
  }

  protected async redirectToTAD(): Promise<void> {
    const { geojson, departureDateTime } = this.row();
    const way = (geojson?.coordinates ?? []) as Coordinates[];
    await this.journeys.openTADLink(way[0], way.at(-1), departureDateTime);
  }
}
