/*
 * Shows either a placeholder or the offers for one ride, picked from the fares of the whole
 * journey. The parent supplies the section, the fares and the loading flag, and a computed list
 * turns the matching products into what the ticket offer takes. While the flag is set, the
 * placeholder hides even fares that are already there.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import type { SectionFare } from './conduent-fare.service';
import { TicketOfferComponent } from './ticket-offer.component';

/** The tickets that an outside operator sells for a ride. A placeholder shows while it computes the fares. */
@Component({
  selector: 'app-section-ticket-info-conduent',
  imports: [TicketOfferComponent],
  template: `
    @if (isLoading()) {
      <div aria-hidden="true">
        <span class="is-loading icon"></span>
        <span class="is-loading text"></span>
        <span class="is-loading button"></span>
      </div>
    } @else {
      @for (ticket of getRequiredTicketsForSection(); track $index) {
        <app-ticket-offer [ticket]="ticket" />
      }
    }
  `,
  styles: `
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 8px 10px;
      margin: 8px 0;
    }
    .icon {
      width: 22px;
      height: 22px;
    }
    .text {
      width: 70%;
      height: 22px;
    }
    .button {
      width: 100%;
      height: 40px;
      border-radius: 20px;
    }
  `,
})
export class SectionTicketInfoConduentComponent {
  private readonly translation = inject(SelectTranslationPipe);

  readonly section = input.required<{ id: string }>();
  /** Fares of the whole journey. Only those of this section are shown. */
  readonly conduentFareTicket = input<SectionFare[] | null>();
  readonly isLoading = input(false);

  /**
   * One section can occur in several fare entries, whose products are joined in order: entries for
   * ride, another and ride, with the products single, other and day, give single and day. Null
   * fares give an empty list, so nothing shows. The price with tax is passed on in cents, as
   * NeededTicket expects.
   */
  protected readonly getRequiredTicketsForSection = computed(() =>
    (this.conduentFareTicket() ?? [])
      .filter(({ sectionId }) => sectionId === this.section().id)
      .flatMap(({ productVariants }) => productVariants)
      .map((variant) => ({
        variantId: variant.id,
        name: this.translation.transform(variant, 'name', 'languageCode'),
        price: variant.priceWithTax,
        currencyCode: variant.currencyCode,
      })),
  );
}
