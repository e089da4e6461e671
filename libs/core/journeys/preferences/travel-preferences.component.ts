/*
 * Shows one of two preference forms below a row of tabs and opens the account page once the
 * visible form reports that it is done. A click on a tab yields a new list of tabs, from which the
 * active id and so the form are derived. The forms deal with the preferences themselves; nothing
 * is passed to them here.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { activeId, createTab } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { GeoveloItineraryFilterComponent } from './geovelo-itinerary-filter.component';
import { KarosItineraryFilterComponent } from './karos-itinerary-filter.component';

const accountLink = pageLink('/account');

/**
 * The template compares with the id 'velo', and any other active id shows the car-pool form.
 */
export const TRAVEL_PREFERENCE_TABS = [
  createTab('velo', 'Vélo', true, { ariaLabel: 'velo' }),
  createTab('covoiturage', 'Covoiturage', false),
];

/** The forms for bikes and car pools on one page, outside the planner. */
@Component({
  selector: 'app-travel-preferences',
  imports: [DsTabsComponent, GeoveloItineraryFilterComponent, KarosItineraryFilterComponent],
  template: `
    <app-ds-tabs [tabs]="tabs()" (clickOnTab)="tabs.set($event)" />
    @if (activeTab() === 'velo') {
      <app-geovelo-itinerary-filter animate.enter="slideLeft" (handleValidate)="openAccount()" />
    } @else {
      <app-karos-itinerary-filter animate.enter="slideLeft" (handleValidate)="openAccount()" />
    }
  `,
  styles: `
    .slideLeft {
      --delay: 0ms;
      animation-duration: 500ms;
    }
  `,
})
export class TravelPreferencesComponent {
  private readonly pages = inject(PagesService);

  protected readonly tabs = signal(TRAVEL_PREFERENCE_TABS);
  /**
   * Changing the id destroys one form and creates the other anew.
   */
  protected readonly activeTab = computed(() => activeId(this.tabs()));

  protected openAccount(): Promise<boolean> {
    return this.pages.open(accountLink, {});
  }
}
