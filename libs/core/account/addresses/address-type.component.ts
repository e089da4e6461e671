/*
 * Offers the purposes from ADDRESS_TYPES and makes the given address the default for the chosen
 * one. The choice is kept in a signal until the passenger confirms it; then AddressChangesService
 * sends the change and reports its outcome. The sheet closes on success, be it known at once or
 * only later.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AddressType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressService } from '@core/foundation/addresses/address.service';
import { isDefault, type UserAddress } from '@core/foundation/addresses/convert-place';
import { writeAddress } from '@core/foundation/addresses/written-address';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ADDRESS_TYPES, titleOf } from './address-types';
import { AddressChangesService } from './address-changes.service';

/** Asks for which purpose an address is to be the default. */
@Component({
  selector: 'app-address-type',
  imports: [DsButtonComponent, IconComponent, ModalComponent, TranslatePipe],
  templateUrl: './address-type.component.html',
  styleUrl: './address-type.component.scss',
})
export class AddressTypeComponent {
  private readonly changes = inject(AddressChangesService);
  private readonly addresses = inject(AddressService);
  private readonly sheet = thisSheet();

  readonly address = input.required<UserAddress>();

  protected readonly icons = IconEnum.FAR;
  protected readonly titleOf = titleOf;
  protected readonly writeAddress = writeAddress;
  /**
   * A purpose for which the address is the default already is listed but disabled.
   */
  protected readonly choices = computed(() =>
    ADDRESS_TYPES.map((name) => ({ name, disabled: isDefault(this.address(), name), icon: this.icons.addresses[name] })),
  );
  /**
   * Undefined until the first choice; confirming does nothing until then.
   */
  protected readonly chosen = signal<AddressType | undefined>(undefined);

  constructor() {
    // Closes the sheet if a change that got no answer turns out to have worked.
    whenOutcomeKnown(() => {
      // Looks the address up again by its id, since the input may still hold the object from
      // before the change.
      const [type, now] = [this.chosen(), this.addresses.getAllAddress().find(({ id }) => id === this.address().id)];
      if (type && now && isDefault(now, type)) void this.sheet.close();
    });
  }

  /**
   * After a failure the sheet stays open with the choice kept, so the passenger can confirm again.
   */
  protected readonly setByDefault = busy(async () => {
    const type = this.chosen();
    if (type && (await this.changes.setDefault(this.address(), type))) await this.sheet.close();
  });

  /**
   * The cast checks nothing: the values of the inputs have to be members of AddressType.
   */
  protected changeData(event: Event): void {
    this.chosen.set((event.target as HTMLInputElement).value as AddressType);
  }
}
