import { Component, computed, inject, input, linkedSignal } from '@angular/core';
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
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow } from '@core/foundation/language/local-time';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { paged, type Page } from '@core/foundation/loading/loaded.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { lineLink } from '@core/schedules/line/line-link';
import type { StopInfos } from '@core/schedules/line/shown-trip';
import { findNextPageStart, groupPassages, type LaterPassage } from '@core/schedules/stop/later-passages';
import type { LineAtStop } from '@core/schedules/stop/next-passages';
import { PassageTimeComponent } from '@core/schedules/stop/passage-row/passage-time.component';
import { StopDeparturesService } from '@core/schedules/stop/stop-departures.service';

interface PassagePage extends Page<LaterPassage> {
  /** From when on there may be more. */
  next: string | null;
}

/** A line's later departures at a stop: a tab for each direction, the days and their two-hour slots below one another. */
@Component({
  selector: 'app-more-detail-stop',
  imports: [
    DsTabsComponent,
    IconComponent,
    IonContent,
    LineBadgeComponent,
    LoadedComponent,
    ModalComponent,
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

  readonly line = input.required<Pick<LineAtStop, 'id' | 'name' | 'textColor' | 'code' | 'color'>>();
  readonly stop = input.required<StopPlace>();
  readonly titleColor = input('var(--yd-white)');

  protected readonly iconEnum = IconEnum;
  /** Each page goes on from the last vehicle of the one before, until one brings nothing more. */
  protected readonly passages = paged(
    () => ({ stopId: this.stop().id ?? '', lineId: this.line().id }),
    async (_, { stopId, lineId }, former?: PassagePage) => {
      const rows = await this.stopDepartures.getLater(stopId, lineId, former?.next ?? this.openedAt);
      const next = rows && findNextPageStart(rows);
      return rows && { rows, next, hasMore: !!next };
    },
  );
  private readonly firstPage = computed(() => this.passages.value()?.[0]);
  protected readonly tabs = linkedSignal(() => createTabs(this.firstPage()?.rows ?? []));
  protected readonly currentPassages = computed(() => {
    const direction = this.tabs().find(({ active }) => active)?.text;
    return groupPassages([], findTimeSlots(this.passages.items().filter(({ route }) => route.direction.name === direction)));
  });
  private readonly openedAt = localNow().toISO();

  protected async openLine({ route: { line, direction }, stopDateTime }: LaterPassage): Promise<void> {
    const stopInfos: StopInfos = { stopPoint: this.stop(), stopTime: stopDateTime.arrival.baseDateTime, direction };
    await this.sheet.close();
    await this.pages.open(lineLink, { line, stopInfos });
  }

  protected describe({ stopDateTime }: LaterPassage): string {
    const time = this.passageTime.transform(stopDateTime.arrival.rtDateTime, PassageFormat.SPEAKABLE);
    return `${this.i18n.instant('aria.stop.passageAt')} - ${time}`;
  }
}

/** Those of the first page. */
function createTabs(page: LaterPassage[]): TabDefinition[] {
  const directions = page.map(({ route }) => route.direction);
  return uniqueBy(directions, 'id').map(({ name }, index) => createTab(index, name, index === 0));
}
