import { Component, computed, effect, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { QuantityEnum } from '@core/design/cards/quantity-enum';
import { DsQuantityComponent } from '@core/design/cards/quantity.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { Service } from '@core/foundation/network/network';
import { DsCardingTicketComponent } from '@core/tickets/cards/carding-ticket.component';
import { getTicketState, TicketState } from '@core/tickets/rules/ticket-state';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { VALIDATION } from './validation.sheet';

/** On a silent line the passenger may close the sheet after so long: somebody may want to see a ticket in use. */
const PATIENCE_MS = 7000;

/** The last step before a ticket is used. It tears while the passenger swipes. */
@Component({
  selector: 'app-mticket-validation',
  imports: [
    DsButtonComponent,
    DsCardingTicketComponent,
    DsQuantityComponent,
    ModalComponent,
    SwipeToActionComponent,
    TranslatePipe,
  ],
  templateUrl: './mticket-validation.component.html',
  styleUrl: './validation.scss',
})
export class MticketValidationComponent {
  private readonly sheet = thisSheet<typeof VALIDATION>();
  private readonly ticketing = inject(TicketingService);
  private readonly swipe = viewChild(SwipeToActionComponent);

  readonly service = input<Service>();
  readonly stack = input.required<DecoratedTicket[]>();
  readonly validate = input.required<(tickets: DecoratedTicket[]) => Promise<boolean>>();

  protected readonly iconEnum = IconEnum;
  protected readonly quantity = signal(1);
  protected readonly progress = signal(0);
  protected readonly isRefused = signal(false);
  protected readonly isQrCodeValidation = computed(() => !!this.service()?.qrCodeConfig?.regex);
  protected readonly name = computed(() => this.ticketing.formattedTicketName(this.stack()[0]));
  protected readonly picture = computed(() => this.ticketing.getProductAsset(this.stack()[0], this.service()?.id ?? ''));

  constructor() {
    const tick = toSignal(inject(ClockService).tick);
    // What has ended while the sheet was open can't be used any more.
    effect(() => {
      tick();
      if (this.stack().every((ticket) => getTicketState(ticket) === TicketState.COMPLETED)) void this.sheet.close();
    });
  }

  protected changeQuantity(step: QuantityEnum): void {
    const change = step === QuantityEnum.MORE ? 1 : -1;
    this.quantity.update((quantity) => Math.min(this.stack().length, Math.max(1, quantity + change)));
  }

  /**
   * A scan begins once the sheet is gone. After a refusal there is no other try here: that starts from the wallet, which knows by
   * then how the ticket stands.
   */
  protected async manageValidation(): Promise<void> {
    if (this.isQrCodeValidation()) return this.sheet.close(this.quantity());
    this.sheet.hold(true);
    const letGo = setTimeout(() => this.sheet.hold(false), PATIENCE_MS);
    const hasSomethingToShow = await this.validate()(this.stack().slice(0, this.quantity()));
    clearTimeout(letGo);
    this.sheet.hold(false);
    if (hasSomethingToShow) return this.sheet.close();
    this.isRefused.set(true);
    this.swipe()?.release();
  }
}
