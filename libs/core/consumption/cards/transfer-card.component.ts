/*
 * Shows a transferred ticket as a button with its name, the date and time of the transfer and the
 * other person involved. Whether the passenger is the sender decides both the wording and which of
 * the two users is named. While loading, grey bars stand in for the content. The click isn't
 * handled here but bubbles to the host element.
 */
import { Component, computed, input } from '@angular/core';
import type { Transfer } from '@core/consumption/transfers/transfer';
import { fullName } from '@core/foundation/passenger/user-state';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { TranslatePipe } from '@ngx-translate/core';

/** One ticket that was given or received. The parent handles the click. */
@Component({
  selector: 'app-ds-transfer-card',
  imports: [SelectTranslationPipe, TranslatePipe, WrittenDatePipe],
  template: `
    @if (transfer(); as transfer) {
      @if (!loading()) {
        <button type="button" class="card">
          <b>{{ transfer.ticket | selectTranslation: 'name' }}</b>
          <span class="date">{{
            'transfert.date'
              | translate: { day: transfer.createdAt | writtenDate: 'dd/MM/yy', time: transfer.createdAt | writtenDate: 'HH:mm' }
          }}</span>
          <span>{{ (isSender() ? 'transfert.senderTitle' : 'transfert.receiverTitle') | translate }} {{ other() }}</span>
          <b class="more">{{ 'other.detail' | translate }}</b>
        </button>
      }
    }
    @if (loading()) {
      <div class="card"><span class="is-loading"></span><span class="short is-loading"></span></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .card {
      display: flex;
      flex-direction: column;
      gap: var(--s4);
      width: 100%;
      height: 100%;
      min-height: 132px;
      padding: var(--s12) var(--s16);
      line-height: 1.2;
      text-align: left;
      overflow-wrap: anywhere;

      &:focus-visible {
        outline-color: var(--yd-primary);
      }
    }
    .date {
      color: var(--soft);
      font-size: var(--t14);
    }
    .more {
      align-self: flex-end;
      margin-top: auto;
      padding-top: var(--s8);
      color: var(--yd-primary);
      font-size: var(--t14);
    }
    .is-loading {
      width: 70%;
      height: 16px;
    }
    .short {
      width: 50%;
    }
  `,
})
export class DsTransferCardComponent {
  /**
   * May be absent, as while loading. If it is absent and nothing is loading, the card stays empty.
   */
  readonly transfer = input<Transfer>();
  /** Whether the passenger gave the ticket away, rather than received it. */
  readonly isSender = input<boolean | null>(false);
  /**
   * Wins over a transfer that is already there: the button gives way to the placeholder until
   * loading ends.
   */
  readonly loading = input<boolean | null>(false);

  /**
   * Names the person at the other end: the recipient if the passenger gave the ticket, otherwise
   * the sender. A null isSender counts as received. The empty object lets the destructuring
   * succeed before a transfer has arrived.
   */
  protected readonly other = computed(() => {
    const { toUser, fromUser } = this.transfer() ?? {};
    return fullName(this.isSender() ? toUser : fromUser);
  });
}
