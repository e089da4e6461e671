/*
 * Draws one needed ticket, either as an offer with a button or as a statement that the passenger
 * has it already. The variant id is checked against the owned tickets and then the cart, which
 * gives a template, and the text, the colour and the button follow from that. The check repeats
 * with each tick of the clock, because a ticket's state can change with time alone.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PriceService } from '@core/design/display/price.service';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { busy } from '@core/foundation/loading/busy.base';
import { JourneyTicketsService } from '@core/journeys/detail/journey-tickets.service';
import { OrderService } from '@core/shop/order/order.service';
import { TranslatePipe } from '@ngx-translate/core';
import { OwnedTicketsService } from './owned-tickets.service';

export enum TicketTemplateName {
  BUY_TICKET,
  TICKET_IN_CART,
  ACTIVE_TICKET,
  UNCOMPOSTED_TICKET,
}

const { ACTIVE_TICKET, BUY_TICKET, TICKET_IN_CART, UNCOMPOSTED_TICKET } = TicketTemplateName;
/**
 * Has no entry for BUY_TICKET, the one case that shows a button in place of a statement.
 */
const TEXTS = {
  [TICKET_IN_CART]: 'itinerary.sectionTicketInCart',
  [ACTIVE_TICKET]: 'itinerary.sectionTicketActive',
  [UNCOMPOSTED_TICKET]: 'itinerary.sectionTicketUncomposted',
};

/** A product of the shop that is needed for a ride. */
export interface NeededTicket {
  /**
   * Must be the shop's form of the id, since it is compared with the variants of owned tickets and
   * of the cart.
   */
  variantId: string;
  name?: string | null;
  /** In cents. */
  price: number;
  currencyCode?: string | null;
}

/**
 * One ticket for a ride, with a button that adds it to the cart. If it is in the cart or the passenger has it, a text says so
 * instead.
 */
@Component({
  selector: 'app-ticket-offer',
  imports: [DsButtonComponent, IconComponent, TranslatePipe],
  template: `
    @if (statement(); as text) {
      <p [class.owned]="isOwned()"><app-icon [icon]="iconEnum.FAC.TICKET_LINE" /> {{ text | translate }}</p>
    } @else {
      <p class="needed">
        <app-icon [icon]="iconEnum.FAC.TICKET_END" />
        {{ 'itinerary.sectionTicketNeeded' | translate: { ticketName: name(), price: price() } }}
      </p>
      <app-ds-button
        background="var(--yd-primary)"
        textColor="var(--yd-white)"
        [height]="40"
        [hasLoader]="addToCart.isBusy()"
        [text]="'itinerary.addToCart' | translate"
        (clickElement)="addToCart()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      margin: 8px 0;
    }
    p {
      display: flex;
      gap: 10px;
      align-items: center;
      margin: 0 0 8px;
      color: var(--yd-primary);
      font-size: var(--t14);
      font-weight: 700;
      line-height: 1.3;
    }
    .owned {
      color: var(--yd-success);
    }
    .needed {
      color: var(--yd-error);
    }
    app-icon {
      flex: none;
      font-size: 22px;
    }
  `,
})
export class TicketOfferComponent {
  private readonly owned = inject(OwnedTicketsService);
  private readonly orders = inject(OrderService);
  private readonly tickets = inject(JourneyTicketsService);
  private readonly prices = inject(PriceService);

  readonly ticket = input.required<NeededTicket>();

  protected readonly iconEnum = IconEnum;
  /**
   * An empty name falls back too, which ?? would not do.
   */
  protected readonly name = computed(() => this.ticket().name || 'ticket');
  /**
   * The price comes in cents and is formatted in whole units, so 160 becomes 1.6. A null currency
   * turns into undefined, so that format never gets null.
   */
  protected readonly price = computed(() => {
    const { price, currencyCode } = this.ticket();
    return this.prices.format(price / 100, currencyCode ?? undefined);
  });
  private readonly tick = toSignal(inject(ClockService).tick);
  /** By the clock: a ticket ends by itself. */
  private readonly template = computed(() => {
    // The value isn't used: reading it makes the clock a dependency. Without it an expired ticket
    // would keep its old text until some other signal changed.
    this.tick();
    return this.getTicketInfoTemplate(this.ticket().variantId);
  });
  protected readonly statement = computed(() => {
    const template = this.template();
    // BUY_TICKET is 0, the first member of the enum, so a test for truthiness would have to allow
    // for that. Comparing by name doesn't.
    return template === BUY_TICKET ? undefined : TEXTS[template];
  });
  /**
   * Also true for BUY_TICKET, but the HTML reads it only where a statement shows.
   */
  protected readonly isOwned = computed(() => this.template() !== TICKET_IN_CART);
  protected readonly addToCart = busy(() => this.tickets.addToCart(this.ticket().variantId));

  /**
   * The first match wins. A passenger with an uncomposted and an active ticket of one product sees
   * the uncomposted one, and an owned ticket hides that another is in the cart.
   */
  private getTicketInfoTemplate(variantId: string): TicketTemplateName {
    if (this.owned.hasUncompostedTicket(variantId)) return UNCOMPOSTED_TICKET;
    if (this.owned.hasActiveTicket(variantId)) return ACTIVE_TICKET;
    return this.orders.hasProductVariant(variantId) ? TICKET_IN_CART : BUY_TICKET;
  }
}
