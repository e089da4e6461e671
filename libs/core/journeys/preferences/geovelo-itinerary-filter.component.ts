/*
 * Lets the passenger choose a bike and a level of experience, and saves both as the `geovelo` part
 * of the preferences, which `ItineraryService` reads for each search by bike. The stored values
 * are read once and turned into two lists of tabs. A tap replaces a list in its signal, and
 * nothing is saved before the button is pressed.
 */
import { Component, inject, output, signal } from '@angular/core';
import { GeoveloBikeType, GeoveloProfile } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { activeId, createTab, type TabDefinition } from '@core/design/tabs/tab-definition';
import { TranslatePipe } from '@ngx-translate/core';
import { PreferencesService } from './preferences.service';

const { BEGINNER, EXPERT, MEDIAN } = GeoveloProfile;

/**
 * The active flag here is only a preset. The form overrides it with the stored profile.
 */
export const GEOVELO_BIKE_PROFILE_TABS = [
  createTab(BEGINNER, 'itinerary.geovelo.bikeProfile.beginner', false),
  createTab(MEDIAN, 'itinerary.geovelo.bikeProfile.median', true),
  createTab(EXPERT, 'itinerary.geovelo.bikeProfile.expert', false),
];

/** Form for the kind of bike that the passenger rides, and for their experience. */
@Component({
  selector: 'app-geovelo-itinerary-filter',
  imports: [DsButtonComponent, DsTabsCardingComponent, TranslatePipe],
  template: `
    <h2>{{ 'itinerary.geovelo.title' | translate }}</h2>
    <h3>{{ 'itinerary.geovelo.chooseBikeProfile' | translate }}</h3>
    <app-ds-tabs-carding [tabs]="bikeProfile()" (clickOnTab)="bikeProfile.set($event)" />
    <h3>{{ 'itinerary.geovelo.chooseBikeType' | translate }}</h3>
    <app-ds-tabs-carding [tabs]="typeBike()" (clickOnTab)="typeBike.set($event)" />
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
export class GeoveloItineraryFilterComponent {
  private readonly preferences = inject(PreferencesService);
  /**
   * A snapshot: preferences that change while the form is open don't alter its tabs.
   */
  private readonly stored = this.preferences.preferences$.value.geovelo;

  readonly handleValidate = output();

  protected readonly checkIcon = IconEnum.FAR.faCheckCircle;
  /**
   * Copies each tab, so the shared constant stays as it is. With `EXPERT` stored, only that tab is
   * active, although the constant marks `MEDIAN`.
   */
  protected readonly bikeProfile = signal<TabDefinition[]>(
    GEOVELO_BIKE_PROFILE_TABS.map((tab) => ({ ...tab, active: tab.id === this.stored.profile })),
  );
  /**
   * The two flags are opposites, so exactly one tab is active at the start.
   */
  protected readonly typeBike = signal<TabDefinition[]>([
    createTab(GeoveloBikeType.TRADITIONAL, 'itinerary.geovelo.bikeType.classic', !this.stored.eBike),
    createTab(GeoveloBikeType.BSS, 'itinerary.geovelo.bikeType.bss', this.stored.eBike),
  ]);

  protected async saveUserChoices(): Promise<void> {
    // The preference is a boolean: `BSS` gives true, and everything else, even no active tab,
    // gives false.
    const eBike = activeId(this.typeBike()) === GeoveloBikeType.BSS;
    // Without an active tab the stored profile is kept.
    const profile = (activeId(this.bikeProfile()) ?? this.stored.profile) as GeoveloProfile;
    await this.preferences.savePart({ geovelo: { eBike, profile } });
    // Comes after the wait, so listeners find the new preferences in place. If saving fails,
    // nothing is emitted.
    this.handleValidate.emit();
  }
}
