import { inject, Service } from '@angular/core';
import type { AddressType } from '@core/api/schema.generated';
import { ModalService } from '@core/foundation/modals/modal.service';
import { AddressChangesService } from './address-changes.service';
import { ADDRESS_MAP } from './address-map.sheet';

/** Lets the passenger pick their home or work address on a map, and saves it. */
@Service()
export class PlaceAddressService {
  private readonly changes = inject(AddressChangesService);
  private readonly modals = inject(ModalService);

  async place(type: AddressType): Promise<void> {
    const input = await this.modals.ask(ADDRESS_MAP, { type });
    if (input) await this.changes.create(input, type);
  }
}
