/*
 * Shows the filter tabs, actions, quantity stepper and ticket paper with sample data, to be tried
 * by hand. The data are fixed lists built once with the component; what changes is held in two
 * signals. Taps on the vehicle tabs and on the actions write to the same status line, so the
 * latest one replaces the text before it. The quantity makes a round trip: the stepper reports a
 * direction, and the demo works out the new value and passes it back.
 */
import { Component, signal } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import type { ActionItem } from './action-item';
import { ActionsComponent } from './actions.component';
import { FilterCardingComponent } from './filter-carding.component';
import { QuantityEnum } from './quantity-enum';
import { DsQuantityComponent } from './quantity.component';
import { DsTabsCardingComponent } from './tabs-carding.component';
import { TicketPaperComponent } from './ticket-paper.component';

const { COMMERCIAL_MODE, FAC, FAR, FAS } = IconEnum;
/**
 * `as const` keeps the literal names, so that each can serve as a key of `COMMERCIAL_MODE`. The
 * order matters: the first three fill the filter that isn't swiped.
 */
const modes = ['BUS', 'TRAMWAY', 'METRO', 'BIKE', 'CAR'] as const;

@Component({
  selector: 'app-cards-demo',
  imports: [ActionsComponent, DsQuantityComponent, DsTabsCardingComponent, FilterCardingComponent, TicketPaperComponent],
  template: `
    <section>
      <h2>Small filters</h2>
      <app-ds-tabs-carding [tabs]="vehicles" [isFontAwesome]="true" (clickOnTab)="tell($event)" />
      <p role="status">{{ chosen() }}</p>
      <app-ds-tabs-carding [tabs]="periods" />
    </section>
    <section>
      <h2>As wide as their text; with a border; one disabled</h2>
      <app-ds-tabs-carding [tabs]="periods" [sizeAuto]="true" />
      <br />
      <app-ds-tabs-carding [tabs]="disabled" border="var(--yd-primary)" />
    </section>
    <section>
      <h2>Tall filters: three share the width</h2>
      <app-filter-carding [tabs]="pictures.slice(0, 3)" [heightElement]="100" />
    </section>
    <section>
      <h2>More than three can be swiped</h2>
      <app-filter-carding [tabs]="pictures" [heightElement]="100" />
      <br />
      <app-filter-carding [tabs]="hours" [heightElement]="70" />
    </section>
    <section>
      <h2>Actions</h2>
      <app-actions [listItems]="actions" [isFontAwesome]="true" />
      <br />
      <app-actions [listItems]="actions.slice(1)" [isFontAwesome]="true" />
    </section>
    <section>
      <h2>Quantity</h2>
      <app-ds-quantity [min]="1" [max]="5" [value]="quantity()" (changeQuantity)="step($event)" />
    </section>
    <section>
      <h2>A ticket to tear off; several</h2>
      <app-ticket-paper><p>Ticket 1 heure</p></app-ticket-paper>
      <br />
      <app-ticket-paper [isPile]="true"><p>Ticket 1 heure</p></app-ticket-paper>
    </section>
  `,
})
export class CardsDemo {
  protected readonly chosen = signal('');
  protected readonly quantity = signal(1);
  /**
   * The tabs with an icon have an empty text, so `ariaLabel` carries their name.
   */
  protected readonly vehicles: TabDefinition[] = [
    { id: 'ALL', text: 'Tous', active: true },
    { id: 'bus', text: '', ariaLabel: 'Bus', icon: FAR.faBus, active: false },
    { id: 'tram', text: '', ariaLabel: 'Tramway', icon: FAR.faTrain, active: false },
    { id: 'bike', text: '', ariaLabel: 'Vélo', icon: FAC.VELO, active: false },
  ];
  protected readonly periods: TabDefinition[] = [
    { id: 'all', text: 'Tous', active: true },
    { id: 'current', text: 'En cours', active: false },
    { id: 'future', text: 'À venir', active: false },
  ];
  /**
   * Copies the tabs, so `periods` stays without a disabled one. It must come after `periods`,
   * because fields are initialised in order.
   */
  protected readonly disabled = this.periods.map((tab) => ({ ...tab, disabled: tab.id === 'future' }));
  /**
   * The first mode starts as the active one, and METRO shows a tab that isn't clickable, in the
   * short filter as well as in the long one.
   */
  protected readonly pictures: TabDefinition[] = modes.map((mode, index) => ({
    id: mode,
    text: mode.toLowerCase(),
    icon: COMMERCIAL_MODE[mode],
    active: index === 0,
    isClickable: mode !== 'METRO',
  }));
  /**
   * Twelve slots of two hours, from "0h / 2h" to "22h / 24h". The active one, index 8, reads "16h
   * / 18h" and lies well past the first three.
   */
  protected readonly hours: TabDefinition[] = Array.from({ length: 12 }, (_, index) => ({
    id: index,
    text: `${index * 2}h / ${index * 2 + 2}h`,
    active: index === 8,
    isClickable: true,
  }));
  /**
   * The arrow functions keep `this` bound to the demo when the card calls them. The last action is
   * announced as disabled, yet its callback still runs and writes "y aller".
   */
  protected readonly actions: ActionItem[] = [
    { icon: FAR.faMapMarkedAlt, title: 'Sur la carte', callback: () => this.chosen.set('carte') },
    { icon: FAS.faStar, title: 'Favori', callback: () => this.chosen.set('favori') },
    { icon: FAR.faRoute, title: 'Y aller', callback: () => this.chosen.set('y aller'), noClickable: true },
  ];

  protected tell(tabs: TabDefinition[]): void {
    // Ids may be numbers, as in `hours`, while the status line holds text.
    this.chosen.set(String(activeId(tabs)));
  }

  protected step(step: QuantityEnum): void {
    // Whatever isn't `MORE` counts as one less. The result is held between 1 and 5: 5 + 1 gives 6
    // and falls back to 5, 1 − 1 gives 0 and goes back to 1. These limits repeat `min` and `max`
    // in the template, so change them together.
    this.quantity.update((value) => Math.min(5, Math.max(1, value + (step === QuantityEnum.MORE ? 1 : -1))));
  }
}
