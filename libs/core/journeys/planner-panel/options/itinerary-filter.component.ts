import { Component, input, linkedSignal, type WritableSignal } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { SourcesEnum } from '@core/foundation/network/services';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';
import { ModeTabsComponent } from '@core/journeys/planner-panel/modes/mode-tabs.component';
import { GeoveloItineraryFilterComponent } from '@core/journeys/preferences/geovelo-itinerary-filter.component';
import { KarosItineraryFilterComponent } from '@core/journeys/preferences/karos-itinerary-filter.component';
import { NavitiaItineraryFilterComponent } from '@core/journeys/preferences/navitia-itinerary-filter.component';
import { TranslatePipe } from '@ngx-translate/core';
import { isExclusive } from '@core/journeys/planner-panel/modes/mode-filter';

/** Sheet with the modes of travel and the options of their planner. The modes count only once they are confirmed. */
@Component({
  selector: 'app-itinerary-filter',
  imports: [
    GeoveloItineraryFilterComponent,
    KarosItineraryFilterComponent,
    ModalComponent,
    ModeTabsComponent,
    NavitiaItineraryFilterComponent,
    TranslatePipe,
  ],
  templateUrl: './itinerary-filter.component.html',
  styleUrl: './itinerary-filter.component.scss',
})
export class ItineraryFilterComponent {
  private readonly sheet = thisSheet();

  readonly callbackFilterChose = input.required<(params: ItineraryParams | null, tabs: TabDefinition[]) => unknown>();
  readonly paramsIti = input.required<WritableSignal<ItineraryParams>>();
  readonly inputMobilityTabs = input.required<TabDefinition[]>();

  protected readonly sources = SourcesEnum;
  protected readonly mobilityTabs = linkedSignal(() => this.inputMobilityTabs());
  protected readonly activeTab = linkedSignal(() => activeId(this.inputMobilityTabs()));

  protected callBackChange({ id }: TabDefinition): void {
    this.activeTab.set(id);
    this.mobilityTabs.update((tabs) =>
      tabs.map((tab) => {
        if (tab.id === id) return { ...tab, active: isExclusive(id) || !tab.active };
        return { ...tab, active: tab.active && !isExclusive(id) && !isExclusive(tab.id) };
      }),
    );
  }

  /** Closes the sheet; `notify` confirms the chosen modes. The forms for bikes and car pools have already saved their options. */
  protected async closeModal(notify = false): Promise<void> {
    if (notify) this.callbackFilterChose()(null, this.mobilityTabs());
    await this.sheet.close();
  }
}
