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

/** If there is no answer after this time, the passenger may close the sheet: an inspector may want to see another ticket. */
const PATIENCE_MS = 7000;

/** Asks for a swipe before tickets are used. The picture of the ticket tears meanwhile. */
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
    // Closes the sheet once all its tickets have ended, since they can't be used any more.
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
   * Validates the tickets. If the service requires the scan of a QR code, the sheet closes first. After a refusal, the passenger
   * can try again only from the wallet, which then shows the ticket's new state.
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
