/*
 * Runs one scenario against both sources of fares and expects the same rows from each. The cart,
 * the uncomposted tickets and the active tickets are signals behind stubbed services, so a change
 * to one must redraw the offers. The rows go from needed, through in the cart, to owned.
 */
import { registerLocaleData } from '@angular/common';
import localeFr from '@angular/common/locales/fr';
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FaresConfig } from '@core/api/schema.generated';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { JourneyTicketsService } from '@core/journeys/detail/journey-tickets.service';
import { aJourney, aSection } from '@core/journeys/results/journey.fixture';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { provideTranslateService } from '@ngx-translate/core';
import type { SectionFare } from './conduent-fare.service';
import { OwnedTicketsService } from './owned-tickets.service';
import { SectionTicketComponent } from './section-ticket.component';

// Angular has only the en-US data built in, and its formatting with the locale fr throws until
// this data is registered.
registerLocaleData(localeFr);

const ticket = (id: string, ...routes: string[]) => ({ id, amount: 160, currencyCode: 'EUR', routes });
/**
 * Two of the three tickets include the route A:out, so single and day remain for the ride. The
 * prefix "fare:" has to be gone from the id by the time the ticket is added to the cart.
 */
const fare = {
  amount: 0,
  currencyCode: 'EUR',
  tickets: [ticket('fare:single', 'A:out', 'B'), ticket('day', 'A:out'), ticket('fare:other', 'B')],
};
const variant = (id: string) => ({ id, name: id, priceWithTax: 160, currencyCode: 'EUR', price: 150, translations: [] });
/**
 * The ride occurs in two entries with another section between them, so the list must be both
 * filtered and joined.
 */
const fares = [
  { sectionId: 'ride', productVariants: [variant('single')] },
  { sectionId: 'another', productVariants: [variant('other')] },
  { sectionId: 'ride', productVariants: [variant('day')] },
] as unknown as SectionFare[];

it.each([FaresConfig.GTFS, FaresConfig.CONDUENT])(
  'shows, with fares from %s, the tickets for a ride and whether the passenger has them',
  async (config) => {
    const [inCart, owned, active] = [signal(['']), signal(['']), signal([''])];
    const addToCart = vi.fn(async (id: string) => inCart.set([id]));
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        provideTexts(),
        { provide: OrderService, useValue: { hasProductVariant: (id: string) => inCart().includes(id) } },
        {
          provide: ShopsService,
          useValue: { getShopId: () => 'shop', getProductVariants: async () => [variant('single'), variant('day')] },
        },
        { provide: JourneyTicketsService, useValue: { addToCart } },
        {
          provide: OwnedTicketsService,
          useValue: {
            hasUncompostedTicket: (id: string) => owned().includes(id),
            hasActiveTicket: (id: string) => active().includes(id),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(SectionTicketComponent, {
      bindings: [
        inputBinding('fareConfig', () => config),
        inputBinding('journey', () => aJourney({ fare })),
        inputBinding('section', () => aSection()),
        inputBinding('conduentFareTickets', () => fares),
      ],
    });
    const host = fixture.nativeElement as HTMLElement;
    const read = async () => {
      await fixture.whenStable();
      // A text without a translation shows as its key, so cutting the common start leaves the
      // state, such as Needed or InCart.
      return [...host.querySelectorAll('p')].map((row) => row.textContent.trim().replace('itinerary.sectionTicket', ''));
    };
    expect(await read()).toEqual(['Needed', 'Needed']);
    host.querySelector('button')?.click();
    expect(await read()).toEqual(['InCart', 'Needed']);
    expect(addToCart).toHaveBeenCalledExactlyOnceWith('single');
    // Now single is active and still in the cart, and day is both active and uncomposted. The
    // expected rows thus fix the precedence: uncomposted before active, and active before in the
    // cart.
    active.set(['single', 'day']);
    owned.set(['day']);
    expect(await read()).toEqual(['Active', 'Uncomposted']);
  },
);
