import { Component, computed, inject, input } from '@angular/core';
import type { AddressType } from '@core/api/schema.generated';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { busy } from '@core/foundation/loading/busy.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import { titleOf } from './address-types';

const REFUSAL_MS = 5000;

/** A postal address of the passenger, with buttons to delete it and to make it a default. */
@Component({
  selector: 'app-address-carding',
  imports: [DsSpinnerComponent, IconComponent, TranslatePipe],
  templateUrl: './address-carding.component.html',
  styleUrl: './address-carding.component.scss',
  host: { class: 'card' },
})
export class AddressCardingComponent {
  private readonly toaster = inject(ToasterService);

  readonly address = input.required<UserAddress>();
  readonly deleteAddress = input<((id: string) => unknown) | null>();
  readonly setDefault = input<((address: UserAddress) => unknown) | null>();
  readonly withButton = input<boolean | null>(true);
  /** Purpose for which the card shows the address as the default. Without one, the title is just "Address". */
  readonly type = input<AddressType | null>();
  /** Whether the backend allows deleting the address. */
  readonly canDelete = input<boolean | null>(false);
  /** Whether the answer for `canDelete` is still awaited. */
  readonly isLoading = input<boolean | null>(false);

  protected readonly icons = IconEnum.FAR;
  protected readonly title = computed(() => {
    const type = this.type();
    return type ? titleOf(type) : 'other.address';
  });
  /** Whether the address can't be deleted. An address without an association always can, whatever the backend answers. */
  protected readonly isKept = computed(() => !!this.address().associations.length && !this.canDelete());

  protected handleSetDefaultClick(address: UserAddress): void {
    this.setDefault()?.(address);
  }

  protected readonly handleDeleteClick = busy(async ({ id }: UserAddress, isKept: boolean) => {
    if (!isKept) await this.deleteAddress()?.(id);
    else this.toaster.enabled({ content: 'account.addresses.canNotDeleteDefaultAddress', time: REFUSAL_MS });
  });
  protected readonly isDeleting = computed(() => !!this.isLoading() || this.handleDeleteClick.isBusy());
}
