/*
 * Lets the passenger set two radii and a time for car pools, and saves them as the `karos` part of
 * the preferences, which `ItineraryService` sends with each car-pool search. One table of groups
 * drives everything: the template draws it, the stored values mark its tabs, and saving reads the
 * active tab of each group back. Taps change only the form's own signal until the button is
 * pressed.
 */
import { Component, inject, linkedSignal, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { activeId, createTab, type TabDefinition } from '@core/design/tabs/tab-definition';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import { TranslatePipe } from '@ngx-translate/core';
import { PreferencesService } from './preferences.service';
import type { TravelPreferences } from './travel-preferences';

type Karos = TravelPreferences['karos'];

/** The id of each tab is its value: kilometres for a radius, seconds for a time. */
const radii = [5, 10, 20].map((km) => createTab(km, formatDistanceUnit(km * 1000), km === 10));
/**
 * Both names share one array. That works because the form copies each tab before it sets the
 * active flag, so the two groups can differ.
 */
export const CAR_POOL_DEPARTURE_RADII = radii;
export const CAR_POOL_ARRIVAL_RADII = radii;
/**
 * 30 minutes become the id 1800, which is stored and later sent as `timeDelta` without conversion.
 */
export const CAR_POOL_DELTA_TIMES = [15, 30, 60].map((minutes) => createTab(minutes * 60, `${minutes} mins`, minutes === 30));

/**
 * `key` must be the name of the preference, since it serves both to read the stored value and to
 * write the new one. The order here is the order on the screen.
 */
const GROUPS: { key: keyof Karos; title: string; text: string; tabs: TabDefinition[] }[] = [
  {
    key: 'departureRadius',
    title: 'itinerary.karos.departureRadius.title',
    text: 'itinerary.karos.departureRadius.description',
    tabs: CAR_POOL_DEPARTURE_RADII,
  },
  {
    key: 'arrivalRadius',
    title: 'itinerary.karos.arrivalRadius.title',
    text: 'itinerary.karos.arrivalRadius.description',
    tabs: CAR_POOL_ARRIVAL_RADII,
  },
  {
    key: 'deltaTime',
    title: 'itinerary.karos.timeDelta.title',
    text: 'itinerary.karos.timeDelta.description',
    tabs: CAR_POOL_DELTA_TIMES,
  },
];

/** Form for the distance to the meeting places, and for the time that may lie between the wanted and the real departure. */
@Component({
  selector: 'app-karos-itinerary-filter',
  imports: [DsButtonComponent, DsTabsCardingComponent, TranslatePipe],
  template: `
    <h2>{{ 'itinerary.karos.title' | translate }}</h2>
    @for (group of groups; track group.key) {
      <h3>{{ group.title | translate }}</h3>
      <p>{{ group.text | translate }}</p>
      <app-ds-tabs-carding [tabs]="karosTabs()[group.key]" (clickOnTab)="callbackKarosTabs(group.key, $event)" />
    }
    <app-ds-button
      class="submit"
      background="var(--yd-primary)"
      [iconSize]="23"
      [imageUrl]="checkIcon"
      [text]="'other.validate' | translate"
      (clickElement)="saveUserChoices()"
    />
  `,
  styleUrl: './options.scss',
})
export class KarosItineraryFilterComponent {
  private readonly preferences = inject(PreferencesService);
  /**
   * `requireSync` makes `toSignal` throw unless the preferences emit a value at once on
   * subscription. In return, `stored()` is never undefined because of a late first value.
   */
  private readonly stored = toSignal(this.preferences.preferences$, { requireSync: true });

  readonly handleValidate = output();

  protected readonly groups = GROUPS;
  protected readonly checkIcon = IconEnum.FAR.faCheckCircle;
  /**
   * Writable, so taps can be kept, but computed again when the stored preferences change. Choices
   * that are not saved yet are lost then.
   */
  protected readonly karosTabs = linkedSignal(() => {
    const { karos } = this.stored();
    // With a stored radius of 20, the tab with the id 20 becomes active. A value that has no tab,
    // such as 15, leaves the whole group without an active one.
    const lists = GROUPS.map(({ key, tabs }) => [key, tabs.map((tab) => ({ ...tab, active: tab.id === karos[key] }))]);
    return Object.fromEntries(lists) as Record<keyof Karos, TabDefinition[]>;
  });

  protected callbackKarosTabs(key: keyof Karos, tabs: TabDefinition[]): void {
    // A new object is needed: a signal compares by reference and would not report a change made
    // inside the old one.
    this.karosTabs.update((lists) => ({ ...lists, [key]: tabs }));
  }

  protected async saveUserChoices(): Promise<void> {
    const chosen = GROUPS.map(({ key }) => [key, activeId(this.karosTabs()[key])]);
    // Starts from the stored values and overwrites only groups with an active tab. A stored 15
    // without a tab therefore survives until the passenger picks another radius.
    const karos = { ...this.stored().karos, ...Object.fromEntries(chosen.filter(([, id]) => id !== undefined)) } as Karos;
    await this.preferences.savePart({ karos });
    this.handleValidate.emit();
  }
}
