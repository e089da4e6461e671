import { inject, Service } from '@angular/core';
import type { AddressType } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { ADDRESS_MAP } from './address-map.sheet';

/** Lets passengers show on a map where they live or work, and keeps it. */
@Service()
export class PlaceAddressService {
  private readonly addresses = inject(AddressService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly users = inject(UserService);

  async place(type: AddressType): Promise<void> {
    const input = await this.modals.ask(ADDRESS_MAP, { type });
    if (!input) return;
    try {
      await this.addresses.createUserAddress(input, type);
    } catch {
      return this.toaster.enabled({ content: 'errors.errorGraphQL' });
    }
    this.toaster.enabled({ content: 'account.addresses.add' });
    // Saved already: it shows at the next load, should this one fail.
    await this.users.getAddresses().catch((error: unknown) => console.error(error));
  }
}
