import { inject, Service } from '@angular/core';
import type { AddressType } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { isDefault, readHit } from '@core/foundation/addresses/convert-place';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { findMeantHit } from '@core/foundation/geocoding/meant-hit';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UserService } from '@core/identity/user/user.service';

/** What passengers write on a card's form stays in their account, each address once. */
@Service()
export class CardAddressesService {
  private readonly addresses = inject(AddressService);
  private readonly geocoder = inject(GeocoderService);
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UserService);

  /**
   * One that nobody finds is only for the form. The first of its kind is the default, or the one that must be. Rejects when it
   * can't be kept.
   */
  async keep(text: string, type: AddressType, mustBeDefault = false): Promise<void> {
    const isSameUser = this.record.followSession();
    await this.users.getAddresses(); // a former try may have got there
    const hit = findMeantHit(await this.geocoder.search_address(text, false), text);
    if (!hit || !isSameUser()) return;
    const { street, zip } = readHit(hit);
    const known = this.addresses.getAllAddress().find((address) => address.street === street && address.zip === zip);
    if (!known) await this.addresses.setAddressToAccountFromString(hit, type, mustBeDefault);
    else if (!isDefault(known, type) && (mustBeDefault || !(await this.addresses.getAddressUser(type))))
      await this.addresses.setDefault(known, type);
  }
}
