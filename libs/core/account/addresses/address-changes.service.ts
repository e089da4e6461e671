import { inject, Service } from '@angular/core';
import { AddressDeletionPermission, type AddressType, type UserAdressInput } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AddressService } from '@core/foundation/addresses/address.service';
import { isDefault, type UserAddress } from '@core/foundation/addresses/convert-place';
import { isSameAddress, writeAddress } from '@core/foundation/addresses/written-address';
import { ChangesService, type Change } from '@core/foundation/connectivity/changes.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { UserService } from '@core/identity/user/user.service';

/** Display time of the toast that offers another try: longer than usual, to leave time for the decision. */
const FAILURE_MS = 7000;

interface AddressChange extends Pick<Change, 'what' | 'send' | 'failed'> {
  /** Whether the account's addresses show the change. */
  isDone: () => boolean | Promise<boolean>;
  /** Translation key of the toast after a success. */
  done: string;
}

/** Changes the postal addresses of the passenger's account, and shows a toast with each outcome. */
@Service()
export class AddressChangesService {
  private readonly addresses = inject(AddressService);
  private readonly fetch = inject(UsersFetchService);
  private readonly session = inject(TokenStoreService);
  private readonly changes = inject(ChangesService);
  private readonly users = inject(UserService);

  /** Returns which addresses may be deleted, by id. An address for which the backend gives no answer may not. */
  async findDeletable(): Promise<Partial<Record<string, boolean>>> {
    const { id: userId, addresses } = await this.users.getReady();
    const ask = async ({ id: addressId }: UserAddress) => {
      const answer = await this.fetch.canDeleteUserAddress({ addressId, userId }).catch(() => null);
      return [addressId, answer?.data?.canDeleteUserAddress === AddressDeletionPermission.ALLOW] as const;
    };
    return Object.fromEntries(await Promise.all(addresses.map(ask)));
  }

  /** Adds an address. With a type, the address becomes the default for that, even if the account has the address already. */
  create(input: UserAdressInput, type?: AddressType): Promise<boolean> {
    const former = this.addresses.getAllAddress();
    // An address without coordinates doesn't count: no journey can lead there, which may be why this one is added.
    const isMeant = (one: UserAddress) => isSameAddress(one, input) && (!!one.coordinates || !input.coordinates);
    const known = type && former.find(isMeant);
    const isSameUser = this.session.followSession();
    return this.change({
      what: type ? `default address ${type}` : `address ${writeAddress(input)}`,
      send: () => (known ? this.addresses.setDefault(known, type) : this.addresses.createUserAddress(input, type, true)),
      isDone: async () => {
        const found = this.addresses.getAllAddress().filter(isMeant);
        if (!type) return found.length > former.filter(isMeant).length;
        await this.finish(found[0], type);
        return this.addresses.getAllAddress().some((one) => isMeant(one) && isDefault(one, type));
      },
      done: `account.addresses.${type ? 'add' : 'update'}`,
      failed: {
        content: 'account.addresses.notSaved',
        time: FAILURE_MS,
        actions: [{ text: 'other.retry', callback: () => isSameUser() && void this.create(input, type) }],
      },
    });
  }

  setDefault(address: UserAddress, type: AddressType): Promise<boolean> {
    return this.change({
      what: `default address ${type}`,
      send: () => this.addresses.setDefault(address, type),
      isDone: () => this.addresses.getAllAddress().some((one) => one.id === address.id && isDefault(one, type)),
      done: 'account.addresses.update',
      failed: { content: 'account.addresses.notSaved' },
    });
  }

  delete(addressId: string): Promise<boolean> {
    return this.change({
      what: `address ${addressId}`,
      send: () => this.addresses.deleteAddress(addressId),
      isDone: () => !this.addresses.getAllAddress().some(({ id }) => id === addressId),
      done: 'account.addresses.delete',
      failed: { content: 'account.addresses.errorDeletingAddress' },
    });
  }

  /** Whether the address is being deleted: from the tap until a toast shows the outcome. */
  isLeaving({ id }: UserAddress): boolean {
    return this.changes.isPending(`address ${id}`);
  }

  /**
   * Makes a new address the default for a type. Adding an address and making it the default are two requests: the second one
   * isn't sent if the first gets no answer.
   */
  async finish(address: UserAddress | undefined, type: AddressType): Promise<void> {
    if (!address || isDefault(address, type)) return;
    await this.addresses.setDefault(address, type).catch((error: unknown) => console.error(error));
    await this.users.getAddresses();
  }

  private async change({ isDone, done, ...change }: AddressChange): Promise<boolean> {
    const look = async () => {
      await this.users.getAddresses();
      return isDone();
    };
    const isMade = await this.changes.make({ ...change, look, done: { content: done } });
    if (isMade) await this.users.getAddresses().catch((error: unknown) => console.error(error));
    return isMade;
  }
}
