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

/** One of the passenger's postal addresses, with what can be done to it. */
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
  /** What the address stands here for; without one it is just an address. */
  readonly type = input<AddressType | null>();
  /** The backend would let it go, though something may need it. */
  readonly canDelete = input<boolean | null>(false);
  /** What can be done is being asked for. */
  readonly isLoading = input<boolean | null>(false);

  protected readonly icons = IconEnum.FAR;
  protected readonly title = computed(() => {
    const type = this.type();
    return type ? titleOf(type) : 'other.address';
  });
  /** Without an association nothing can need it. */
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
