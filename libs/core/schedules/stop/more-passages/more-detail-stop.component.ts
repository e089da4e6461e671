import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FilterPassagePipe, PassageFormat } from '@core/design/display/filter-passage.pipe';
import { findTimeSlots } from '@core/design/display/time-slots';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { createTab, type TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow } from '@core/foundation/language/local-time';
import { keepFresh } from '@core/foundation/loading/keep-fresh.base';
import { paged, type Page, type Paged } from '@core/foundation/loading/loaded.base';
import { untilRunOut } from '@core/foundation/loading/until-run-out.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { lineLink } from '@core/schedules/line/line-link';
import type { StopInfos } from '@core/schedules/line/shown-trip';
import { findNextPageStart, groupPassages, type LaterPassage } from '@core/schedules/stop/later-passages';
import { hasLeft, type LineAtStop } from '@core/schedules/stop/next-passages';
import { PassageTimeComponent } from '@core/schedules/stop/passage-row/passage-time.component';
import { StopDeparturesService } from '@core/schedules/stop/stop-departures.service';
import { OldTimesComponent } from '@core/schedules/timetable/old-times.component';

/** In a direction without a vehicle for this time, no further pages are asked for: they could go on for ever without one. */
const SOUGHT_MS = 7 * 24 * 3600_000;

interface PassagePage extends Page<LaterPassage> {
  /** Start of the next page, null after the last one. */
  next: string | null;
  /** Time of loading, such as "17:42". */
  loadedAt: string;
}

/** Sheet with the later departures of a line at a stop: a tab for each direction, and groups by day and two-hour slot. */
@Component({
  selector: 'app-more-detail-stop',
  imports: [
    DsTabsComponent,
    IconComponent,
    IonContent,
    LineBadgeComponent,
    LoadedComponent,
    ModalComponent,
    OldTimesComponent,
    PassageTimeComponent,
    TranslatePipe,
  ],
  templateUrl: './more-detail-stop.component.html',
  styleUrl: './more-detail-stop.component.scss',
})
export class MoreDetailStopComponent {
  private readonly stopDepartures = inject(StopDeparturesService);
  private readonly pages = inject(PagesService);
  private readonly sheet = thisSheet();
  private readonly i18n = inject(I18nService);
  private readonly passageTime = inject(FilterPassagePipe);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly line = input.required<Pick<LineAtStop, 'id' | 'name' | 'textColor' | 'code' | 'color'>>();
  readonly stop = input.required<StopPlace>();
  readonly titleColor = input('var(--yd-white)');

  protected readonly iconEnum = IconEnum;
  /**
   * Departures page by page. Each page begins after the last departure of the one before; an empty page is the last. An update
   * loads only the first page: on a slow connection, all of them would take longer than the time until the next update.
   */
  private readonly later: Paged<LaterPassage, PassagePage> = paged(
    () => ({ stopId: this.stop().id ?? '', lineId: this.line().id }),
    async (number, { stopId, lineId }, former?: PassagePage) => {
      const standing = this.later.value()?.[number];
      if (former && standing?.next) return goOn(former, standing);
      if (!former) this.markAsked();
      const found = await this.stopDepartures.getLater(stopId, lineId, former?.next ?? localNow().toISO());
      if (!found) return null;
      const next = findNextPageStart(found);
      const rows = found.filter((passage) => !hasLeft(passage));
      return { rows, next, hasMore: !!next, loadedAt: localNow().toFormat('HH:mm') };
    },
  );
  private readonly markAsked = keepFresh(
    () => true,
    () => this.later.refresh(),
  );
  /**
   * A tab for each direction on the first page. Directions stay after their last departure of the day, so that no tab disappears.
   */
  protected readonly tabs = linkedSignal<LaterPassage[], TabDefinition[]>({
    source: () => this.later.value()?.[0]?.rows ?? [],
    computation: (page, former) => joinTabs(former?.value ?? [], page),
  });
  private readonly inDirection = computed(() => {
    const direction = this.tabs().find(({ active }) => active)?.text;
    return this.later.items().filter(({ route }) => route.direction.name === direction);
  });
  private readonly toCome = computed(() => {
    this.tick();
    return this.inDirection().filter((passage) => !hasLeft(passage));
  });
  private readonly isSought = computed(() => {
    const last = this.toCome().at(-1)?.stopDateTime.arrival.rtDateTime;
    const next = this.later.value()?.at(-1)?.next;
    return Date.parse(next ?? '') - (last ? Date.parse(last) : Date.now()) < SOUGHT_MS;
  });
  protected readonly passages = {
    ...untilRunOut(this.later, () => this.inDirection().length > 0 && !this.toCome().length),
    hasMore: computed(() => this.later.hasMore() && this.isSought()),
  };
  protected readonly currentPassages = computed(() => groupPassages([], findTimeSlots(this.toCome())));

  protected async openLine({ route: { line, direction }, stopDateTime }: LaterPassage): Promise<void> {
    const stopInfos: StopInfos = { stopPoint: this.stop(), stopTime: stopDateTime.arrival.baseDateTime, direction };
    await this.sheet.close();
    await this.pages.open(lineLink, { line, stopInfos });
  }

  protected describe({ stopDateTime }: LaterPassage): string {
    this.tick();
    const time = this.passageTime.transform(stopDateTime.arrival.rtDateTime, PassageFormat.SPEAKABLE);
    return `${this.i18n.instant('aria.stop.passageAt')} - ${time}`;
  }
}

/** Returns a page that is already loaded, without the departures that are on the updated page before it. */
function goOn(former: PassagePage, standing: PassagePage): PassagePage {
  const start = Date.parse(former.next ?? '');
  const rows = standing.rows.filter(({ stopDateTime }) => Date.parse(stopDateTime.arrival.rtDateTime ?? '') >= start);
  return rows.length ? { ...standing, rows } : { ...former, rows };
}

function joinTabs(tabs: TabDefinition[], page: LaterPassage[]): TabDefinition[] {
  const names = new Set([...tabs.map(({ text }) => text), ...page.map(({ route }) => route.direction.name)]);
  return [...names].map((name, index) => tabs[index] ?? createTab(index, name, index === 0));
}
