import { Component, computed, effect, inject, injectAsync, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { arrived } from '@core/foundation/loading/arrived.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import type { Service } from '@core/foundation/network/network';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { splitTickets } from '@core/tickets/ticketing/ticket-sections';
import { filter, firstValueFrom } from 'rxjs';
import { TicketsMultipleSlidesComponent } from './tickets-multiple-slides.component';
import { TicketsSingleSlideComponent } from './tickets-single-slide.component';

/** The buses' and trams' card on the home page: the passenger's tickets, also without a connection. */
@Component({
  selector: 'app-yondra-carding-swiper-shop',
  imports: [DsCardingComponent, TicketsMultipleSlidesComponent, TicketsSingleSlideComponent],
  template: `
    @if (service()?.enabled) {
      @if (ticketsSingleSlide) {
        <app-tickets-single-slide
          [items]="items()"
          [isUnknown]="answer.state() === 'failed'"
          [service]="service()"
          (expired)="answer.refresh()"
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
  private readonly lastSeen = inject(LastSeenService);
  private readonly internet = inject(InternetService);
  private readonly tick = toSignal(inject(ClockService).tick);
  private readonly ticketing = injectAsync(() =>
    import('@core/tickets/ticketing/ticketing.service').then((m) => m.TicketingService),
  );

  readonly service = input<Service | null>();
  /** Whether the page around it is in view. */
  readonly data = input<unknown>();

  protected readonly iconEnum = IconEnum;
  protected readonly ticketsSingleSlide = !inject(ConfigService).getConfig('tickets-display-unique');
  protected readonly areSlidesThere = arrived(
    () => import('./tickets-multiple-slides.component'),
    () => !this.ticketsSingleSlide,
  );
  /** The page stands first. */
  private readonly wasShown = wasShown(this.data);
  protected readonly answer = loaded(
    () => (this.wasShown() ? this.passenger() : undefined),
    () => this.getTickets(),
  );
  private readonly tickets = computed(() => this.answer.value() ?? this.lastSeen.get<StoredTicket[]>('tickets'));
  /** By the clock: a ticket ends by itself. None while nothing is known of somebody's tickets. */
  protected readonly items = computed(() => {
    this.tick();
    const tickets = this.passenger() ? this.tickets() : [];
    return tickets && splitTickets(tickets);
  });

  constructor() {
    effect(() => {
      const tickets = this.answer.value();
      if (tickets) this.lastSeen.keep('tickets', splitTickets(tickets).activated);
    });
    let isFirst = true;
    effect(() => {
      const canAsk = this.data() && this.internet.current().networkAvailable !== undefined;
      if (canAsk && !isFirst) untracked(() => this.answer.refresh());
      if (canAsk) isFirst = false;
    });
    keepInStep(() => this.data() && this.answer.catchUp());
  }

  /** Right after the start nothing is known of the connection, and what the phone keeps may be nothing. */
  private async getTickets(): Promise<StoredTicket[] | null> {
    await firstValueFrom(this.internet.getState().pipe(filter(({ networkAvailable }) => networkAvailable !== undefined)));
    const ticketing = await this.ticketing();
    return ticketing.getTickets(false).catch(async (error: unknown) => {
      console.warn(error);
      const kept = await ticketing.getKeptTickets();
      return kept.length ? kept : null;
    });
  }
}
