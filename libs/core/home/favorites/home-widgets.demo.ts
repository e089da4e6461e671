/*
 * Draws the favourite cards with made-up data, and a button that opens the shake sheet. The cards
 * and tabs are fixed when the component is created, so no favourites service is needed; only the
 * button reaches a real service, the one for modals.
 */
import { Component, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { createTab } from '@core/design/tabs/tab-definition';
import { ModalService } from '@core/foundation/modals/modal.service';
import { aDeparture, aLine, aStation, aStop } from '@core/home/cards/home-element.fixture';
import { SHAKE } from '@core/home/nearby/shake.sheet';
import { ALL_TAB } from '@core/schedules/favorites/favorite-tabs';
import { FavoriteCardsComponent } from './favorite-cards.component';

/** Parts of the home page that no edition shows. They are kept for future ones. */
@Component({
  selector: 'app-home-widgets-demo',
  imports: [DsButtonComponent, FavoriteCardsComponent],
  template: `
    <section>
      <h2>Favourites of several kinds</h2>
      <app-favorite-cards [cards]="cards" [tabs]="tabs" />
    </section>
    <section>
      <h2>Over any page</h2>
      <app-ds-button text="What leaves here?" background="var(--yd-primary)" (clickElement)="openShake()" />
    </section>
  `,
})
export class HomeWidgetsDemo {
  private readonly modals = inject(ModalService);

  /**
   * The station below is made with the same key as the fourth tab. The fifth tab has no card made
   * for it.
   */
  protected readonly tabs = [
    ALL_TAB,
    createTab('StopArea', 'other.stop', false, { icon: IconEnum.FAC.STOP_TAB }),
    createTab('Line', 'other.line', false, { icon: IconEnum.MOBILITIES['BUS'] }),
    createTab('citiz', 'citiz', false, { icon: IconEnum.SERVICES['CITIZ'] }),
    createTab('quarnel', 'quarnel', false, { icon: IconEnum.SERVICES['QUARNEL'] }),
  ];
  /**
   * One card of each shape: a stop holds its departures itself, a line holds them in its stop
   * area, and a station is made without any.
   */
  protected readonly cards = [
    { id: 'stop', element: aStop({ departures: [aDeparture(4), aDeparture(12)] }) },
    { id: 'line', element: aLine({ distance: 300, stopArea: { name: 'Gare', departures: [aDeparture(9)] } }) },
    { id: 'station', element: aStation('citiz', 'car_sharing') },
  ];

  /**
   * The result of the sheet isn't used, so the promise is dropped.
   */
  protected openShake(): void {
    void this.modals.ask(SHAKE);
  }
}
