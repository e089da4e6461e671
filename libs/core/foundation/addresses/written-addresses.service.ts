import { inject, Service } from '@angular/core';
import { AddressType, type UserAdressInput } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { findOfType, readHit } from './convert-place';
import { UserAddressesService } from './user-addresses.service';
import { isSameAddress, readAddress, writeAddress } from './written-address';

/** Limit for the search for the coordinates of an address, which can be saved and ordered with without them. */
const PATIENCE_MS = 3000;

/** Finds the address behind a form's text: forms hold an address as the passenger sees it, on one line. */
@Service()
export class WrittenAddressesService {
  private readonly addresses = inject(UserAddressesService);
  private readonly geocoder = inject(GeocoderService);
  private readonly config = inject(ConfigService);

  /**
   * Returns the address, with coordinates if the geocoder knows it. An address of the account is returned as it is. Null for any
   * other text without a street or a postcode.
   */
  async find(text: string): Promise<(UserAdressInput & { countryCode: string }) | null> {
    const [country] = this.config.getConfig('global.countrySet').split(',');
    const same = this.addresses.getAll().filter((address) => writeAddress(address) === text);
    // One of them may lack the number of the flat: something may be sent there, so the delivery address goes first.
    const own = findOfType(same, AddressType.SHIPPING) ?? same[0];
    if (own) {
      const { street, streetLine2, zip, city, state, coordinates } = own;
      return { street, streetLine2, zip, city, state, coordinates, countryCode: country };
    }
    const written = readAddress(text);
    return written && { ...written, ...(await this.locate(text, written)), countryCode: written.countryCode ?? country };
  }

  /** Returns the geocoder's record of this very address: its best guess may lie in another street or town. */
  private async locate(text: string, written: UserAdressInput): Promise<UserAdressInput | undefined> {
    const proposed = this.geocoder.findProposed(text);
    const hits = proposed ? [proposed] : await inTime(this.geocoder.search_address(text, false), PATIENCE_MS).catch(() => []);
    return hits.map(readHit).find((hit) => isSameAddress(hit, written));
  }
}
