/*
 * Shows one transfer from the point of view of the passenger who is logged in. Whether that
 * passenger is the giver decides whose name and picture appear, as they are those of the other
 * side. All values derive from the `transfer` input, so they follow when it changes.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TransferState } from '@core/api/schema.generated';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { UserService } from '@core/identity/user/user.service';
import { TranslatePipe } from '@ngx-translate/core';
import { fullName } from '@core/foundation/passenger/user-state';
import { readAddress, type Transfer, unitPriceOf } from './transfer';

/**
 * The Record type makes the compiler demand a key for each state that the schema adds.
 */
const TRANSFER_STATE_KEYS: Record<TransferState, string> = {
  [TransferState.OK]: 'ok',
  [TransferState.PENDING]: 'pending',
  [TransferState.ERROR]: 'error',
};

/** One transfer: giver, receiver, ticket and price. */
@Component({
  selector: 'app-transfer-detail',
  imports: [
    IconComponent,
    ModalComponent,
    NgTemplateOutlet,
    PictureProfileComponent,
    PricePipe,
    SelectTranslationPipe,
    TranslatePipe,
    WrittenDatePipe,
  ],
  templateUrl: './transfer-detail.component.html',
  styleUrls: ['../../design/lists/facts.scss', './transfer-detail.component.scss'],
})
export class TransferDetailComponent {
  private readonly users = inject(UserService);
  private readonly passenger = thisPassenger();

  readonly transfer = input.required<Transfer>();

  protected readonly icons = IconEnum;
  protected readonly avatar = DefaultImages.DEFAULT.AVATAR_DEFAULT_IMAGE;
  /**
   * Also false while the passenger is unknown; the giver then counts as the other side.
   */
  protected readonly isSender = computed(() => this.transfer().fromUser.id === this.passenger()?.id);
  /**
   * A receiver without an account has no name, so the address from the transfer's history takes
   * its place.
   */
  protected readonly other = computed(() => {
    const { fromUser, toUser } = this.transfer();
    if (!this.isSender()) return fullName(fromUser);
    return toUser ? fullName(toUser) : readAddress(this.transfer());
  });
  /**
   * The id is undefined if the ticket went to somebody without an account.
   */
  protected readonly picture = loaded(
    () => ({ id: (this.isSender() ? this.transfer().toUser : this.transfer().fromUser)?.id }),
    ({ id }) => this.users.getOtherUserProfilPicture(id),
  );
  protected readonly state = computed(() => `transfert.states.${TRANSFER_STATE_KEYS[this.transfer().state]}`);
  /**
   * For a product of 10 tickets with a priceWithTax of 1700, the amount is 1700 / 10 / 100 = 1.7.
   * Null if order or product details are lacking.
   */
  protected readonly price = computed(() => unitPriceOf(this.transfer()));
}
