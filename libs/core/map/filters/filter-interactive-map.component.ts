/*
 * Lets the passenger choose lines and switch types of stations and places on or off, and treats
 * the two differently. Chosen lines stay in a signal of the sheet and reach the caller only
 * through `filter`, which closes the sheet and then calls `callbackFilter`. Types are switched in
 * the very records that came in through `poisList`, so closing the sheet doesn't undo them.
 * Signals can't see a change inside a record, so `activeTypes` is set anew after each switch, and
 * `isActive` and `allAreActive` read it.
 */
import { Component, computed, inject, input, linkedSignal, type OnInit } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { ListComponent } from '@core/design/lists/list.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { activeId } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { uniqueBy } from '@core/foundation/lists/list-operations';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { PoiCategoryConfig } from '@core/foundation/points-of-interest/poi-category-config';
import { SchedulesSelectableList } from '@core/schedules/lists/schedules-selectable-list.base';
import type { Line } from '@core/schedules/timetable/line';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';

/** How many lines the map can show. More couldn't be told apart. */
const MAX_LINES = 3;

/** The sheet in which the passenger chooses what the map shows: lines, and types of stations and places. */
@Component({
  selector: 'app-filter-interactive-map',
  imports: [
    DsButtonComponent,
    DsTabsComponent,
    FormInputComponent,
    IconComponent,
    IonCheckbox,
    LineBadgeComponent,
    ListComponent,
    LoadedComponent,
    ModalComponent,
    PlaceNamePipe,
    TranslatePipe,
  ],
  templateUrl: './filter-interactive-map.component.html',
  styleUrls: ['./type-cards.scss', './filter-interactive-map.component.scss'],
})
export class FilterInteractiveMapComponent extends SchedulesSelectableList implements OnInit {
  private readonly sheet = thisSheet();
  private readonly i18n = inject(I18nService);
  private readonly configuredTabs = inject(ConfigService).getConfig('map.tabs.items');

  readonly linesSelected = input<Line[]>([]);
  readonly poisList = input<PoiCategoryConfig[]>([]);
  readonly titleColor = input('var(--yd-white)');
  readonly callbackFilter = input<(lines: Line[]) => unknown>();

  protected readonly iconEnum = IconEnum;
  /** The chosen lines, in the order in which they were chosen. */
  protected readonly linesSelectedModal = linkedSignal(() => this.linesSelected());
  /**
   * With three lines chosen this is true, and unchecking one makes it false again. It also holds
   * if the caller passes in more lines than the limit.
   */
  protected readonly limitCheckedLines = computed(() => this.linesSelectedModal().length >= MAX_LINES);
  protected readonly lines = computed(() => this.elements.items() as Line[]);

  private readonly types = computed(() => uniqueBy(this.poisList(), 'id').filter(({ error }) => !error));
  private readonly activeTypes = linkedSignal(() => this.types().filter(({ active }) => active));
  /**
   * Leaves out the mobility tab if no type is of that kind. Other tabs stay even without types.
   * The list is built again from the configured tabs when `types` changes.
   */
  protected readonly tabsFilter = linkedSignal(() => {
    const hasStations = this.types().some(({ type }) => type === 'mobility');
    return this.configuredTabs.filter(({ id }) => id !== 'mobility' || hasStations);
  });
  protected readonly tab = computed(() => activeId(this.tabsFilter()));
  protected readonly shownTypes = computed(() => this.types().filter(({ type }) => type === this.tab()));
  /**
   * Also true for a tab without types, since `every` holds for an empty list. `clickAllMobilities`
   * then has nothing to switch.
   */
  protected readonly allAreActive = computed(() => this.shownTypes().every((type) => this.isActive(type)));

  ngOnInit(): Promise<void> {
    return this.filterList([]);
  }

  /**
   * Compares ids, so a line that was loaded again as a new object still counts as chosen.
   */
  protected readonly isSelectedElement = ({ id }: Line): boolean => this.linesSelectedModal().some((line) => line.id === id);

  protected toggleOneLineChecked(line: Line): void {
    this.linesSelectedModal.update((chosen) =>
      this.isSelectedElement(line) ? chosen.filter(({ id }) => id !== line.id) : [...chosen, line],
    );
  }

  /**
   * Compares by identity, so it needs the records of `types` themselves: a copy with the same id
   * would count as inactive.
   */
  protected readonly isActive = (type: PoiCategoryConfig): boolean => this.activeTypes().includes(type);

  /** Switches a type on or off. The map and other pages share these records, and show the change at once. */
  protected clickOneFilterCarding(type: PoiCategoryConfig): void {
    type.active = !type.active;
    this.activeTypes.set(this.types().filter(({ active }) => active));
  }

  protected clickAllMobilities(): void {
    // Read once before the loop, because each switch can change `allAreActive`. With two of three
    // shown types active, this is true and only the third is switched. With all three active, it
    // is false and all are switched off.
    const isWanted = !this.allAreActive();
    for (const type of this.shownTypes()) if (type.active !== isWanted) this.clickOneFilterCarding(type);
  }

  /** Returns the name of a type. A mobility service may have another name, given by a translation key. */
  protected nameOf({ type, text = '' }: PoiCategoryConfig): string {
    // For a mobility type with the text "Tram", the key to find is "quenvo.core.Tram.title".
    return type === 'mobility' ? this.i18n.instant(this.i18n.findKey(`quenvo.core.${text}.title`, text)) : text;
  }

  protected closeModal(): Promise<void> {
    return this.sheet.close();
  }

  protected async filter(): Promise<void> {
    await this.closeModal();
    this.callbackFilter()?.(this.linesSelectedModal());
  }
}
