import { computed, effect, inject, linkedSignal, Service, signal, untracked } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow, minutesUntil, toDateTimeOffset, toLocalTime } from '@core/foundation/language/local-time';
import { isSameList } from '@core/foundation/lists/list-operations';
import { loaded } from '@core/foundation/loading/loaded.base';
import { untilRunOut } from '@core/foundation/loading/until-run-out.base';
import { isSameTrip, RecentTripsService } from '@core/journeys/favorites/recent-trips.service';
import { createItineraryParams, type ItineraryParams } from '@core/journeys/planners/itinerary-params';
import { ItineraryService, OnDemandTooLate } from '@core/journeys/planners/itinerary.service';
import { adjustValues } from '@core/journeys/results/adjust-values';
import { findSameWay, isOwnPace } from '@core/journeys/results/journey-chain';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import { DateService } from './date/date.service';
import { LastSearchService, type Wishes } from './last-search.service';
import { readModes } from './modes/mode-filter';
import { TripEndsService } from './trip-ends.service';

interface Search extends Wishes {
  /** Another number for each search, so that a repeated search is sent again. */
  number: number;
}

interface Answer {
  trip: Trip;
  date: string;
  modes: string[];
  /** Number of journeys that the planner has found. Those that had left before its answer came aren't in `journeys`. */
  found: number;
  journeys: ShownJourney[];
  /** Emission of the same trip by car, in grams. */
  byCar?: number;
}

/** The journeys in the carousel. */
interface Shown {
  journeys: ShownJourney[];
  /** Index of the journey in the middle. */
  index: number;
  /** The journey to which the passenger has swiped. It is kept even after it has left. */
  chosen?: ShownJourney;
  /** Whether all journeys have left, or none was found for a time that has passed. */
  hasRunOut: boolean;
}

type Timed = Pick<ShownJourney, 'departureDateTime' | 'arrivalDateTime'> & Parameters<typeof isOwnPace>[0];

const hasLeft = ({ departureDateTime }: Timed) => minutesUntil(departureDateTime) < 0;
/** Whether a journey is still of use. A journey on foot or by bike is, until its arrival: the passenger may be on the way. */
const isToCome = (journey: Timed) => !hasLeft(journey) || (isOwnPace(journey) && minutesUntil(journey.arrivalDateTime) >= 0);
/** Whether a journey has left since the answer, or none was found for a time that has passed. */
const isOutdated = ({ journeys, date }: Answer) => (journeys.length ? journeys.some(hasLeft) : minutesUntil(date) < 0);
const optionsOf = ({ filter, walkingSpeed, hasWheelchair }: ItineraryParams) => ({ filter, walkingSpeed, hasWheelchair });
const nameOf = ({ name, address }: Trip['departure']) => name || address;

/** Searches for journeys. Only the answer to the latest search counts. */
@Service({ autoProvided: false })
export class JourneySearchService {
  private readonly itineraries = inject(ItineraryService);
  private readonly recents = inject(RecentTripsService);
  private readonly dates = inject(DateService);
  private readonly analytics = inject(AnalyticsService);
  private readonly ends = inject(TripEndsService);
  private readonly last = inject(LastSearchService).latest;
  private readonly i18n = inject(I18nService);
  private readonly unasked = createItineraryParams(inject(ConfigService).getConfig('itinerary.filter.algorithmType'), (key) =>
    this.i18n.instant(key),
  );

  /**
   * The time and the options of the search. The time begins as "leave now". The options begin as those of the last search, so
   * that a passenger with a wheelchair needn't set them again.
   */
  readonly paramsIti = signal({ ...this.unasked, ...optionsOf(this.last()?.params ?? this.unasked) });
  readonly hasOptions = computed(() => {
    const { filter, walkingSpeed, hasWheelchair } = this.paramsIti();
    return hasWheelchair || filter.id !== this.unasked.filter.id || walkingSpeed.id !== this.unasked.walkingSpeed.id;
  });
  private readonly search = signal<Search | undefined>(undefined);
  private readonly located = signal<Trip | undefined>(undefined, { equal: () => false });
  /**
   * The trip that is being searched, with the coordinates of both ends. Changes with each search, even if the ends stay the same.
   * Undefined while the phone is looking for the passenger.
   */
  readonly trip = this.located.asReadonly();
  private count = 0;

  private readonly planned = loaded<Search, Answer>(
    () => this.search(),
    (search, standing) => this.plan(search, standing),
    { limitMs: Infinity }, // `plan` limits each of its steps
  );
  private readonly returns = signal(0);
  /**
   * The journeys in the carousel. Those that have left are removed when the passenger returns to the app, not while they are
   * looking at them. A journey on foot or by bike that was in the middle stays until its arrival, since the passenger may be on
   * the way.
   */
  private readonly shown = linkedSignal<{ search?: Search; answer?: Answer; returns: number }, Shown>({
    source: () => ({ search: this.search(), answer: this.planned.value(), returns: this.returns() }),
    computation: ({ search, answer }, former) => {
      const { journeys: before = [], index = 0, chosen } = former && former.source.search === search ? former.value : {};
      const isNew = answer !== former?.source.answer;
      const stays = (journey: ShownJourney) => isNew || !hasLeft(journey) || journey === before[index];
      const journeys = answer?.journeys.filter((journey) => isToCome(journey) && stays(journey)) ?? [];
      return {
        journeys,
        index: chosen ? Math.max(0, findSameWay(journeys, chosen)) : 0,
        chosen,
        hasRunOut: !journeys.length && !!answer && isOutdated(answer),
      };
    },
  });
  readonly resultJourney = computed(() => this.shown().journeys, { equal: isSameList });
  readonly activeIndex = computed(() => this.shown().index);
  /** The planner's best journey. Undefined once it has left: only the next answer names another one. */
  readonly best = computed(() => {
    this.returns();
    const [best] = this.planned.value()?.journeys ?? [];
    return best && !hasLeft(best) ? best : undefined;
  });
  readonly answer = untilRunOut(this.planned, () => this.shown().hasRunOut);
  /** Whether the planner has found no journey, or only such as had left before its answer came. */
  readonly noResult = computed(() => this.answer.value()?.journeys.length === 0);
  private readonly car = signal<{ trip: Trip; grams: number } | null>(null);
  /** Emission of this trip by car, in grams. 0 until the answer of a planner contains it. */
  readonly carboneFootPrintByCar = computed(() => {
    const [car, trip] = [this.car(), this.trip()];
    return car && trip && isSameTrip(car.trip, trip) ? car.grams : 0;
  });

  constructor() {
    effect(() => {
      const answer = this.planned.value();
      if (answer?.found) untracked(() => this.handleJourneyServiceResult(answer));
    });
  }

  getJourneys(trip: Trip, modeFilter: string[] = []): void {
    const wishes = { trip, params: this.paramsIti(), modeFilter };
    this.last.set(wishes);
    this.located.set(undefined);
    this.search.set({ number: ++this.count, ...wishes });
  }

  /** Ends the search. An answer that comes later is dropped. */
  drop(): void {
    this.located.set(undefined);
    this.search.set(undefined);
  }

  /**
   * Moves another journey to the middle. The first one doesn't count as chosen: after the next answer, the first journey of that
   * answer is in the middle.
   */
  choose(index: number): void {
    this.shown.update((shown) => ({ ...shown, index, chosen: index ? shown.journeys[index] : undefined }));
  }

  /**
   * Call this when the passenger returns to the app, or when the connection does. Removes the journeys that have left. If there
   * are any, or if the last request has failed, sends the same search again; the other journeys stay until the answer comes.
   */
  comeBack(): void {
    this.passTime(this.paramsIti());
    this.returns.update((count) => count + 1);
    const answer = this.planned.value();
    const isOld = !!answer && isOutdated(answer);
    if (isOld && this.resultJourney().length) this.planned.refresh();
    else if (isOld || this.planned.state() === 'failed') this.planned.more();
  }

  manageParams(part: Partial<ItineraryParams>): void {
    this.paramsIti.update((params) => ({ ...params, ...part }));
  }

  private async plan(search: Search, standing?: Answer): Promise<Answer | undefined> {
    const trip = await this.ends.locate(search.trip);
    const isWanted = () => this.search()?.number === search.number;
    const staysUntilAnswer = !!standing && this.resultJourney().length > 0;
    if (!trip) {
      if (isWanted() && !staysUntilAnswer) this.ends.losePosition();
      return undefined;
    }
    if (isWanted() && !staysUntilAnswer) this.located.set(trip);
    const params = this.passTime(search.params);
    const date = params.withSpecificDate ? params.dateFromCalendar : toDateTimeOffset(localNow());
    const { modes, allowBss } = readModes(search.modeFilter);
    const request = this.itineraries.provideItinerary(trip.departure, trip.arrival, params, allowBss, modes, date);
    const planned = await inTime(request).catch((error: unknown) => {
      if (error instanceof OnDemandTooLate) return undefined;
      throw error;
    });
    if (isWanted() && staysUntilAnswer) this.located.set(trip);
    const journeys = (planned?.journeys ?? []).map(adjustValues);
    const current = standing ? this.findCurrent(journeys) : [];
    const results = [...current, ...journeys.filter((journey) => !hasLeft(journey))];
    const byCar = planned && 'carbonFootprintByCar' in planned ? Math.round(planned.carbonFootprintByCar ?? 0) : undefined;
    return { trip, date, modes, found: journeys.length, journeys: results, byCar };
  }

  /**
   * Returns the walk or ride in view if it has begun, since the passenger may be on it. The planner may leave it out when the same
   * search is repeated.
   */
  private findCurrent(journeys: ShownJourney[]): ShownJourney[] {
    const inView = this.resultJourney().filter((_, index) => index === this.activeIndex());
    const current = inView.map((journey) => journeys[findSameWay(journeys, journey)] ?? journey);
    return current.filter((journey) => hasLeft(journey) && isToCome(journey));
  }

  /** Replaces a chosen time that has passed by "leave now". */
  private passTime(params: ItineraryParams): ItineraryParams {
    const { withSpecificDate, calendarTypeOption, dateFromCalendar } = params;
    if (!withSpecificDate || toLocalTime(dateFromCalendar) > localNow()) return params;
    const now = this.dates.dateFilter(calendarTypeOption, dateFromCalendar);
    this.manageParams(now);
    return { ...params, ...now };
  }

  private handleJourneyServiceResult({ trip, date, modes, found, byCar }: Answer): void {
    if (byCar !== undefined) this.car.set({ trip, grams: byCar });
    void this.analytics.sendEvent(AnalyticsEvents.ITINERARY.VIEW_ITINERARY_RESULTS, {
      departure: nameOf(trip.departure),
      arrival: nameOf(trip.arrival),
      date,
      modes,
      nbItinerariesResults: found,
    });
    void this.recents.addNewRecentTrips(trip);
  }
}
