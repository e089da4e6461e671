/*
 * Lets the passenger choose one means of transport and reports it to the caller's callback. A tap
 * on a chip only stores its id; filter() then closes the sheet and passes the id on. Closing
 * through closeModal() alone reports nothing.
 */
import { Component, input, linkedSignal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { FilterCardingComponent } from '@core/design/cards/filter-carding.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';
import { ALL_MODES } from './schedules-selectable-list.base';

/** Number of chips in a row. */
const PER_ROW = 3;

/** Sheet to filter by means of transport. */
@Component({
  selector: 'app-filter-list',
  imports: [DsButtonComponent, DsButtonLightComponent, FilterCardingComponent, ModalComponent, TranslatePipe],
  templateUrl: './filter-list.component.html',
  styleUrl: './filter-list.component.scss',
})
export class FilterListComponent {
  private readonly sheet = thisSheet();

  readonly filterList = input<TabDefinition[]>([]);
  /** Called with the chosen mode, or with nothing if no chip was tapped. */
  readonly callbackFilter = input<(filterId?: string) => unknown>();

  /**
   * A writable copy, so that a reset can change the chips. It returns to the input's value
   * whenever the input changes.
   */
  protected readonly filters = linkedSignal(() => this.filterList());
  private filterBy?: string;

  /**
   * A later tap replaces the earlier choice, so one mode at most is reported.
   */
  returnCallBackFiltersTabs(filterId: TabDefinition['id']): void {
    this.filterBy = String(filterId);
  }

  /**
   * Counts as a choice: filter() then passes ALL_MODES, not undefined. The chips are copied, so
   * the caller's objects keep their active flags.
   */
  filterReset(): void {
    this.filterBy = ALL_MODES;
    this.filters.set(this.filterList().map((filter) => ({ ...filter, active: filter.id === ALL_MODES })));
  }

  closeModal(): Promise<void> {
    return this.sheet.close();
  }

  async filter(): Promise<void> {
    // The callback has to wait until the sheet is closed, and isn't called if closing fails.
    await this.closeModal();
    this.callbackFilter()?.(this.filterBy);
  }

  protected heightOfChips(): number {
    // A fourth chip begins a second row, which needs more height.
    return this.filters().length > PER_ROW ? 120 : 100;
  }
}
