/*
 * Opens real journeys in the two detail components, with buttons to step through them, to open or
 * close them and to switch to car pools. The public transport answers and the lifts are loaded
 * separately, and one index picks from both lists. At most one of the two details gets a journey
 * at a time, the other gets null. The configuration and the network service are replaced for this
 * component and its children, so that prices and tickets appear whatever the app has set.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { DatetimeRepresents, FaresConfig } from '@core/api/schema.generated';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { AddressMapSource, AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import type { ConfigKey } from '@core/foundation/config/default-config';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import type { Journey, JourneyKaros } from '@core/journeys/planners/planned-journey';
import { adjustValues } from '@core/journeys/results/adjust-values';
import type { Shown } from '@core/journeys/results/shown-journey';
import { DetailKarosComponent } from './detail-karos.component';
import { DetailComponent } from './detail.component';

/**
 * Values that win over the app's configuration within the demo. A key that isn't listed keeps the
 * app's value.
 */
const SWITCHES: Partial<Record<ConfigKey, unknown>> = {
  'shop.itinerary.enabled': true,
  'shop.itinerary.journey-tickets-optimization.enabled': true,
  'itinerary.tad.conditions': true,
};
/** A network whose planner names the tickets for a journey. */
const NETWORK = 'ydv2-sebral';

/** One way across the town, and one to a place that only a minibus on demand reaches. */
const WAYS: [from: [number, number], to: [number, number]][] = [
  [
    [5.2837, 47.0571],
    [5.3143, 47.0744],
  ],
  [
    [5.3513, 47.0558],
    [5.3491, 47.0681],
  ],
];

/**
 * Only a name for the heading of the sheet. The journeys are searched with the coordinates in
 * WAYS, so changing a name doesn't change the search.
 */
const place = (name: string): AddressMap => ({ type: AddressMapType.Geocoder, source: AddressMapSource.Map, name });

/**
 * Journeys across the town that leave at this moment, opened as they are over the map. They offer only the tickets that are
 * needed.
 */
@Component({
  selector: 'app-detail-demo',
  imports: [DetailComponent, DetailKarosComponent, DsButtonLightComponent],
  template: `
    <nav>
      <h2>A journey</h2>
      <app-ds-button-light color="var(--yd-primary)" text="Next" (clickElement)="index.set(index() + 1)" />
      <app-ds-button-light color="var(--yd-primary)" text="Open" (clickElement)="isOpen.set(!isOpen())" />
      <app-ds-button-light color="var(--yd-primary)" text="By car" (clickElement)="isLift.set(!isLift())" />
    </nav>
    <app-detail-karos
      [journey]="isOpen() && isLift() ? lift() : null"
      [trip]="trip"
      [driverInfos]="lift()"
      [carboneFootPrint]="lift()?.carbonFootprint ?? 0"
      [carboneFootPrintSaved]="265"
      (callbackDetailFn)="isOpen.set(false)"
    />
    <app-detail
      [journey]="isOpen() && !isLift() ? journey() : null"
      [trip]="trip"
      [carboneFootPrint]="journey()?.carbonFootprint ?? 0"
      [carboneFootPrintByCar]="byCar()"
      [carboneFootPrintSaved]="byCar() - (journey()?.carbonFootprint ?? 0)"
      (callbackDetailFn)="isOpen.set(false)"
    />
  `,
  styles: `
    :host {
      background: var(--yd-back2);
    }
    nav {
      position: absolute;
      top: 60px;
      right: 16px;
      display: flex;
      gap: 16px;
    }
  `,
  host: { class: 'ion-page' },
  providers: [
    {
      provide: ConfigService,
      // Covers only this component and what it contains; the rest of the app keeps its own
      // configuration.
      useFactory: () => {
        // Without skipSelf this would ask for the very service that is being made here, and
        // Angular would report a circular dependency.
        const config = inject(ConfigService, { skipSelf: true });
        // Only null and undefined fall through to the app's configuration, so a switch set to
        // false in SWITCHES would count as well.
        return { getConfig: (key: ConfigKey) => SWITCHES[key] ?? config.getConfig(key) };
      },
    },
    {
      provide: NetworkService,
      // The detail shows a price only with GTFS fares, so the demo fixes that value.
      useFactory: () => {
        // The current network is passed on as it is; only the fares differ from the app.
        const { current } = inject(NetworkService, { skipSelf: true });
        return { current, getFareConfig: () => FaresConfig.GTFS };
      },
    },
  ],
})
export class DetailDemo {
  private readonly fetch = inject(JourneysFetchService);

  /**
   * Both details share this trip, whichever of the two ways the shown journey belongs to.
   */
  protected readonly trip = { departure: place('Ouest'), arrival: place('Est') };
  protected readonly isOpen = signal(true);
  protected readonly isLift = signal(false);
  /**
   * Only ever counts up. The lists below wrap it round, so it needs no upper limit here.
   */
  protected readonly index = signal(0);
  private readonly answers = loaded(
    () => WAYS,
    async (ways) => {
      const datetimeRepresents = DatetimeRepresents.DEPARTURE;
      // Both searches start at once instead of one after the other.
      const asked = ways.map(([from, to]) => this.fetch.getOTPJourney({ network: NETWORK, from, to, datetimeRepresents }));
      // Promise.all keeps the order of WAYS, so the first way's journeys come first whichever
      // answer arrives sooner. An answer without data adds nothing, but one failed search makes
      // the whole load fail.
      return (await Promise.all(asked)).flatMap(({ data }) => data?.network?.otp.journeys ?? []);
    },
  );
  /**
   * Each answer holds a list of journeys, and these are joined into one list that the index can
   * step through. Undefined until the answers are there.
   */
  private readonly journeys = computed(() => this.answers.value()?.flatMap(({ journeys }) => journeys.map(adjustValues)));
  /**
   * The remainder starts again after the last journey: with three journeys, index 4 shows the
   * second one, as 4 % 3 is 1. Null while loading, which keeps the detail closed.
   */
  protected readonly journey = computed(() => {
    const journeys = this.journeys();
    return journeys ? (journeys[this.index() % journeys.length] as Shown<Journey>) : null;
  });
  /**
   * Asks for lifts on the first way only.
   */
  private readonly lifts = loaded(
    () => WAYS[0],
    async ([from, to]) => {
      const radii = { departureRadius: 20, arrivalRadius: 20, timeDelta: 36_000 };
      // The service gets the present local time together with its offset.
      const { data } = await this.fetch.getKarosJourney({ from, to, date: toDateTimeOffset(localNow()), ...radii });
      return data?.itineraryCalculator.karos?.journeys.map(adjustValues);
    },
  );
  /**
   * Null while loading and also if no lift was found, so the car-pool detail then stays closed.
   * The same index as above picks the lift, wrapped round at the length of this list.
   */
  protected readonly lift = computed(() => {
    const lifts = this.lifts.value();
    return lifts?.length ? (lifts[this.index() % lifts.length] as Shown<JourneyKaros>) : null;
  });
  /**
   * Taken from the first answer whatever the index, and 0 while loading. The template subtracts
   * the emission of the shown journey from it to get what was saved.
   */
  protected readonly byCar = computed(() => this.answers.value()?.[0].carbonFootprintByCar ?? 0);
}
