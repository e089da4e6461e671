/*
 * Shows a switch for a pass's automatic renewal, with the next date when one is known. A click is
 * kept from moving the checkbox. It first makes sure of a card if the renewal is to be switched
 * on, then sends the wanted state, and the ticketing service's callback moves the switch, tells
 * the parent and shows a toast.
 */
import { Component, computed, DestroyRef, inject, input, linkedSignal, output, resource } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { busy } from '@core/foundation/loading/busy.base';
import { isSame } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserPartsService } from '@core/identity/user/user-parts.service';
import { CARD_MODAL } from '@core/payment/card/payment-method.sheet';
import { manageReconductionAuto } from '@core/tickets/ticketing/reconduction';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';

/** Switches the automatic renewal of a pass, which needs a saved card. */
@Component({
  selector: 'app-renewal',
  imports: [IconComponent, TranslatePipe],
  template: `
    <app-icon [icon]="iconEnum.FAC.SUBSCRIBE" />
    <label>
      <span>
        <b>{{ 'quenvo.core.shop.wallet.reconductionAutoTitle' | translate }}</b>
        @if (nextDate.value(); as date) {
          {{ 'quenvo.core.shop.wallet.reconductionAutoText' | translate }} {{ date }}
        }
      </span>
      <input
        type="checkbox"
        name="reconduction"
        role="switch"
        [checked]="isOn()"
        (click)="$event.preventDefault(); onCheckboxChange()"
      />
    </label>
  `,
  styleUrl: './renewal.component.scss',
})
export class RenewalComponent {
  private readonly ticketing = inject(TicketingService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly parts = inject(UserPartsService);
  private readonly host = inject(DestroyRef);

  readonly ticket = input.required<DecoratedTicket>();
  /** Emits when the renewal was switched, and the ticket has to be loaded again. */
  readonly changed = output();

  protected readonly iconEnum = IconEnum;
  /**
   * Follows the ticket, but can be set before the ticket has been loaded again. The next ticket
   * object replaces the value that was set.
   */
  protected readonly isOn = linkedSignal(() => !!this.ticket().stateOfReconduction);
  private readonly period = computed(
    () => ({ rule: this.ticket().ticketOrderLine?.paymentScheduler?.recurrenceRule, until: this.ticket().dateUntil }),
    { equal: isSame }, // the wallet makes a new object of each ticket every minute
  );
  protected readonly nextDate = resource({
    params: this.period,
    // Also runs for a ticket without an order line: params is then an object whose rule is
    // undefined, not undefined itself.
    loader: ({ params: { rule, until } }) => manageReconductionAuto(rule, until),
  });

  /** The switch moves once the backend has agreed. */
  protected readonly onCheckboxChange = busy(async () => {
    // Switching off needs no card. The order matters: the card sheet opens only if the cards were
    // loaded and there are none, and giving up there ends the attempt before anything is sent.
    if (!this.isOn() && !(await this.checkIfUserHasCard()) && !(await this.handleUserHasNoCards())) return;
    // A copy, so the input stays as it is. If the callback doesn't run, isOn keeps its old value
    // too.
    const wanted = { ...this.ticket(), stateOfReconduction: !this.isOn() };
    await this.ticketing.updateRecondutionAuto(wanted, (isEnabled) => {
      this.isOn.set(isEnabled);
      // The passenger may have left the wallet before the answer comes, and an output throws if it
      // emits after its component was destroyed. The toast is still shown.
      if (!this.host.destroyed) this.changed.emit();
      const outcome = isEnabled ? 'reconductionAutoEnable' : 'reconductionAutoDisable';
      this.toaster.enabled({ content: `quenvo.core.shop.wallet.${outcome}` });
    });
  });

  /** Asks the passenger to save a card. Resolves to whether they have. */
  private async handleUserHasNoCards(): Promise<boolean> {
    this.toaster.enabled({ content: 'quenvo.core.modal.validation.reconductionNeedCB' });
    const added = await this.modals.ask(CARD_MODAL, { step: 'home' });
    // Closing the sheet without an answer counts as no card.
    return !!added?.card || !!added?.coming;
  }

  /** Also true if the cards can't be loaded. The backend then decides. */
  private async checkIfUserHasCard(): Promise<boolean> {
    const user = await this.parts.getPaymentCardsRemote().catch(() => null);
    // A failed load gives null and so true, while a user with an empty or absent list gives false.
    return !user || !!user.paymentCards?.length;
  }
}
