import { inject, Service } from '@angular/core';
import { AddressDeletionPermission, type AddressType, type UserAdressInput } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AddressService } from '@core/foundation/addresses/address.service';
import { isDefault, type UserAddress } from '@core/foundation/addresses/convert-place';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';

/** Long enough to decide on another try. */
const FAILURE_MS = 7000;

interface Change {
  run: () => Promise<void>;
  /** Whether the account shows it. */
  isDone: () => boolean;
  /** Translation keys. */
  done: string;
  failed: string;
  /** Tries again with what was given; without it the screen still holds that. */
  again?: () => void;
}

/** What passengers do to the addresses of their account. Each change tells how it went. */
@Service()
export class AddressChangesService {
  private readonly addresses = inject(AddressService);
  private readonly fetch = inject(UsersFetchService);
  private readonly session = inject(TokenStoreService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);
  private readonly users = inject(UserService);

  /** Which addresses may be deleted, by id. One without an answer may not. */
  async findDeletable(): Promise<Partial<Record<string, boolean>>> {
    const { id: userId, addresses } = await this.users.getReady();
    const ask = async ({ id: addressId }: UserAddress) => {
      const answer = await this.fetch.canDeleteUserAddress({ addressId, userId }).catch(() => null);
      return [addressId, answer?.data?.canDeleteUserAddress === AddressDeletionPermission.ALLOW] as const;
    };
    return Object.fromEntries(await Promise.all(addresses.map(ask)));
  }

  /** With a type it becomes the default for that, also when the account has it already. */
  create(input: UserAdressInput, type?: AddressType): Promise<boolean> {
    const former = this.addresses.getAllAddress();
    const isMeant = ({ street, zip }: UserAddress) => street === input.street && zip === input.zip;
    const known = type && former.find(isMeant);
    return this.change({
      run: () => (known ? this.addresses.setDefault(known, type) : this.addresses.createUserAddress(input, type)),
      isDone: () => {
        const found = this.addresses.getAllAddress().filter(isMeant);
        return type ? found.some((one) => isDefault(one, type)) : found.length > former.filter(isMeant).length;
      },
      done: `account.addresses.${type ? 'add' : 'update'}`,
      failed: 'account.addresses.notSaved',
      again: () => void this.create(input, type),
    });
  }

  setDefault(address: UserAddress, type: AddressType): Promise<boolean> {
    return this.change({
      run: () => this.addresses.setDefault(address, type),
      isDone: () => this.addresses.getAllAddress().some((one) => one.id === address.id && isDefault(one, type)),
      done: 'account.addresses.update',
      failed: 'account.addresses.notSaved',
    });
  }

  delete(addressId: string): Promise<boolean> {
    return this.change({
      run: () => this.addresses.deleteAddress(addressId),
      isDone: () => !this.addresses.getAllAddress().some(({ id }) => id === addressId),
      done: 'account.addresses.delete',
      failed: 'account.addresses.errorDeletingAddress',
    });
  }

  /** When only the answer got lost, the account tells that it is done. After a sign-out nothing is said any more. */
  private async change({ run, isDone, done, failed, again }: Change): Promise<boolean> {
    const isSameUser = this.session.followSession();
    const failure = await run().then(
      () => null,
      (error: unknown) => ({ error }),
    );
    if (!isSameUser()) return false;
    if (!failure) this.toaster.enabled({ content: done });
    await this.users.getAddresses().catch((error: unknown) => console.error(error));
    if (!failure || !isSameUser()) return !failure;
    const actions = again && [{ text: 'other.retry', callback: () => isSameUser() && again() }];
    const refusal = { content: failed, ...(actions && { actions, time: FAILURE_MS }) };
    if (isDone()) this.toaster.enabled({ content: done });
    else {
      this.outcomes.tell(failure.error, refusal, async () => {
        await this.users.getAddresses();
        if (isDone()) this.toaster.enabled({ content: done });
        return isDone();
      });
    }
    return isDone();
  }
}
