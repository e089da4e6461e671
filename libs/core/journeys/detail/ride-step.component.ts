import { Component, computed, inject, input, signal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { findModePicture } from '@core/design/icons/picture-icons';
import { BubbleComponent } from '@core/design/lines/bubble.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { TranslatePipe } from '@ngx-translate/core';
import { JourneyStepComponent } from './journey-step.component';
import type { JourneyStep } from './journey-steps';

/** The planner's label for rides that have to be booked. */
const ON_DEMAND = 'TAD';
type Coordinates = [longitude: number, latitude: number];

/** A ride: its line and direction, its stops, and a button if it has to be booked. */
@Component({
  selector: 'app-ride-step',
  imports: [BubbleComponent, DsButtonComponent, IconComponent, JourneyStepComponent, PlaceNamePipe, TranslatePipe],
  templateUrl: './ride-step.component.html',
  styleUrl: './ride-step.component.scss',
})
export class RideStepComponent {
  private readonly journeys = inject(JourneyService);
  private readonly i18n = inject(I18nService);

  readonly step = input.required<JourneyStep & { kind: 'ride' }>();

  protected readonly iconEnum = IconEnum;
  protected readonly tadHaveConditions = inject(ConfigService).getConfig('itinerary.tad.conditions');
  /** Whether the conditions of a ride on demand show in full. */
  protected readonly showTAD = signal(false);
  protected readonly showStop = signal(false);
  protected readonly row = computed(() => this.step().row);
  protected readonly stops = computed(() => this.row().stopDateTimes?.map(({ stopPoint }) => stopPoint.name));
  protected readonly hasAlert = computed(() => !!this.row().alerts?.length);
  protected readonly isOnDemand = computed(() => this.row().label === ON_DEMAND);
  /** Translation key of the mode, or the name that the planner has for it. */
  protected readonly mode = computed(() => {
    const { commercialMode } = this.row();
    return this.i18n.findKey(`mobilityType.${commercialMode}`, commercialMode);
  });
  protected readonly picture = computed(() => findModePicture(this.row().icon));
  /** Colour of the line beside the step: that of the vehicle's line, or the colour of text if that is white. */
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
