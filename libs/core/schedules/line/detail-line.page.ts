/*
 * Shows one line and keeps the list of stops, the header, the status bar and the app's tabs in
 * step with the trip on screen. The trips service is provided by this component, so the page and
 * the components inside it share one state. The constructor sets up reactions that last as long as
 * the page, while each visit runs `ionViewWillEnter` and later `ionViewWillLeave`, which ends what
 * the visit started. Scroll events flow through `scrollBody` into `isScrolling`, and an effect
 * passes that on to the tabs. Scrolling done by the page itself is recorded in `lastScroll`, so
 * that it isn't taken for the passenger's.
 */
import { afterRenderEffect, Component, computed, effect, ElementRef, inject, signal, viewChild } from '@angular/core';
import { placeName } from '@core/design/display/place-name';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { whenIdle } from '@core/foundation/device/when-idle';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { arrived } from '@core/foundation/loading/arrived.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { FooterPlaceService } from '@core/shell/footer/footer-place.service';
import { HeaderDetailScheduleComponent } from '@core/shell/headers/header-detail-schedule.component';
import type { RefresherCustomEvent } from '@ionic/angular';
import { AnimationsService } from '@core/home/home-page/animations.service';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import type { Subscription } from 'rxjs';
import { stopLink } from '@core/schedules/stop/stop-link';
import type { Line } from '@core/schedules/timetable/line';
import { OldTimesComponent } from '@core/schedules/timetable/old-times.component';
import { isServed, type StopSchedule } from '@core/schedules/timetable/route-schedule';
import { LineActionsComponent } from './line-actions/line-actions.component';
import { LineAlertComponent } from './line-alert/line-alert.component';
import { LineScheduleComponent } from './line-schedule/line-schedule.component';
import { lineLink } from './line-link';
import { LineTripsService } from './line-trips.service';
import { MovingVehicleService } from './moving-vehicle.service';
import { OwnStopService } from './own-stop.service';
import { ScrollPreviewComponent } from './scroll-preview/scroll-preview.component';
import { lastStopOf } from './shown-trip';
import { TripButtonsComponent } from './trip-buttons/trip-buttons.component';

const WHITE = '#ffffff';

/** Loads pull-to-refresh once the phone is idle. */
async function loadRefresher(): Promise<void> {
  await whenIdle();
  await Promise.all([import('@ionic/angular/ion-refresher'), import('@ionic/angular/ion-refresher-content')]);
}

/** Page of a line: the stops of one trip at a time, with the position of its vehicle. */
@Component({
  selector: 'app-detail-line',
  imports: [
    HeaderDetailScheduleComponent,
    IonContent,
    IonRefresher,
    IonRefresherContent,
    LineActionsComponent,
    LineAlertComponent,
    LineScheduleComponent,
    NoDataComponent,
    OldTimesComponent,
    ScrollPreviewComponent,
    TripButtonsComponent,
  ],
  templateUrl: './detail-line.page.html',
  styleUrl: './detail-line.page.scss',
  providers: [LineTripsService, MovingVehicleService, OwnStopService],
  host: { '[class.scrolling]': 'isScrolling()' },
})
export class DetailLinePage {
  private readonly pages = inject(PagesService);
  private readonly i18n = inject(I18nService);
  private readonly statusbar = inject(StatusbarService);
  private readonly clock = inject(ClockService);
  private readonly internet = inject(InternetService);
  private readonly vehicle = inject(MovingVehicleService);
  private readonly animations = inject(AnimationsService);
  private readonly areTabsLowered = inject(FooterPlaceService).isLowered;
  protected readonly trips = inject(LineTripsService);

  protected readonly isRefresherThere = arrived(loadRefresher, undefined, { isExtra: true });
  protected readonly noSchedule = IconEnum.NO_SCHEDULE;
  protected readonly line = signal<Line | undefined>(this.pages.read(lineLink)?.line);
  protected readonly colors = computed(() => getBadgeColors(this.line() ?? {}));
  /** Whether the passenger scrolls down the list. The header and the app's tabs then get smaller. */
  protected readonly isScrolling = signal(false);
  protected readonly title = computed(() => `${this.i18n.instant('other.line')} ${this.line()?.code}`);
  /**
   * Prefers the last stop of the trip on screen. Without one, it falls back to the direction of
   * the current entry in `arTrips`, and to an empty text if that is missing too.
   */
  protected readonly currentDirectionText = computed(() => {
    const end = lastStopOf(this.trips.currentTrip(), this.trips.activeIndexSlide())?.stopPoint.stopArea.name;
    const direction = end ?? this.trips.arTrips().at(this.trips.currentDirection())?.direction;
    return direction ? `${this.i18n.instant('detailLine.direction')} ${placeName(direction)}` : '';
  });
  protected readonly served = computed(() =>
    this.trips.currentTrip().filter((stop) => isServed(stop, this.trips.activeIndexSlide())),
  );
  /**
   * The position counts within `served`, not within the whole trip, so it must not be used as an
   * index into `currentTrip()`. It is -1 when the nearest stop isn't among the served ones.
   */
  protected readonly indexNearestStop = computed(() =>
    this.served().findIndex(({ stopPoint }) => stopPoint.id === this.trips.stopNearestMe()?.stopPoint.id),
  );
  protected readonly scroller = signal<HTMLElement | null>(null);
  protected readonly list = viewChild(LineScheduleComponent, { read: ElementRef });
  private readonly content = viewChild.required(IonContent);
  private updates?: Subscription;
  private opening?: number;
  /**
   * Whether the page was left. After a swipe it may still scroll on for a while, which must not lower the tabs of the next page.
   */
  private isLeft = false;
  /**
   * Measures at the latest accepted scroll event or the latest scroll to the own stop. With the
   * zeros, the first event only records its position, since its `scrollHeight` differs.
   */
  private lastScroll = { scrollTop: 0, clientHeight: 0, scrollHeight: 0 };

  constructor() {
    whenBackOnline(() => !this.isLeft && this.trips.catchUp());
    effect(() => this.areTabsLowered.set(this.isScrolling()));
    effect(() => this.trips.isLoading() || this.animations.animationDetailLine());
    // Waits for rendering because the scroll position is worked out from the heights of the rows.
    // `scrollToOwnStop` reads the `scroller` and `list` signals within this effect, so it also
    // runs again when the scroll element is found after the trips.
    afterRenderEffect(() => {
      const shown = this.trips.shown();
      if (shown?.isNewList && !this.trips.isLoading()) this.scrollToOwnStop();
    });
  }

  /** Runs at each visit, also when the passenger comes back: Ionic keeps the page, and may use it for another line. */
  async ionViewWillEnter(): Promise<void> {
    const { line, stopInfos } = this.pages.enter(lineLink);
    if (!line) return;
    // A copy, since a signal ignores a value identical to its present one. The line alert relies
    // on a new record at each visit to load its news again.
    this.line.set({ ...line });
    this.isLeft = false;
    this.isScrolling.set(false);
    // Must come after the line is set, as the colours are computed from it.
    const { background, text } = this.colors();
    this.statusbar.setStatusBar(background, text === WHITE, true);
    void this.followScroll();
    // Ends any subscription still running, so that a repeated entry can't leave two clocks
    // updating the trips. `readOn` is added to the same subscription, and one `unsubscribe` ends
    // both.
    this.updates?.unsubscribe();
    this.updates = this.clock.tick.subscribe(() => void this.trips.keepUpToDate());
    this.updates.add(this.internet.readOn());
    // The same opening id means a return to a page already opened: `comeBack` is tried first, and
    // the trips are opened anew only if it returns false. A different id skips `comeBack`, as the
    // kept page may now be for another line.
    const [opening, former] = [this.pages.getOpeningId(), this.opening];
    this.opening = opening;
    if (opening !== former || !this.trips.comeBack()) await this.trips.open(line.id, stopInfos);
  }

  ionViewWillLeave(): void {
    // Set first, so that scroll events arriving from now on are ignored by `scrollBody`.
    this.isLeft = true;
    this.isScrolling.set(false);
    // The effect that copies `isScrolling` runs later, so the shared signal is reset here
    // directly.
    this.areTabsLowered.set(false);
    this.updates?.unsubscribe();
    this.trips.leave();
    this.vehicle.stop();
  }

  protected async openDetailStop({ stopArea }: StopSchedule['stopPoint']): Promise<void> {
    await this.pages.open(stopLink, { stop: stopArea });
  }

  protected async doRefresh({ detail }: RefresherCustomEvent): Promise<void> {
    await this.trips.refresh();
    detail.complete();
  }

  private async followScroll(): Promise<void> {
    const scroller = await this.content().getScrollElement();
    // Ionic keeps the page between visits and gives the same element again. Returning here avoids
    // a second listener on it.
    if (scroller === this.scroller()) return;
    this.scroller.set(scroller);
    scroller.addEventListener('scroll', () => this.scrollBody(scroller), { passive: true });
  }

  private scrollBody({ scrollTop, scrollHeight, clientHeight }: HTMLElement): void {
    // Past either end, the page springs back by itself. This must not count as a scroll by the passenger.
    if (this.isLeft || scrollTop < 0 || scrollTop + clientHeight > scrollHeight) return;
    const last = this.lastScroll;
    // Stored before the check of the height, so that the next event is measured from the new
    // position even when this one is ignored.
    this.lastScroll = { scrollTop, clientHeight, scrollHeight };
    // When something above the stops grows, the browser scrolls by itself to keep them in place.
    if (scrollHeight !== last.scrollHeight) return;
    // Movement of the bottom edge of the visible part. From 200 to 240 at a constant height of 600
    // gives 40, a scroll down. If the position falls from 200 to 150 while the visible height
    // grows from 600 to 650, the result is 0 and the state stays, so a change of the page's own
    // layout doesn't flip it back and forth.
    const movement = scrollTop - last.scrollTop + clientHeight - last.clientHeight;
    if (movement) this.isScrolling.set(movement > 0);
  }

  /** Scrolls the passenger's own stop to the middle of the visible part of the list. */
  private scrollToOwnStop(): void {
    const [scroller, list] = [this.scroller(), this.list()?.nativeElement as HTMLElement | undefined];
    const row = list?.querySelector<HTMLElement>('.own');
    if (!scroller || !list) return;
    // Height left for the list once everything else in the scroll area is taken off. With 600
    // visible, 1500 in all and a list of 1300, the rest takes 200 and `seen` is 400. A row at 700
    // that is 60 high then gives 700 + 30 - 200 = 530. Without an own stop, the list goes to the
    // top.
    const seen = scroller.clientHeight - (scroller.scrollHeight - list.offsetHeight);
    scroller.scrollTop = row ? row.offsetTop + row.offsetHeight / 2 - seen / 2 : 0;
    // Read back rather than reused, since the browser limits the position to the range it can
    // scroll. The event that follows then finds no movement and leaves the header and tabs as they
    // are.
    const { scrollTop, clientHeight, scrollHeight } = scroller;
    this.lastScroll = { scrollTop, clientHeight, scrollHeight };
  }
}
