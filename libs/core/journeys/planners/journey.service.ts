import { inject, Service } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { daysFromToday, localNow, toLocalTime, type Time } from '@core/foundation/language/local-time';

type Coordinates = [longitude: number, latitude: number];

/** Small journey operations that screens of several subsystems share. */
@Service()
export class JourneyService {
  private readonly env = inject(EnvService);
  private readonly geocoder = inject(GeocoderService);
  private readonly browser = inject(BrowserService);

  isToday(time: Time): boolean {
    return daysFromToday(time) === 0;
  }

  isTomorrow(time: Time): boolean {
    return daysFromToday(time) === 1;
  }

  /** The page where a vehicle on demand is booked, filled in when both ends are given. */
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
    const { addresses } = await this.geocoder.reverse_address(longitude, latitude);
    return addresses?.[0]?.address?.freeformAddress;
  }
}
