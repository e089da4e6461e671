import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { keepFresh } from '@core/foundation/loading/keep-fresh.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { untilRunOut } from '@core/foundation/loading/until-run-out.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { HeaderDetailScheduleComponent } from '@core/shell/headers/header-detail-schedule.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { lineLink } from '@core/schedules/line/line-link';
import { OldTimesComponent } from '@core/schedules/timetable/old-times.component';
import type { StopInfos } from '@core/schedules/line/shown-trip';
import { LinePassagesComponent } from './line-passages/line-passages.component';
import { MORE_PASSAGES } from './more-passages/more-detail-stop.sheet';
import { NearbyStationsComponent } from './nearby/nearby-stations.component';
import { findNextPassages, withoutGone, type LineAtStop } from './next-passages';
import { NoPassageComponent } from './no-passage/no-passage.component';
import { CardingOnePassageComponent } from './passage-row/carding-one-passage.component';
import { StopActionsComponent } from './stop-actions/stop-actions.component';
import { StopDeparturesService } from './stop-departures.service';
import { stopLink } from './stop-link';

/** Page of a stop: the next departures, those of each line, and stations nearby. */
@Component({
  selector: 'app-detail-stop',
  imports: [
    PlaceNamePipe,
    CardingOnePassageComponent,
    HeaderDetailScheduleComponent,
    IconComponent,
    IonContent,
    LinePassagesComponent,
    NearbyStationsComponent,
    NoDataComponent,
    NoPassageComponent,
    OldTimesComponent,
    StopActionsComponent,
    TranslatePipe,
  ],
  templateUrl: './detail-stop.page.html',
  styleUrl: './detail-stop.page.scss',
})
export class DetailStopPage {
  private readonly pages = inject(PagesService);
  private readonly stopDepartures = inject(StopDeparturesService);
  private readonly modals = inject(ModalService);
  private readonly internet = inject(InternetService);
  private readonly tick = toSignal(inject(ClockService).tick);
  private readonly body = viewChild.required(IonContent);

  protected readonly iconEnum = IconEnum;
  protected readonly showOtherProximity = inject(ConfigService).getConfig('schedules.detail-stop.proximity.show');
  protected readonly stopArea = signal<StopPlace | undefined>(this.pages.read(stopLink)?.stop);
  protected readonly departures = loaded(
    () => this.stopArea()?.id,
    (id) => {
      this.markAsked();
      return this.stopDepartures.getNext(id);
    },
  );
  private readonly isShown = signal(false);
  private readonly markAsked = keepFresh(this.isShown, () => this.departures.refresh());
  /** Whether the passenger scrolls down. The header then gets smaller. */
  protected readonly isScrolling = signal(false);
  private readonly known = computed(() => this.departures.value()?.lines.filter(({ departures }) => departures.length) ?? []);
  /** Lines without the vehicles that have left. Follows the clock, so that these disappear also while updates fail. */
  private readonly lines = computed(() => {
    this.tick();
    return withoutGone(this.known());
  });
  private readonly runOut = computed(() => this.lines().filter(({ departures }) => !departures.length).length);
  /** Departures of each line. Counts as loading again once all vehicles shown have left. */
  protected readonly board = untilRunOut(this.departures, () => this.runOut() > 0 && this.runOut() === this.known().length);
  /**
   * Departures from which the three soonest are taken. Counts as loading again once a line has no vehicle left: its next one, not
   * loaded yet, may be the soonest.
   */
  protected readonly soonest = untilRunOut(this.departures, () => this.runOut() > 0);
  protected readonly hasFailed = computed(() => this.soonest.state() === 'failed');
  /** The three soonest departures; null stands for a skeleton row. */
  protected readonly arrayComeUp = computed(() => {
    if (this.soonest.value()) return findNextPassages(this.lines());
    return this.hasFailed() ? [] : [null, null, null];
  });
  protected readonly filteredGroupPassage = computed(() => (this.board.value() ? this.lines() : [null, null]));

  private letGo?: () => void;
  private lastScrollTop = 0;
  private heightScroll = 0;

  /** Runs at each visit, also when the passenger comes back: Ionic keeps the page, and may use it for another stop. */
  ionViewWillEnter(): void {
    const { stop } = this.pages.enter(stopLink);
    if (!stop) return;
    if (stop.id !== this.stopArea()?.id) {
      this.isScrolling.set(false);
      void this.body().scrollToTop();
    }
    this.stopArea.set(stop);
    this.departures.more();
    this.isShown.set(true);
    this.letGo?.();
    this.letGo = this.internet.readOn();
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
    this.letGo?.();
  }

  /** Opens the page of the line with this vehicle, and marks this stop. */
  protected async goToDetailLigne(
    { id, code, name, color, textColor, commercialMode }: Omit<LineAtStop, 'departures'>,
    { route: { direction }, stopDateTime }: LineAtStop['departures'][number],
  ): Promise<void> {
    const line = { id, code, name, color, textColor, commercialMode };
    const stopInfos: StopInfos = {
      stopPoint: this.stopArea() ?? {},
      stopTime: stopDateTime.arrival.baseDateTime,
      direction,
    };
    await this.pages.open(lineLink, { line, stopInfos });
  }

  protected async openMorePassages({ id, name, textColor, code, color }: LineAtStop): Promise<void> {
    await this.modals.ask(MORE_PASSAGES, { line: { id, name, textColor, code, color }, stop: this.stopArea() ?? {} });
  }

  protected async followScroll(): Promise<void> {
    const { scrollTop, scrollHeight, clientHeight } = await this.body().getScrollElement();
    // Ignores positions past either end, from which a phone's page springs back by itself.
    if (scrollTop < 0 || scrollHeight <= scrollTop + clientHeight) return;
    const movement = scrollTop - this.lastScrollTop + clientHeight - (this.heightScroll || clientHeight);
    if (movement) this.isScrolling.set(movement > 0);
    this.lastScrollTop = scrollTop;
    this.heightScroll = clientHeight;
  }
}
