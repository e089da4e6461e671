import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { findModePicture } from '@core/design/icons/picture-icons';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ClockService } from '@core/foundation/language/clock.service';
import { daysFromToday, type Time, wholeDaysUntil } from '@core/foundation/language/local-time';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { lineLink } from '@core/schedules/line/line-link';
import { hasLeft } from '@core/schedules/stop/next-passages';
import { CardingOnePassageComponent } from '@core/schedules/stop/passage-row/carding-one-passage.component';
import { TranslatePipe } from '@ngx-translate/core';
import {
  departuresOf,
  distanceOf,
  HomeCardType,
  isLine,
  isPoi,
  isStop,
  type HomeDeparture,
  type HomeElement,
} from './home-element';

const ROWS = 3;

/** Next departures of a stop, railway station or favourite line, or the reason why there are none. */
@Component({
  selector: 'app-carding-swiper-home-body-default',
  imports: [CardingOnePassageComponent, DsButtonLightComponent, NgTemplateOutlet, TranslatePipe],
  templateUrl: './carding-swiper-home-body-default.component.html',
  styleUrl: './carding-swiper-home-body-default.component.scss',
})
export class CardingSwiperHomeBodyDefaultComponent {
  private readonly pages = inject(PagesService);
  private readonly analytics = inject(AnalyticsService);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly data = input<HomeElement | null>();
  /** Whether newer departures are being loaded, because those shown are old. */
  readonly isLoading = input<boolean | null>(false);

  protected readonly iconEnum = IconEnum;
  /** Days until a departure. 0 within 24 hours, so that a vehicle after midnight doesn't count as tomorrow's. */
  protected readonly countDays = (time: Time) => (wholeDaysUntil(time) ? daysFromToday(time) : 0);
  private readonly departures = computed(() => {
    const element = this.data();
    return element ? departuresOf(element) : [];
  });
  /** Departures still to come. Follows the clock, so that vehicles that have left disappear also while updates fail. */
  private readonly toCome = computed(() => {
    this.tick();
    return this.departures().filter((departure) => !hasLeft(departure));
  });
  protected readonly hasRunOut = computed(() => this.departures().length > 0 && !this.toCome().length && !this.isLoading());
  protected readonly stop = computed(() => this.find(isStop));
  protected readonly line = computed(() => this.find(isLine));
  protected readonly isRailway = computed(() => this.data()?.type === HomeCardType.TRAIN);
  /** Always three rows, so that the card keeps its height. Null for an empty row. */
  protected readonly rows = computed(() => {
    if (!this.departures().length) return [];
    const shown = this.toCome().slice(0, ROWS);
    return Array.from({ length: ROWS }, (_, index) => this.describe(shown[index]));
  });
  protected readonly lineColor = computed(() => getBadgeColors(this.line() ?? {}));
  protected readonly modePicture = computed(() => findModePicture(this.line()?.commercialMode?.id));
  protected readonly hasNoDistance = computed(() => {
    const element = this.data();
    return !!element && distanceOf(element) === null;
  });

  /** Opens the line of a departure at a stop. In the card of a line or a railway station, the tap goes to the card itself. */
  async goToDetailLigne(event: Event, departure: HomeDeparture | null): Promise<void> {
    const stop = this.stop();
    if (!departure || !stop || this.isRailway()) return;
    event.stopPropagation();
    const { route, stopPoint, stopDateTime } = departure;
    const { line, direction } = route;
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_GOTO_DETAILLINE, {
      stopID: stop.id,
      stopName: stop.name,
      lineCode: line.code,
      lineID: line.id,
    });
    const stopInfos = {
      stopPoint: { ...stopPoint, id: stopPoint.stopArea.id },
      stopTime: stopDateTime.arrival.baseDateTime,
      direction,
    };
    await this.pages.open(lineLink, { line, stopInfos });
  }

  private describe(departure: HomeDeparture | undefined): HomeDeparture | null {
    if (!departure || !this.isRailway()) return departure ?? null;
    const name = departure.displayDirection ?? departure.route.direction.name;
    return { ...departure, route: { ...departure.route, direction: { ...departure.route.direction, name, label: name } } };
  }

  private find<T extends HomeElement>(isSuch: (element: HomeElement) => element is T): T | undefined {
    const element = this.data();
    return element && !isPoi(element) && isSuch(element) ? element : undefined;
  }
}
