import { inject, Service } from '@angular/core';
import type { AddressType, UserAdressInput } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { findOfType, isDefault, type UserAddress } from './convert-place';

/** The postal addresses of the signed-in passenger. */
@Service()
export class UserAddressesService {
  private readonly fetch = inject(UsersFetchService);
  private readonly record = inject(UserRecordService);
  private readonly config = inject(ConfigService);

  readonly getAll = (): UserAddress[] => this.record.current()?.addresses ?? [];

  readonly getDefault = (type: AddressType): UserAddress | null => findOfType(this.getAll(), type) ?? null;

  /** Saves an address. The first one of a type becomes its default. */
  async create(input: UserAdressInput, type?: AddressType, mustBeDefault = false): Promise<void> {
    const isSameUser = this.record.followSession();
    const answer = await this.fetch.createAddress({ input: { ...input } });
    const id = answer.data?.createUserAddress.id;
    if (!id) throw new Error('The address was not created');
    if (!type || !isSameUser()) return;
    const associations = [{ type, isDefault: mustBeDefault || !this.getAll().some((one) => isDefault(one, type)) }];
    await this.fetch.associateAddressToType({ associateUserAddressToTypesId: id, associations });
  }

  /** Saves an address, and loads the account's addresses again. */
  async save(address: UserAdressInput, type: AddressType, mustBeDefault = false): Promise<UserAdressInput> {
    const input = { countryCode: this.config.getConfig('global.countrySet'), ...address };
    await this.create(input, type, mustBeDefault);
    // The address is saved already. If this request fails, the account shows it the next time its addresses are loaded.
    this.record.load('addresses', this.fetch.getAddresses()).catch((error: unknown) => console.error(error));
    return input;
  }

  /**
   * Makes an address the default of a type, or ends that. Names its other types too: a gateway may drop those that the request
   * lacks.
   */
  async setDefault({ id }: Pick<UserAddress, 'id'>, type: AddressType, isDefault = true): Promise<void> {
    const known = this.getAll().find((address) => address.id === id)?.associations ?? [];
    const others = known.filter((one) => one.type !== type).map((one) => ({ type: one.type, isDefault: one.isDefault }));
    const associations = [...others, { type, isDefault }];
    await this.fetch.updateAssociateAddressToType({ associateUserAddressToTypesId: id, associations });
  }

  /** Deletes an address, and removes it from the passenger's record without loading that again. */
  async delete(id: string): Promise<void> {
    const isSameUser = this.record.followSession();
    await this.fetch.deleteAddress({ deleteUserAddressId: id, userId: this.record.getId() });
    if (isSameUser())
      this.record.merge(
        'addresses',
        this.getAll().filter((address) => address.id !== id),
      );
  }
}
