/*
 * Sends one answer to the account as soon as it is given, choosing the way by the name of the
 * requirement: phone, address or consent. For other names nothing is sent. The form comes back
 * unchanged in each case, and a failed request rejects, so the caller must handle it.
 */
import { inject, Service } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { asUnsent } from '@core/api/is-answer';
import { AgreementCategory } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { WrittenAddressesService } from '@core/foundation/addresses/written-addresses.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { ProfileField } from '@core/identity/user/profile-field';
import { UserService } from '@core/identity/user/user.service';

/**
 * Compared with the requirement's name, which for a consent is the category. The id of the
 * agreement comes separately and also names its control in the form.
 */
const CONSENTS: string[] = [AgreementCategory.CGU, AgreementCategory.CGV, AgreementCategory.RGPD, AgreementCategory.COOKIES];

/**
 * The tap that reports an answer also ticks its box in the form, perhaps a moment later: the answer is read from the form after
 * this time.
 */
const BOX_MS = 100;

/** Saves single answers of a service's form while the passenger fills it in. */
@Service()
export class SaveRequirementService {
  private readonly session = inject(TokenStoreService);
  private readonly users = inject(UserService);
  private readonly written = inject(WrittenAddressesService);
  private readonly addresses = inject(AddressService);

  async save(name: string, form: FormGroup, { agreement }: { agreement?: Pick<Agreement, 'id'> } = {}): Promise<FormGroup> {
    if (name === ProfileField.PHONE) await this.users.update(form.controls);
    else if (name === ProfileField.ADDRESS) await this.saveAddress(String(form.value[name] ?? ''));
    else if (agreement && CONSENTS.includes(name)) await this.saveConsent(agreement.id, form);
    return form;
  }

  private async saveAddress(text: string): Promise<void> {
    // Taken before the search starts, so that a change of passenger during the search is noticed.
    const isSameUser = this.session.followSession();
    const address = await this.written.find(text);
    if (!address) throw asUnsent(new Error('The address has no street or no postcode'));
    // If the session has changed meanwhile, the address is dropped without an error, so that it
    // does not end up in another passenger's account.
    if (isSameUser()) await this.addresses.saveAddress(address);
  }

  private async saveConsent(id: string, form: FormGroup): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, BOX_MS));
    // The control is looked up only now, after the wait. A missing control or a null value is sent
    // as a refusal.
    await this.users.createConsent(id, !!form.controls[id]?.value);
  }
}
