/*
 * Plans a journey by building one neutral request and passing it to exactly one of five queries.
 * The first chosen mode decides first: the passenger's own bike and the car pool have their own
 * calculators, whatever planner is configured. For other modes the configured planner type
 * decides. Each branch translates the request into the variables of its query and unwraps the
 * answer to a common shape, or to undefined. The branches for bike and car pool also adapt their
 * answers if the passenger gave a time of arrival, because their queries receive a date but not
 * what it represents.
 */
import { inject, Service } from '@angular/core';
import { JourneysFetchService } from '@core/api/journeys/journeys-fetch.service';
import { AlgorithmType, DatetimeRepresents, RouteSortOrderBy, RoutingMode, type PhysicalMode } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { localNow, toDateTimeOffset, toLocalTime } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { SourcesEnum } from '@core/foundation/network/services';
import { PlannerType } from '@core/foundation/patterns/constants';
import { AlgorithmTypeFilter } from '@core/foundation/patterns/shared-enums';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PreferencesService } from '@core/journeys/preferences/preferences.service';
import { arriveByBike, isInTime } from './arrive-by';
import type { ItineraryParams } from './itinerary-params';
import { handleModes, manageGenericParams, type JourneyEnd, type JourneyRequest } from './journey-request';
import { getJourneysSortOrder, getModesBasedOnParams } from './otp-request';
import type { PlannedJourneys } from './planned-journey';

const BOOKED_AHEAD_HOURS = 24;
const { FASTEST_ROUTE } = RouteSortOrderBy;

/** Thrown if a ride on demand is wanted in less than 24 hours, which is too late to book it. A toast has said so already. */
export class OnDemandTooLate extends Error {}

/** Sends a search to the planner that is responsible for it. */
@Service()
export class ItineraryService {
  private readonly fetch = inject(JourneysFetchService);
  private readonly preferences = inject(PreferencesService).preferences$;
  private readonly networks = inject(NetworkService);
  private readonly toaster = inject(ToasterService);
  /**
   * Must stay above the two fields below: fields are initialised in order, and both read the
   * configuration while the service is created.
   */
  private readonly config = inject(ConfigService);
  private readonly timezone = this.config.getConfig('global.timezone');
  private readonly images = this.config.getConfig('global.image.zibo');

  /** Returns the journeys in the planner's order. Undefined if the planner has no answer; rejects if the request fails. */
  async provideItinerary(
    departure: JourneyEnd,
    arrival: JourneyEnd,
    params?: Partial<ItineraryParams>,
    allowBss = false,
    modes: string[] = [],
    date?: string,
  ): Promise<PlannedJourneys | undefined> {
    // A choice of 'ALL' becomes an empty list here, so `chosen[0]` is undefined and neither of the
    // two special calculators is picked.
    const chosen = handleModes(modes);
    const algorithmType = this.config.getConfig('itinerary.filter.algorithmType');
    const request = manageGenericParams([departure, arrival], params, allowBss, chosen, date, algorithmType);
    // Only the first mode counts: a list with this source in second place goes on to the
    // configured planner.
    if (chosen[0] === SourcesEnum.GEOVELO) return this.itineraryGeovelo(request);
    if (chosen[0] === SourcesEnum.COVOIT) return this.itineraryCovoit(request);
    switch (this.config.getConfig('itinerary.type')) {
      case PlannerType.FLUO:
        return this.itineraryFluo(request);
      case PlannerType.OTP:
        return this.itineraryOTP(request);
      // Also catches a type that is missing or unknown.
      default:
        return this.itineraryNavitia(request);
    }
  }

  private async itineraryNavitia(request: JourneyRequest): Promise<PlannedJourneys | undefined> {
    const { data } = await this.fetch.getNavitiaJourney(toVariables(request));
    // A query answers null where it has nothing. The promised type knows only undefined, so null
    // is converted.
    return data?.routePlanner.navitia ?? undefined;
  }

  private async itineraryFluo(request: JourneyRequest): Promise<PlannedJourneys | undefined> {
    const { data } = await this.fetch.getFluoJourney(toVariables(request));
    return data?.routePlanner.fluo ?? undefined;
  }

  private async itineraryOTP(request: JourneyRequest): Promise<PlannedJourneys | undefined> {
    const variables = this.manageOTPParams(request);
    // Must run before the query: it throws if the ride can't be booked any more, and then no
    // request is sent. It needs the translated modes, since a sole `FLEX` has become `[WALK,
    // FLEX]` by now.
    this.manageTADConditions(variables.modes, request.date);
    const { data } = await this.fetch.getOTPJourney(variables);
    return data?.network?.otp.journeys ?? undefined;
  }

  /**
   * Names each variable instead of spreading the request, so `allowBss` and `sort` are not sent.
   * The order comes from the algorithm instead: `MIN_WALKING`, for example, gives `LESS_WALKING`.
   * A missing date stays undefined here, while the other translations fill in the current time.
   */
  private manageOTPParams({ from, to, date, datetimeRepresents, hasWheelchair, walkingSpeed, ...request }: JourneyRequest) {
    return {
      network: this.networks.getId(),
      from,
      to,
      datetime: date,
      datetimeRepresents,
      hasWheelchair,
      walkingSpeed,
      modes: getModesBasedOnParams(request.modes, hasWheelchair),
      maxDurationToPoint: request.maxWalkingDurationToPoint,
      timezone: this.timezone,
      sort: { orderBy: getJourneysSortOrder(request.algorithmType) },
    };
  }

  private async itineraryGeovelo(request: JourneyRequest): Promise<PlannedJourneys | undefined> {
    const variables = this.manageGeoveloParams(request);
    const { data } = await this.fetch.getGeoveloJourney(variables);
    const answer = data?.itineraryCalculator.geovelo;
    // For a time of departure the answer is passed on as it is.
    if (!answer || request.datetimeRepresents === DatetimeRepresents.DEPARTURE) return answer ?? undefined;
    // The time in `departureDate` is the wanted arrival in this case, despite its name, so each
    // journey is adapted to it.
    return { journeys: answer.journeys.map((journey) => arriveByBike(journey, variables.departureDate)) };
  }

  private manageGeoveloParams({ from, to, date = toDateTimeOffset(localNow()) }: JourneyRequest) {
    // Read at each search, so preferences that were saved in the meantime apply to the next one.
    const { eBike, profile: cyclingProfile } = this.preferences.value.geovelo;
    return { from, to, departureDate: date, eBike, cyclingProfile, sort: { orderBy: FASTEST_ROUTE } };
  }

  private async itineraryCovoit(request: JourneyRequest): Promise<PlannedJourneys | undefined> {
    const variables = this.manageCovoitParams(request);
    const { data } = await this.fetch.getKarosJourney(variables);
    const answer = data?.itineraryCalculator.karos;
    if (!answer || request.datetimeRepresents === DatetimeRepresents.DEPARTURE) return answer ?? undefined;
    // If no journey is in time, the result is an answer with an empty list, not undefined.
    return { journeys: answer.journeys.filter((journey) => isInTime(journey, variables.date)) };
  }

  private manageCovoitParams({ from, to, date = toDateTimeOffset(localNow()) }: JourneyRequest) {
    const { departureRadius, arrivalRadius, deltaTime: timeDelta } = this.preferences.value.karos;
    return { from, to, date, departureRadius, arrivalRadius, timeDelta, sort: { orderBy: FASTEST_ROUTE } };
  }

  private manageTADConditions(modes: RoutingMode[], date?: string): void {
    // Walking is there only to reach the vehicle, so these two modes together mean that nothing
    // but a ride on demand is wanted. A search without chosen modes is sent with seven modes and
    // is therefore not checked.
    const isOnDemand = modes.length === 2 && modes.includes(RoutingMode.WALK) && modes.includes(RoutingMode.FLEX);
    if (!isOnDemand || !this.config.getConfig('itinerary.tad.conditions')) return;
    // Without a date the passenger wants to leave now, which counts as 0 hours ahead. A ride in
    // 23.5 hours is refused, one in exactly 24 hours passes. A time in the past gives a negative
    // number and is refused too.
    const hoursAhead = date ? toLocalTime(date).diffNow().as('hours') : 0;
    if (hoursAhead >= BOOKED_AHEAD_HOURS) return;
    this.toaster.enabled({
      id: 'errorSubscribeServiceCitiz',
      content: 'itinerary.tad.conditions.toaster',
      image: this.images.ZIBO_NOT_OK,
      type: ToastType.ALERT,
      priority: 2,
    });
    throw new OnDemandTooLate('TAD does not support before 24h after request');
  }
}

/**
 * Turns a request into the variables of the queries for public transport. These planners don't know `ARRIVAL_FASTEST`: instead,
 * `sort` asks them for the earliest arrival first.
 */
const toVariables = ({ algorithmType, date = toDateTimeOffset(localNow()), modes, ...request }: JourneyRequest) => ({
  ...request,
  date,
  modes: modes as PhysicalMode[],
  algorithmType: algorithmType === AlgorithmTypeFilter.ARRIVAL_FASTEST ? AlgorithmType.DEFAULT : (algorithmType as AlgorithmType),
});
