/*
 * Places an open car-pool journey in the sheet shared with other journeys and fills in its
 * departure, arrival, steps and booking button. The parent owns the state: it opens the sheet by
 * passing a journey and has to pass null once callbackDetailFn has fired, as nothing here closes
 * the sheet by itself. Booking hands the link of the journey to the browser service.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { CoordsToAddressPipe } from '@core/design/display/coords-to-address.pipe';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { Trip } from '@core/foundation/addresses/address-map';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { formatGrams } from '@core/journeys/carbon/format-grams';
import type { JourneyKaros } from '@core/journeys/planners/planned-journey';
import type { Shown } from '@core/journeys/results/shown-journey';
import { TranslatePipe } from '@ngx-translate/core';
import { DetailItineraryKarosComponent, type DriverInfos } from './detail-itinerary-karos.component';
import { JourneySheetComponent } from './journey-sheet.component';

/** An open car-pool journey, over the map, with a button to book it. */
@Component({
  selector: 'app-detail-karos',
  imports: [
    AsyncPipe,
    CoordsToAddressPipe,
    DetailItineraryKarosComponent,
    DsButtonComponent,
    JourneySheetComponent,
    PlaceNamePipe,
    TranslatePipe,
  ],
  template: `
    @if (journey(); as journey) {
      <app-journey-sheet
        animate.leave="leaving"
        [journey]="journey"
        [trip]="trip()"
        [label]="withSpecificDate() ? 'itinerary.arrivedIn' : 'itinerary.destinationAt'"
        [weight]="formatGrams(carboneFootPrint())"
        [carboneFootPrint]="carboneFootPrint()"
        [carboneFootPrintByCar]="carboneFootPrintByCar()"
        [carboneFootPrintSaved]="carboneFootPrintSaved()"
        (closed)="callbackDetailFn.emit()"
      >
        <ng-container departure>
          @let from = journey.from;
          {{ (from.name | placeName) || (from.name | coordsToAddress: from.coord.coordinates | async | translate) }}
        </ng-container>
        <ng-container arrival>
          @let to = journey.to;
          {{ (to.name | placeName) || (to.name | coordsToAddress: to.coord.coordinates | async | translate) }}
        </ng-container>
        <app-detail-itinerary-karos [listItinerary]="journey.sections" [driverInfos]="driverInfos()" />
        <app-ds-button
          action
          background="var(--yd-primary)"
          imagePosition="right"
          [imageUrl]="externalLink"
          [text]="'itinerary.karos.bookWithKaros' | translate"
          (clickElement)="bookWithKaros(journey)"
        />
      </app-journey-sheet>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    app-ds-button {
      flex: 1;
    }
  `,
})
export class DetailKarosComponent {
  private readonly browser = inject(BrowserService);

  /** Null while no journey is open. */
  readonly journey = input.required<Shown<JourneyKaros> | null>();
  /**
   * The places the passenger has searched for, passed on to the sheet. The departure and arrival
   * shown in the sheet come from the journey instead.
   */
  readonly trip = input.required<Trip>();
  /**
   * Separate from the journey and passed on to the steps. Null or undefined leaves out the driver
   * there.
   */
  readonly driverInfos = input<DriverInfos | null>();
  /** Whether the passenger has searched for a later time. */
  readonly withSpecificDate = input(false);
  /** In grams. */
  readonly carboneFootPrint = input(0);
  /**
   * In grams, passed on to the sheet unchanged.
   */
  readonly carboneFootPrintByCar = input(0);
  /**
   * In grams. It isn't worked out from the other two values here, so the parent has to keep the
   * three in line.
   */
  readonly carboneFootPrintSaved = input(0);

  /**
   * Fires when the sheet reports that it was closed. The journey stays open until the parent
   * changes its input.
   */
  readonly callbackDetailFn = output();

  protected readonly externalLink = IconEnum.FAR.faExternalLinkAlt;
  /**
   * Makes the imported function callable from the template. There it gets no gap, so 1500 g is
   * written "1.5kg", and the default of 0 is written "0g".
   */
  protected readonly formatGrams = formatGrams;

  /** Opens the operator's app, or its website. The link for iPhones does so on every phone. */
  protected bookWithKaros({ deepLink }: Shown<JourneyKaros>): void {
    // Each part of the link may be missing, in which case the browser service is called with
    // undefined.
    this.browser.open(deepLink?.ios?.universalLink);
  }
}
