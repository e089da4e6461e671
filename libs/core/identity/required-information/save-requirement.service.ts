import { inject, Service } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { asUnsent } from '@core/api/is-answer';
import { AgreementCategory } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { findMeantHit } from '@core/foundation/geocoding/meant-hit';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { ProfileField } from '@core/identity/user/profile-field';
import { UserService } from '@core/identity/user/user.service';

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
  private readonly geocoder = inject(GeocoderService);
  private readonly addresses = inject(AddressService);

  async save(name: string, form: FormGroup, { agreement }: { agreement?: Pick<Agreement, 'id'> } = {}): Promise<FormGroup> {
    if (name === ProfileField.PHONE) await this.users.update(form.controls);
    else if (name === ProfileField.ADDRESS) await this.saveAddress(String(form.value[name] ?? ''));
    else if (agreement && CONSENTS.includes(name)) await this.saveConsent(agreement.id, form);
    return form;
  }

  private async saveAddress(text: string): Promise<void> {
    const isSameUser = this.session.followSession();
    const hits = await this.geocoder.search_address(text, false).catch((error: unknown) => {
      throw asUnsent(error);
    });
    const found = findMeantHit(hits, text);
    if (found && isSameUser()) await this.addresses.setAddressToAccountFromString(found);
  }

  private async saveConsent(id: string, form: FormGroup): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, BOX_MS));
    await this.users.createConsent(id, !!form.controls[id]?.value);
  }
}
