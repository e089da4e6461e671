import { computed, effect, inject, Service, signal, untracked } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow, minutesUntil, toDateTimeOffset, toLocalTime } from '@core/foundation/language/local-time';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { isSameTrip, RecentTripsService } from '@core/journeys/favorites/recent-trips.service';
import { createItineraryParams, type ItineraryParams } from '@core/journeys/planners/itinerary-params';
import { ItineraryService, OnDemandTooLate } from '@core/journeys/planners/itinerary.service';
import { adjustValues } from '@core/journeys/results/adjust-values';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import { DateService } from './date/date.service';
import { readModes } from './modes/mode-filter';

interface Search {
  /** The same search, begun anew, is another one. */
  number: number;
  trip: Trip;
  params: ItineraryParams;
  modeFilter: string[];
}

interface Answer {
  trip: Trip;
  date: string;
  modes: string[];
  /** As many as the planner knows; none of them may be left to take. */
  found: number;
  journeys: ShownJourney[];
  /** Grams. */
  byCar?: number;
}

const nameOf = ({ name, address }: Trip['departure']) => name || address;

/** One search after the other: only the last one's answer counts. */
@Service({ autoProvided: false })
export class JourneySearchService {
  private readonly itineraries = inject(ItineraryService);
  private readonly recents = inject(RecentTripsService);
  private readonly dates = inject(DateService);
  private readonly analytics = inject(AnalyticsService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly algorithmType = inject(ConfigService).getConfig('itinerary.filter.algorithmType');

  readonly paramsIti = signal(createItineraryParams(this.algorithmType, (key) => this.i18n.instant(key)));
  private readonly search = signal<Search | undefined>(undefined);
  /** New with each search, even between the same ends. */
  readonly trip = computed(() => this.search()?.trip, { equal: () => false });
  private count = 0;

  readonly answer = loaded(
    () => this.search(),
    (search) => this.plan(search),
  );
  readonly resultJourney = computed(() => this.answer.value()?.journeys ?? []);
  /** The planner knows no way; all that it knew may also have left. */
  readonly noResult = computed(() => this.answer.value()?.found === 0);
  private readonly car = signal<{ trip: Trip; grams: number } | null>(null);
  /** Grams by car between these ends, as soon as some planner has told. */
  readonly carboneFootPrintByCar = computed(() => {
    const [car, trip] = [this.car(), this.trip()];
    return car && trip && isSameTrip(car.trip, trip) ? car.grams : 0;
  });

  constructor() {
    effect(() => {
      const answer = this.answer.value();
      if (answer?.found) untracked(() => this.handleJourneyServiceResult(answer));
    });
  }

  /** A chosen time that has passed means now. */
  getJourneys(trip: Trip, modeFilter: string[] = []): void {
    const { withSpecificDate, calendarTypeOption, dateFromCalendar } = this.paramsIti();
    if (withSpecificDate && toLocalTime(dateFromCalendar) <= localNow()) {
      this.manageParams(this.dates.dateFilter(calendarTypeOption, dateFromCalendar));
    }
    this.search.set({ number: ++this.count, trip, params: this.paramsIti(), modeFilter });
  }

  /** What is still on its way no longer counts. */
  drop(): void {
    this.search.set(undefined);
  }

  manageParams(part: Partial<ItineraryParams>): void {
    this.paramsIti.update((params) => ({ ...params, ...part }));
  }

  private async plan({ trip, params, modeFilter }: Search): Promise<Answer> {
    const date = params.withSpecificDate ? params.dateFromCalendar : toDateTimeOffset(localNow());
    const { modes, allowBss } = readModes(modeFilter);
    const planned = await this.itineraries
      .provideItinerary(trip.departure, trip.arrival, params, allowBss, modes, date)
      .catch((error: unknown) => {
        if (error instanceof OnDemandTooLate) return undefined;
        throw error;
      });
    const journeys = planned?.journeys ?? [];
    const left = journeys.filter(({ departureDateTime }) => minutesUntil(departureDateTime) >= 0);
    const byCar = planned && 'carbonFootprintByCar' in planned ? Math.round(planned.carbonFootprintByCar ?? 0) : undefined;
    return { trip, date, modes, found: journeys.length, journeys: left.map(adjustValues), byCar };
  }

  private handleJourneyServiceResult({ trip, date, modes, found, journeys, byCar }: Answer): void {
    if (byCar !== undefined) this.car.set({ trip, grams: byCar });
    void this.analytics.sendEvent(AnalyticsEvents.ITINERARY.VIEW_ITINERARY_RESULTS, {
      departure: nameOf(trip.departure),
      arrival: nameOf(trip.arrival),
      date,
      modes,
      nbItinerariesResults: found,
    });
    void this.recents.addNewRecentTrips(trip);
    if (!journeys.length) this.toaster.enabled({ content: 'itinerary.noResult' });
  }
}
