import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { arrived } from '@core/foundation/loading/arrived.base';
import type { Service } from '@core/foundation/network/network';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { splitTickets } from '@core/tickets/ticketing/ticket-sections';
import { TicketsMultipleSlidesComponent } from './tickets-multiple-slides.component';
import { TicketsSingleSlideComponent } from './tickets-single-slide.component';

/** Card for buses and trams on the home page: the passenger's tickets, also without a connection. */
@Component({
  selector: 'app-yondra-carding-swiper-shop',
  imports: [DsCardingComponent, TicketsMultipleSlidesComponent, TicketsSingleSlideComponent],
  template: `
    @if (service()?.enabled) {
      @if (ticketsSingleSlide || isUnknown()) {
        <app-tickets-single-slide
          [items]="items()"
          [isUnknown]="isUnknown()"
          [service]="service()"
          (expired)="tickets.refresh()"
        />
      } @else {
        @defer (when areSlidesThere()) {
          <app-tickets-multiple-slides
            [items]="items()"
            [service]="service()"
            [leftIcon]="iconEnum.FAR.faShoppingBag"
            [backgroundIcon]="iconEnum.FAR.faBus"
          />
        } @placeholder {
          <app-ds-carding [loading]="true" />
        }
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class YondraCardingSwiperShopComponent {
  private readonly passenger = thisPassenger();
  private readonly list = inject(MyTicketsService).list;
  private readonly internet = inject(InternetService);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly service = input<Service | null>();
  /** Whether the page around the card is in view. */
  readonly data = input<unknown>();

  protected readonly iconEnum = IconEnum;
  protected readonly ticketsSingleSlide = !inject(ConfigService).getConfig('tickets-display-unique');
  protected readonly areSlidesThere = arrived(
    () => import('./tickets-multiple-slides.component'),
    () => !this.ticketsSingleSlide,
  );
  /** Loaded only after the page has been shown. */
  protected readonly tickets = myTickets(wasShown(this.data));
  /**
   * The tickets in use and the unused ones, sorted again by the clock, since a ticket ends by itself. Undefined while the
   * passenger's tickets aren't known.
   */
  protected readonly items = computed(() => {
    this.tick();
    const tickets = this.passenger() ? this.list() : [];
    return tickets && splitTickets(tickets);
  });

  /** Whether the tickets can't be loaded. Only the single card can tell that. */
  protected readonly isUnknown = computed(() => !this.items() && this.tickets.state() === 'failed');

  constructor() {
    let isFirst = true;
    effect(() => {
      const canAsk = this.data() && this.internet.current().networkAvailable !== undefined;
      if (canAsk && !isFirst) untracked(() => this.tickets.refresh());
      if (canAsk) isFirst = false;
    });
    keepInStep(() => this.data() && this.tickets.catchUp());
  }
}
