import { inject, Pipe, type PipeTransform } from '@angular/core';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';

const NOT_FOUND = 'NO_ADDRESS_FOUND';

/** Returns the street at [longitude, latitude]. Sends a request for each new position; to be followed by the `async` pipe. */
@Pipe({ name: 'coordsToAddress' })
export class CoordsToAddressPipe implements PipeTransform {
  private readonly geocoder = inject(GeocoderService);

  async transform(_value: unknown, position: readonly number[] | null | undefined): Promise<string> {
    if (!position) return NOT_FOUND;
    const [longitude, latitude] = position;
    // A failed request counts as an unknown street.
    const answer = await this.geocoder.reverse_address(longitude, latitude).catch(() => null);
    return answer?.addresses?.[0]?.address?.streetName ?? NOT_FOUND;
  }
}
