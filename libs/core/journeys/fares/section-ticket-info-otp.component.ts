import { Component, computed, inject, input } from '@angular/core';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { formatProductVariantId } from '@core/journeys/detail/journey-tickets';
import type { Journey } from '@core/journeys/planners/planned-journey';
import { ShopsService } from '@core/shop/order/shops.service';
import { TicketOfferComponent } from './ticket-offer.component';

/** The tickets that the planner names for a ride. */
@Component({
  selector: 'app-section-ticket-info-otp',
  imports: [TicketOfferComponent],
  template: `
    @for (ticket of getRequiredTicketsForSection(); track $index) {
      <app-ticket-offer [ticket]="ticket" />
    }
  `,
})
export class SectionTicketInfoOtpComponent {
  private readonly shops = inject(ShopsService);
  private readonly translation = inject(SelectTranslationPipe);
  private readonly isTicketOptimizationEnabled = inject(ConfigService).getConfig(
    'shop.itinerary.journey-tickets-optimization.enabled',
  );

  readonly section = input.required<{ routeId?: string | null }>();
  /** Tickets of the whole journey. Only those for this section are shown. */
  readonly journeyTickets = input<NonNullable<Journey['fare']>['tickets'] | null>();

  /**
   * The shop's products for these tickets, which have the names that the planner doesn't know. If they can't be loaded, each
   * ticket is called "ticket".
   */
  private readonly availableProductVariants = loaded(
    () => this.journeyTickets()?.map(({ id }) => formatProductVariantId(id)),
    (ids) => this.shops.getProductVariants(this.shops.getShopId(), ids),
  );
  protected readonly getRequiredTicketsForSection = computed(() => {
    const all = this.journeyTickets() ?? [];
    const { routeId } = this.section();
    const needed = this.isTicketOptimizationEnabled
      ? all.slice(0, 1)
      : all.filter(({ routes }) => !!routeId && routes.includes(routeId));
    return needed.map(({ id, amount: price, currencyCode }) => {
      const variantId = formatProductVariantId(id);
      const variant = this.availableProductVariants.value()?.find((one) => one.id === variantId);
      return { variantId, name: this.translation.transform(variant, 'name', 'languageCode'), price, currencyCode };
    });
  });
}
