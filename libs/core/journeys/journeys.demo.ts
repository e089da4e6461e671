/*
 * Asks three planners for a journey across the centre of the current network and shows each answer
 * in its own section, with its own loading state. Below, two buttons open the sheets for options
 * and date. Planners and sheets share one signal with the search parameters: the sheets change it,
 * and the status line shows the outcome.
 */
import { Component, computed, inject, signal } from '@angular/core';
import type { DatetimeRepresents } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { DateService } from './planner-panel/date/date.service';
import { CALENDAR } from './planner-panel/date/itinerary-calendar.sheet';
import { createModeTabs } from './planner-panel/modes/mode-filter';
import { OPTIONS } from './planner-panel/options/itinerary-filter.sheet';
import { createItineraryParams } from './planners/itinerary-params';
import { ItineraryService } from './planners/itinerary.service';
import { adjustValues } from './results/adjust-values';
import { SwiperItineraryComponent } from './results/swiper-itinerary.component';
import { MobilitiesService } from '@core/map/filters/mobilities.service';

/**
 * The mode goes to the itinerary service as a list of one, so each section asks for a single mode.
 */
const PLANNERS = [
  { title: 'By tram and bus', mode: 'ALL' },
  { title: 'By bike', mode: 'geovelo' },
  { title: "In somebody's car", mode: 'covoit' },
];

/** Journeys from one side of the town to the other, by each planner, as the backend answers at this moment. */
@Component({
  selector: 'app-journeys-demo',
  imports: [DsButtonComponent, LoadedComponent, SwiperItineraryComponent],
  template: `
    @for (planner of planners; track planner.title) {
      <section>
        <h2>{{ planner.title }}</h2>
        <app-loaded [of]="planner.journeys">
          @if (planner.journeys.value(); as list) {
            <app-swiper-itinerary [listItinerary]="list" [best]="list[0]" [optionsIti]="params().filter" />
          }
        </app-loaded>
      </section>
    }
    <section>
      <h2>Sheets</h2>
      <app-ds-button text="Options" background="var(--yd-primary)" (clickElement)="openOptions()" />
      <br />
      <app-ds-button text="Date" background="var(--yd-primary)" (clickElement)="openCalendar()" />
      <p role="status">{{ params().label }}, {{ params().filter.text }}, {{ params().walkingSpeed.text }}</p>
    </section>
  `,
  styles: `
    app-swiper-itinerary {
      margin: 0 -16px;
    }
  `,
})
export class JourneysDemo {
  private readonly itineraries = inject(ItineraryService);
  private readonly mobilities = inject(MobilitiesService);
  private readonly modals = inject(ModalService);
  private readonly dates = inject(DateService);
  private readonly i18n = inject(I18nService);
  private readonly network = inject(NetworkService).current;
  /**
   * The signal itself is kept and not its value, so the centre follows when the network changes.
   */
  private readonly centre = computed(() => this.network()?.region.center.coordinates);

  /**
   * The translation function is wrapped in an arrow function so that instant keeps its service as
   * this.
   */
  protected readonly params = signal(createItineraryParams('DEFAULT', (key) => this.i18n.instant(key)));
  /**
   * Built without filters, from the configured tabs alone. The configuration has to be injected
   * here, as openOptions runs too late for inject.
   */
  private readonly tabs = signal(
    createModeTabs([], { configured: inject(ConfigService).getConfig('itinerary.tabs'), bypassVlsFilters: true }),
  );
  /**
   * One loader for each planner, created once with the component, so a slow or failing planner
   * doesn't hold up the others.
   */
  protected readonly planners = PLANNERS.map(({ title, mode }) => ({
    title,
    journeys: loaded(
      () => this.centre(),
      async ([longitude, latitude]) => {
        // Two points on either side of the centre. Around 5, 47 they are 4.98, 46.99 and 5.02,
        // 47.01, since the latitude moves half as far as the longitude.
        const ends = [-0.02, 0.02].map((far) => ({ coord: [longitude + far, latitude + far / 2] }));
        const answer = await this.itineraries.provideItinerary(ends[0], ends[1], this.params(), true, [mode]);
        // Without an answer this stays undefined, and the template leaves out the swiper.
        // Otherwise each journey is adjusted to the form that the swiper takes.
        return answer?.journeys.map(adjustValues);
      },
    ),
  }));

  protected async openOptions(): Promise<void> {
    const filters = await this.mobilities.getFiltersNetwork('ITINERARY');
    // The filters have to be there first, because the tabs are built from them. The tabs made at
    // the start serve as the configured ones.
    const inputMobilityTabs = createModeTabs(filters, { configured: this.tabs(), bypassVlsFilters: false });
    // Hands over the signal and not a copy of its value, so the sheet can write the options
    // straight into it. That leaves the callback nothing to do.
    await this.modals.ask(OPTIONS, { paramsIti: this.params, inputMobilityTabs, callbackFilterChose: () => undefined });
  }

  protected openCalendar(): void {
    const { dateFromCalendar: defaultDate, calendarTypeOption: typeDate } = this.params();
    // Spreads the new date over the current parameters, so options chosen earlier survive.
    const callbackSelectDate = (type: DatetimeRepresents, date: string) =>
      this.params.update((params) => ({ ...params, ...this.dates.dateFilter(type, date) }));
    // Not awaited, because the chosen date arrives through the callback and not as the sheet's
    // result.
    void this.modals.ask(CALENDAR, { callbackSelectDate, defaultDate, typeDate });
  }
}
