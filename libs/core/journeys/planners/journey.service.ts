import { inject, injectAsync, Service } from '@angular/core';
import type { AddressType } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { daysFromToday, localNow, toDateTimeOffset, toLocalTime, type Time } from '@core/foundation/language/local-time';
import { toCoord } from '@core/foundation/position/device-position';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import type { PlannedJourney } from './planned-journey';

/** Limit for the address of each end, in milliseconds: browsers block a page that is opened long after the tap. */
const PATIENCE_MS = 3000;

type Coordinates = [longitude: number, latitude: number];

interface JourneyHome {
  /** The time of arrival. Null if the planner has no answer. */
  travelTime?: string | null;
  journey?: PlannedJourney;
}

/** Journey functions that several subsystems use. The planner itself is loaded with its first use. */
@Service()
export class JourneyService {
  private readonly env = inject(EnvService);
  private readonly geocoder = inject(GeocoderService);
  private readonly browser = inject(BrowserService);
  private readonly addresses = inject(AddressService);
  private readonly geolocation = inject(GeolocationService);
  private readonly planner = injectAsync(() => import('./itinerary.service').then((m) => m.ItineraryService));

  /**
   * Returns when the passenger would arrive at home or at work if they left at once. Undefined without a position or such an
   * address.
   */
  async calulateJourneyTravelTime(type: AddressType): Promise<JourneyHome | undefined> {
    const address = await this.addresses.getAddressUser(type);
    const position = this.geolocation.currentPosition.value;
    if (!address?.coordinates || !position) return undefined;
    const [from, to] = [{ coord: toCoord(position) }, { coord: address.coordinates }];
    const planner = await this.planner();
    const answer = await planner.provideItinerary(from, to, undefined, false, [], toDateTimeOffset(localNow()));
    const journey = answer?.journeys[0];
    return { travelTime: answer ? journey?.arrivalDateTime : null, journey };
  }

  /** Kept for future editions; none uses it. */
  isToday(time: Time): boolean {
    return daysFromToday(time) === 0;
  }

  /** Kept for future editions; none uses it. */
  isTomorrow(time: Time): boolean {
    return daysFromToday(time) === 1;
  }

  /** Opens the page where a ride on demand is booked. If both ends are given, its form is filled in. */
  async openTADLink(departure?: Coordinates, arrival?: Coordinates, date?: Time): Promise<void> {
    const { url_tad } = this.env.getEnv();
    if (!url_tad) return;
    const ends = departure && arrival ? await Promise.all([departure, arrival].map((end) => this.findAddress(end))) : [];
    const [from, to] = ends;
    if (!from || !to) return void this.browser.open(url_tad);
    const time = (date ? toLocalTime(date) : localNow()).toFormat("yyyy-MM-dd'T'HH:mm:ssZZZ");
    const address = url_tad
      .replace('value_departure_address', encodeURIComponent(from))
      .replace('value_destination_address', encodeURIComponent(to))
      .replace('value_requested_departure_time', encodeURIComponent(time));
    this.browser.open(address);
  }

  private async findAddress([longitude, latitude]: Coordinates): Promise<string | undefined> {
    // Without an answer the page opens with an empty form, where the passenger types the addresses.
    const answer = await inTime(this.geocoder.reverse_address(longitude, latitude), PATIENCE_MS).catch(() => null);
    return answer?.addresses?.[0]?.address?.freeformAddress;
  }
}
