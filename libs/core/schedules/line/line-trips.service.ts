import { computed, inject, linkedSignal, Service, signal } from '@angular/core';
import type { DateTime } from 'luxon';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { localNow, wholeDaysUntil, type Time } from '@core/foundation/language/local-time';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { joinTrips, updateTrips, type RouteSchedule } from '@core/schedules/timetable/route-schedule';
import { findSameDirection, LineTimetableService } from './line-timetable.service';
import { OwnStopService } from './own-stop.service';
import { findTappedDirection, findTappedTrip, firstStopOf, isToArrive, nextTripAt, type StopInfos } from './shown-trip';
import { hoursOf, slotBeside, slotStart, type Side } from './trip-slots';

const FULL_HOURS = 4;
/** Age from which live times are loaded again. */
const KEPT_MS = 25_000;
/** After a longer absence, the page shows the next vehicle instead of the former one. */
const SHORT_WAY_MS = 120_000;

/** The trips of the line page, one of which is shown. More trips are loaded when the passenger reaches either end of the list. */
@Service({ autoProvided: false })
export class LineTripsService {
  private readonly timetable = inject(LineTimetableService);
  private readonly toaster = inject(ToasterService);
  private readonly ownStop = inject(OwnStopService);

  /** The line's directions, as last loaded. */
  readonly arTrips = signal<RouteSchedule[]>([]);
  readonly currentDirection = signal(0);
  /** The shown direction, with the earlier and later trips that were added since. */
  private readonly schedule = linkedSignal(() => this.arTrips().at(this.currentDirection()));
  readonly currentTrip = computed(() => this.schedule()?.stopSchedules ?? []);
  readonly activeIndexSlide = signal(0);
  /** New record each time a trip is shown: the side from which it comes, and whether it starts a new list. */
  readonly shown = signal<{ side?: Side; isNewList: boolean } | null>(null);
  /** Start of the two-hour slot in which the shown trip leaves. */
  readonly slot = signal(slotStart(localNow()));
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  /** Time of the last successful update, such as "17:42", while later ones fail. Otherwise null. */
  readonly oldSince = signal<string | null>(null);

  private readonly tripCount = computed(() => this.schedule()?.trips.length ?? 0);
  readonly noDatasForThisHours = computed(() => !this.tripCount());
  readonly lineHasReturn = computed(() => {
    const directions = this.arTrips();
    return !directions.length || directions.some((_, direction) => direction !== this.currentDirection());
  });
  readonly haveSlideBeforeAndAfter = computed(() => ({
    before: this.activeIndexSlide() > 0 && this.tripCount() > 0,
    after: this.activeIndexSlide() < this.tripCount() - 1,
  }));
  readonly stopNearestMe = computed(() => this.ownStop.find(this.arTrips().at(this.currentDirection())?.stopSchedules ?? []));

  private lineId = '';
  private tapped: StopInfos | null = null;
  /** Id of the trip that stays shown while the trips are loaded again. */
  private followed?: string;
  /** Replaced with each new list, so that late answers for the former one are recognised and dropped. */
  private list = newList();
  /** Day that was asked for. Only the trips around this day can be reached one by one. */
  private day = this.slot();
  private knownAt = localNow();
  /** When the passenger last looked at these trips, in milliseconds since 1970. */
  private seenAt = 0;

  /** Loads a line and shows the tapped vehicle, or the next one. */
  async open(lineId: string, tapped: StopInfos | null = null): Promise<void> {
    this.lineId = lineId;
    this.tapped = tapped;
    this.ownStop.comesFrom = tapped?.stopPoint.id;
    this.seenAt = Date.now();
    this.arTrips.set([]);
    this.currentDirection.set(0);
    this.slot.set(slotStart(tapped?.stopTime ?? localNow()));
    await this.askAgain();
  }

  /** Called when the page is left. Answers that are still on their way are ignored. */
  leave(): void {
    this.list = newList();
    this.shown.set(null);
    this.seenAt = Date.now();
  }

  /** Shows the same trips as before the page was left, and updates their times. Returns false if they have to be loaded again. */
  comeBack(): boolean {
    if (!this.tripCount() || this.isLoading() || isOlderThan(this.seenAt, SHORT_WAY_MS)) return false;
    this.list = newList(0);
    this.shown.set({ isNewList: false });
    void this.keepUpToDate();
    return true;
  }

  async requestTrips(from: DateTime, keepsOnFailure = false): Promise<void> {
    const list = (this.list = newList());
    this.day = this.slot();
    const schedules = await this.timetable.getTrips(this.lineId, from, FULL_HOURS);
    if (list !== this.list) return;
    if (!schedules && keepsOnFailure && this.tripCount()) {
      this.followed = undefined;
      this.toaster.enabled({ content: 'schedule.notLoaded' });
      return;
    }
    this.hasFailed.set(!schedules);
    this.tellAge(!!schedules);
    this.arTrips.set(schedules ?? []);
    if (!schedules) return this.isLoading.set(false);
    if (this.tapped) this.currentDirection.set(findTappedDirection(this.arTrips(), this.tapped));
    this.slot.set(slotStart(from.plus({ minutes: 1 })));
    await this.showFirstTrip();
  }

  async selectNewDate(date: Time): Promise<void> {
    this.tapped &&= { ...this.tapped, stopTime: null };
    this.slot.set(slotStart(date));
    await this.askAgain();
  }

  async askAgain(): Promise<void> {
    this.isLoading.set(true);
    this.shown.set(null);
    await this.requestTrips(this.slot());
  }

  /** Loads the trips again and keeps showing the same vehicle. */
  async refresh(): Promise<void> {
    this.followed = this.schedule()?.trips[this.activeIndexSlide()]?.id;
    await this.requestTrips(this.slot().minus({ minutes: 1 }), true);
  }

  /**
   * Updates the times in the shown trip's slot, without moving anything. After a failure the former times stay, and the page
   * shows when they were loaded.
   */
  async keepUpToDate(): Promise<void> {
    const { list } = this;
    const hasSlept = isOlderThan(this.seenAt, SHORT_WAY_MS);
    this.seenAt = Date.now();
    if (hasSlept && this.isOver()) return this.openSameWay();
    if (this.hasFailed() && isOlderThan(list.askedAt, KEPT_MS)) return this.requestTrips(this.slot());
    if (!this.shown() || wholeDaysUntil(this.slot()) || !isOlderThan(list.askedAt, KEPT_MS)) return;
    const askedAt = (list.askedAt = Date.now());
    const schedules = await this.timetable.getTrips(this.lineId, this.slot().minus({ minutes: 1 }), hoursOf(this.slot()));
    if (list !== this.list || list.askedAt !== askedAt) return;
    this.tellAge(!!schedules);
    const shown = this.schedule();
    const news = schedules && shown && findSameDirection(schedules, shown, this.currentDirection());
    if (news) this.schedule.set(updateTrips(shown, news));
  }

  /** Loads at once what has failed before. Called when the connection returns. */
  catchUp(): void {
    if (this.hasFailed()) return void this.askAgain();
    if (!this.oldSince()) return;
    this.list.askedAt = 0;
    void this.keepUpToDate();
  }

  async changeDirection(): Promise<void> {
    if (!this.arTrips().length || !this.lineHasReturn()) return;
    this.list = newList(0); // 0: the times of the other direction are as old as the page, so they are due for an update
    this.currentDirection.update((direction) => (direction ? 0 : 1));
    await this.showFirstTrip();
  }

  /** Shows the trip before or after. At an end of the list the shown trip stays, and further trips are loaded. */
  slideToPreviousAfter(side: Side): void {
    const { before, after } = this.haveSlideBeforeAndAfter();
    if (side === 'next' ? after : before) this.showTrip(this.activeIndexSlide() + (side === 'next' ? 1 : -1), side);
    else if (this.tripCount()) void this.extend(side);
  }

  private tellAge(isNew: boolean): void {
    if (isNew) this.knownAt = localNow();
    this.oldSince.set(isNew ? null : this.knownAt.toFormat('HH:mm'));
  }

  /** Whether the shown vehicle has arrived, or, if none is shown, whether its two hours have passed. */
  private isOver(): boolean {
    if (this.shown()) return !isToArrive(this.currentTrip(), this.activeIndexSlide());
    return this.slot() < slotStart(localNow());
  }

  private openSameWay(): Promise<void> {
    const direction = { id: this.currentTrip().at(-1)?.stopPoint.stopArea.id ?? this.tapped?.direction.id ?? '' };
    return this.open(this.lineId, { direction, stopPoint: { id: this.ownStop.comesFrom }, stopTime: null });
  }

  private showTrip(trip: number, side: Side, isNewList = false): void {
    this.activeIndexSlide.set(trip);
    this.slot.set(this.slotOf(trip));
    this.shown.set({ side, isNewList });
    const { before, after } = this.haveSlideBeforeAndAfter();
    if (!after) void this.extend('next');
    if (!before) void this.extend('previous');
  }

  private async showFirstTrip(): Promise<void> {
    const { list } = this;
    const isFollowed = !!this.followed;
    if (this.arTrips().length && this.mayHaveLeftBefore()) {
      this.isLoading.set(true);
      await this.extend('previous', true);
      if (list !== this.list) return;
    }
    const { tapped } = this;
    const sought = this.findFirstTrip();
    this.tapped = null;
    this.followed = undefined;
    // The tapped vehicle has arrived, for example because the page was opened again later: shows the next one.
    const isOld = !!tapped?.stopTime && Date.parse(tapped.stopTime) < Date.now() && !isToArrive(this.currentTrip(), sought);
    if (isOld && this.arTrips().length) return this.open(this.lineId, { ...tapped, stopTime: null });
    const trip = sought < 0 ? this.findFirstTrip() : sought;
    // No vehicle of the slot before is still under way, so its trips are removed again.
    if (trip < 0) this.schedule.set(this.arTrips().at(this.currentDirection()));
    if (this.tripCount()) this.showTrip(trip < 0 ? this.findFormerTrip() : trip, 'next', !isFollowed);
    else this.shown.set(null);
    this.isLoading.set(false);
  }

  /** Whether the vehicle to be shown may have left its first stop in the slot before. */
  private mayHaveLeftBefore(): boolean {
    const trip = this.findFirstTrip();
    return this.tapped?.stopTime || this.followed ? trip < 0 : trip < 1 && this.isPresent();
  }

  /**
   * Index of the trip to show first: the followed or tapped one, else the next one at the passenger's stop, else the first one
   * that hasn't arrived. -1 if there is none.
   */
  private findFirstTrip(): number {
    if (this.followed) return this.schedule()?.trips.findIndex(({ id }) => id === this.followed) ?? -1;
    const stops = this.currentTrip();
    const stop = stops.find(({ stopPoint }) => stopPoint.id === this.stopNearestMe()?.stopPoint.id);
    if (stop && this.tapped?.stopTime) return findTappedTrip(stop, this.tapped.stopTime);
    const next = stop ? nextTripAt(stop) : -1;
    return next < 0 ? (stops[0]?.dateTimes.findIndex((_, trip) => isToArrive(stops, trip)) ?? -1) : next;
  }

  /** Index of the trip to show when all of them have ended: today the last one, on another day the first. */
  private findFormerTrip(): number {
    return this.isPresent() ? this.tripCount() - 1 : 0;
  }

  private isPresent(): boolean {
    return +this.slot() === +slotStart(localNow());
  }

  /** Slot in which the trip should leave by plan, also when it is late. */
  private slotOf(trip: number): DateTime {
    const planned = firstStopOf(this.currentTrip(), trip)?.dateTimes[trip].arrival.baseDateTime;
    return planned ? slotStart(planned) : this.slot();
  }

  /** Adds the trips of the next slot on that side, skipping slots without any. The shown trip stays. */
  private async extend(side: Side, isOneSlot = false): Promise<void> {
    const { list } = this;
    if (list.extending.has(side)) return;
    list.extending.add(side);
    const edge = this.tripCount() ? this.slotOf(side === 'next' ? this.tripCount() - 1 : 0) : this.slot();
    for (let slot = slotBeside(edge, side, this.day); slot; slot = isOneSlot ? null : slotBeside(slot, side, this.day)) {
      if (list.emptySlots.has(+slot)) continue;
      // A request that begins a minute before its slot also ends a minute early: the request for the next slot begins there.
      const from = side === 'next' ? slot.minus({ minutes: 1 }) : slot;
      const schedules = await this.timetable.getTrips(this.lineId, from, hoursOf(slot));
      if (!schedules || list !== this.list) break;
      if (this.join(schedules, side)) break;
      list.emptySlots.add(+slot);
    }
    list.extending.delete(side);
  }

  private join(schedules: RouteSchedule[], side: Side): boolean {
    const shown = this.schedule();
    const more = shown && findSameDirection(schedules, shown, this.currentDirection());
    if (!more) return false;
    const { schedule, added } = joinTrips(shown, more, side);
    this.schedule.set(schedule);
    if (side === 'previous') this.activeIndexSlide.update((trip) => trip + added);
    return added > 0;
  }
}

const newList = (askedAt = Date.now()) => ({
  askedAt,
  extending: new Set<Side>(),
  emptySlots: new Set<number>(),
});
