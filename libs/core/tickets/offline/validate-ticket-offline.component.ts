/*
 * Lets the passenger tear a pictured ticket by swiping. The swipe control reports its progress,
 * which a signal passes on to the card as the width of the tear. When the swipe is complete,
 * `confirm` either releases the control or hands the ticket to the parent and then asks it to
 * switch screens. Nothing is validated or stored here.
 */
import { Component, computed, DestroyRef, inject, input, output, signal, viewChild } from '@angular/core';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { EnvConfig } from '@core/foundation/environment/env-config';
import { CardingRippedComponent } from '@core/tickets/cards/carding-ripped.component';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';
import { BackToTicketsComponent } from './back-to-tickets.component';

/**
 * What the parent receives after a completed swipe. The two literal types leave `item` as the only
 * part that varies.
 */
export interface OfflineActivation {
  item: DecoratedTicket;
  /** Always null, since no code is scanned without a connection. */
  qrCodeId: null;
  openModalTicket: false;
}

/**
 * Asks for a swipe before a ticket is used without a connection. The wallet, which shows this screen, then validates the ticket.
 */
@Component({
  selector: 'app-validate-ticket-offline',
  imports: [BackToTicketsComponent, CardingRippedComponent, SwipeToActionComponent, TranslatePipe],
  template: `
    <app-back-to-tickets (back)="backToTicketEmitter.emit(!backToTicketList())" />
    <h2>{{ 'tickets.validation.modal.title' | translate }}</h2>
    <p>{{ 'tickets.validation.modal.text' | translate }}</p>
    <h3>{{ 'tickets.validation.offlineTitle' | translate }}</h3>
    <app-carding-ripped [text]="name()" [subText]="validity()" [image]="picture()" [tearPercentage]="progress()" />
    <app-swipe-to-action
      text="tickets.validation.modal.scroll"
      (swiperPercentage)="progress.set($event)"
      (callback)="confirm()"
    />
  `,
  styles: `
    :host {
      display: block;
    }
    h2 {
      margin: 8px 0;
    }
    p {
      margin-top: 16px;
    }
    h3 {
      margin: 24px 0 12px;
      font-size: var(--t16);
    }
    app-swipe-to-action {
      margin-top: 32px;
    }
  `,
})
export class ValidateTicketOfflineComponent {
  private readonly internet = inject(InternetService);
  /**
   * If this is set, `confirm` doesn't check the network at all.
   */
  private readonly isAllowedOffline = inject(ConfigService).getConfig('offline.purchase.allow');
  private readonly ticketing = inject(TicketingService);
  /**
   * Can be read only once the view exists. `confirm` may rely on that, since the template calls
   * it.
   */
  private readonly swipe = viewChild.required(SwipeToActionComponent);

  readonly ticket = input.required<DecoratedTicket>();
  readonly environment = input.required<EnvConfig>();
  readonly isGenericTicketImage = input(false);
  /** Whether this screen shows in place of the list of tickets. The back button emits the opposite value. */
  readonly backToTicketList = input(true);
  readonly validItemFunction = output<OfflineActivation>();
  readonly backToTicketEmitter = output<boolean>();

  protected readonly progress = signal(0);
  protected readonly name = computed(() => this.ticketing.formattedTicketName(this.ticket()));
  protected readonly validity = computed(() => this.ticketing.formattedTicketValidation(this.ticket(), 'dd/MM/yyyy'));
  /**
   * Null for a generic image. Otherwise the service id becomes a folder: `town:bus` gives
   * `services/town/bus/logo.svg`. Only the first colon is replaced, and the base address must end
   * with a slash, since none is added.
   */
  protected readonly picture = computed(() => {
    const folder = this.ticket().service.id.replace(':', '/');
    return this.isGenericTicketImage() ? null : `${this.environment().url_cdn_azure}services/${folder}/logo.svg`;
  });

  constructor() {
    // `holdPage` is called at once, and the function it returns runs when the screen is destroyed.
    inject(DestroyRef).onDestroy(this.internet.holdPage());
  }

  /**
   * Without permission and without a network, the swipe is released and nothing is emitted, so the
   * passenger stays on this screen.
   */
  protected confirm(): void {
    // The slide has already said that this needs a connection.
    if (!this.isAllowedOffline && !this.internet.checkNetworkState()) return this.swipe().release();
    // Comes before the switch of screens: outputs call their listeners at once, so the parent has
    // the ticket before it is told to leave this screen.
    this.validItemFunction.emit({ item: this.ticket(), qrCodeId: null, openModalTicket: false });
    // The same event as from the back button: with the default of true, it emits false.
    this.backToTicketEmitter.emit(!this.backToTicketList());
  }
}
