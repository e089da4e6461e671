import { inject, Service } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AddressChangesService } from '@core/account/addresses/address-changes.service';
import { PersonalDataService } from '@core/account/personal-data/personal-data.service';
import { AddressType, ServiceSubscriptionState } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { findOfType, isDefault, type UserAddress } from '@core/foundation/addresses/convert-place';
import { isSameAddress } from '@core/foundation/addresses/written-address';
import { WrittenAddressesService } from '@core/foundation/addresses/written-addresses.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import type { RequiredInformations } from '@core/foundation/config/default-config';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { changedControls } from '@core/identity/account-changes/changed-controls';
import { UserService } from '@core/identity/user/user.service';
import { OrderChecksService } from '@core/shop/buy/order-checks.service';
import { CardFormService, toElectronicIban } from './card-form.service';
import { CardsService } from './cards.service';

const { HOME, SHIPPING } = AddressType;
const NOT_KEPT = { content: 'account.cards.add.formError' } satisfies Toast;

/** Sends the forms that request or link a card: saves their new values in the account, then asks the network for the card. */
@Service()
export class CardSubmissionService {
  private readonly cards = inject(CardsService);
  private readonly forms = inject(CardFormService);
  private readonly written = inject(WrittenAddressesService);
  private readonly addresses = inject(AddressService);
  private readonly addressChanges = inject(AddressChangesService);
  private readonly checks = inject(OrderChecksService);
  private readonly config = inject(ConfigService);
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UserService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly personal = inject(PersonalDataService);

  /**
   * Returns the id of the service that a card requires and the passenger hasn't activated. Null on networks without that service.
   */
  findMissingService(): string | null {
    const id = this.config.getConfig('shop.buy.paid-mobility-card.required-service');
    const isMissing =
      id && this.networks.getService(id) && this.record.getServiceSubscriptionState(id) !== ServiceSubscriptionState.ENABLED;
    return isMissing ? id : null;
  }

  async showRequiredServiceActivationModal(serviceId: string): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const refusal = await this.checks.activate(serviceId);
    if (refusal && isSameUser()) this.toaster.enabled({ content: refusal.message });
    return !refusal && isSameUser();
  }

  /**
   * Saves the values of a form, then requests a card; if they can't be saved, no card is requested. Returns false if that failed
   * and the form is still needed.
   */
  request(
    form: FormGroup,
    specifics: RequiredInformations['requiredSpecific'],
    destination?: string,
    follow?: () => Promise<void>,
  ): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const metadata = Object.fromEntries(
      specifics.filter(({ isMeta }) => isMeta).map(({ value }) => [value, readValue(form, value)]),
    );
    return this.afterKeeping(NOT_KEPT, isSameUser, async () => {
      // False keeps the form open for another try.
      if (!(await this.updateUserValues(form, destination))) return false;
      return isSameUser() && ((await this.cards.addCard(null, metadata, destination, follow)) || this.cards.isOnItsWay());
    });
  }

  /** Links the card with this number. Returns whether the account has it. */
  link(serial: string, address?: string, follow?: () => Promise<void>): Promise<boolean> {
    const isSameUser = this.record.followSession();
    const failed = { content: 'account.cards.link.formError' } satisfies Toast;
    return this.afterKeeping(failed, isSameUser, async () => {
      if (address && address !== this.forms.describeAddress(HOME) && !(await this.keep(address, HOME, failed))) return false;
      return isSameUser() && this.cards.addCard(serial, undefined, undefined, follow);
    });
  }

  private async updateUserValues(form: FormGroup, destination?: string): Promise<boolean> {
    const isSameUser = this.record.followSession();
    // The shop sends a bought card to the account's default delivery address, so the given address has to become that.
    const given = [
      [textOf(form, 'address'), HOME, false],
      [destination, SHIPPING, this.cards.isPriced()],
    ] as const;
    for (const [text, type, mustBeDefault] of given)
      if (text && isSameUser() && (mustBeDefault || !this.forms.describeAddress(type)))
        if (!(await this.keep(text, type, NOT_KEPT, mustBeDefault))) return false;
    return isSameUser() && this.personal.change(changedControls(form), NOT_KEPT);
  }

  /**
   * Saves an address in the account, as the default if the type has none or `mustBeDefault` is set. Returns false if the address
   * wasn't saved, or if that is unknown; a toast then says so.
   */
  private async keep(text: string, type: AddressType, failed: Toast, mustBeDefault = false): Promise<boolean> {
    const isSameUser = this.record.followSession();
    await this.users.getAddresses(); // an earlier try may have saved it
    const address = await this.written.find(text);
    if (!isSameUser()) return false;
    if (!address) {
      this.toaster.enabled({ content: 'form.missing.address' });
      return false;
    }
    // The account may have the same street twice, one of them with the number of a flat: the one in use has to stay in use.
    const find = () => {
      const same = this.addresses.getAllAddress().filter((one) => isSameAddress(one, address));
      return findOfType(same, type) ?? same[0];
    };
    const known = find();
    const isKept = () => {
      const held = find();
      return !!held && (isDefault(held, type) || (!mustBeDefault && !!this.forms.describeAddress(type)));
    };
    const what = `default address ${type}`;
    const rivals = mustBeDefault ? this.addresses.getAllAddress().filter((one) => one !== known && isDefault(one, type)) : [];
    // An earlier change without an answer could still make another address the default one, unless a new change follows.
    const isSure = !rivals.length && !(mustBeDefault && this.changes.isUnderWay(what));
    if (isSure && isKept()) return true;
    const isMade = await this.changes.make({
      what,
      send: () => (known ? this.addresses.setDefault(known, type) : this.addresses.saveAddress(address, type, mustBeDefault)),
      look: async () => {
        await this.users.getAddresses();
        if (!isKept()) await this.addressChanges.finish(find(), type);
        return isKept();
      },
      done: (isLate) => isLate && this.toaster.enabled({ content: 'account.addresses.add' }),
      failed,
    });
    if (!isMade || !isSameUser()) return false;
    const log = (error: unknown) => console.error(error);
    const loading = this.users.getAddresses().catch(log); // the form shows the address when it is opened again
    if (!rivals.length) return true;
    await loading;
    // Some gateways leave the former default one as it was, and the shop could send the card there.
    const isRival = (one: UserAddress) => isDefault(one, type) && rivals.some(({ id }) => id === one.id);
    const left = this.addresses.getAllAddress().filter(isRival);
    for (const rival of left) await this.addresses.setDefault(rival, type, false).catch(log);
    if (left.length) this.users.getAddresses().catch(log);
    return true;
  }

  private async afterKeeping(failed: Toast, isSameUser: () => boolean, run: () => Promise<boolean>): Promise<boolean> {
    try {
      return (await run()) && isSameUser();
    } catch (error) {
      console.error(error);
      if (isSameUser()) this.toaster.enabled(failed);
      return false;
    }
  }
}

const textOf = (form: FormGroup, name: string): string => String(form.get(name)?.value ?? '');

const readValue = (form: FormGroup, name: string): string =>
  name === 'iban' ? toElectronicIban(textOf(form, name)) : textOf(form, name);
