/*
 * Shows state that lives in the injected services, and passes the passenger's changes on to them.
 * Swapped ends, a new time, chosen options or a picked mode are first written to the service that
 * holds them; the component emits after that, so that a listener which searches again finds the
 * new values. Texts flow from the ends into the form. A letter typed there doesn't change an end,
 * but goes out with the request to open the search.
 */
import { Component, computed, effect, inject, input, output } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { DatetimeRepresents } from '@core/api/schema.generated';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { InputItineraryComponent } from '@core/design/inputs/text/input-itinerary.component';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { DateService } from '@core/journeys/planner-panel/date/date.service';
import { CALENDAR } from '@core/journeys/planner-panel/date/itinerary-calendar.sheet';
import { JourneySearchService } from '@core/journeys/planner-panel/journey-search.service';
import { ModeTabsComponent } from '@core/journeys/planner-panel/modes/mode-tabs.component';
import { ModesService } from '@core/journeys/planner-panel/modes/modes.service';
import { OPTIONS } from '@core/journeys/planner-panel/options/itinerary-filter.sheet';
import { shortNameOf } from '@core/journeys/planner-panel/search/split-label';
import { TripEndsService, type TripEnd } from '@core/journeys/planner-panel/trip-ends.service';
import { TranslatePipe } from '@ngx-translate/core';

/** The header of the planner: both ends of the trip, and its time. Above the map it is lower, and also has options and modes. */
@Component({
  selector: 'app-header',
  imports: [IconComponent, InputItineraryComponent, ModeTabsComponent, TranslatePipe],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  host: { '[class.with-map]': 'withMap()' },
})
export class HeaderComponent {
  private readonly ends = inject(TripEndsService);
  private readonly search = inject(JourneySearchService);
  private readonly modes = inject(ModesService);
  private readonly config = inject(ConfigService);
  private readonly modals = inject(ModalService);
  private readonly dates = inject(DateService);

  readonly withMap = input(false);

  /** Emits when the ends, the time, an option or a mode has changed, so that journeys are searched again. */
  readonly callbackJourney = output();
  readonly focusSearchInput = output<{ end: TripEnd; letters: string }>();
  readonly callbackCloseIti = output();

  protected readonly iconEnum = IconEnum;
  protected readonly zibo = this.config.getConfig('global.image.zibo').ZIBO_ITI_TITLE;
  protected readonly paramsIti = this.search.paramsIti;
  protected readonly hasOptions = this.search.hasOptions;
  protected readonly itineraryForm = new FormGroup({
    departure: new FormControl('', { nonNullable: true }),
    arrival: new FormControl('', { nonNullable: true }),
  });
  /**
   * The constant types of the ends let them serve as keys of the form's controls. An end without a
   * place is not a position.
   */
  protected readonly fields = computed(() =>
    [
      { end: 'departure' as const, place: this.ends.departureAddress() },
      { end: 'arrival' as const, place: this.ends.arrivalAddress() },
    ].map(({ end, place }) => ({
      end,
      text: shortNameOf(place),
      isPosition: place?.type === AddressMapType.Position,
    })),
  );

  /**
   * Read once, when the header is created, whereas the tabs below follow their service.
   */
  private readonly showMobilityFilters = this.config.getConfig('global.show_mobility_filters');
  /**
   * Modes appear above the map if the configuration allows them and there are more than two: with
   * two tabs the list is empty, with three all three are shown.
   */
  protected readonly shownTabs = computed(() => {
    const isShown = this.withMap() && this.showMobilityFilters && this.modes.tabs().length > 2;
    return isShown ? this.modes.tabs() : [];
  });

  constructor() {
    // Writes both fields again whenever either end changes, which also replaces what was typed
    // into them.
    effect(() => {
      for (const { end, text } of this.fields()) this.itineraryForm.controls[end].setValue(text);
    });
  }

  /** Opens the search for an end. A letter that was typed into its field is the first one of the search. */
  protected focusToSearch(end: TripEnd, letters?: string | null): void {
    this.focusSearchInput.emit({ end, letters: letters ?? '' });
  }

  protected changeDirectionCallbacks(): void {
    this.ends.inversePoints();
    this.callbackJourney.emit();
  }

  protected openModalCalendar(): void {
    // The sheet opens with the time and type of the current search. Its choice comes back through
    // the callback, so the promise of the sheet isn't awaited.
    const { dateFromCalendar: defaultDate, calendarTypeOption: typeDate } = this.paramsIti();
    const callbackSelectDate = (type: DatetimeRepresents, date: string) => this.dateFilter(type, date);
    void this.modals.ask(CALENDAR, { callbackSelectDate, defaultDate, typeDate });
  }

  protected async openModalFilter(): Promise<void> {
    // Passes the signal itself rather than its value, so the sheet can follow changes of the
    // parameters.
    const { paramsIti } = this;
    const callbackFilterChose = (_: unknown, tabs: TabDefinition[]) => this.modes.chooseFilter(tabs);
    await this.modals.ask(OPTIONS, { paramsIti, callbackFilterChose, inputMobilityTabs: this.modes.tabs() });
    // Runs once the sheet has answered, whatever the answer was, so journeys are searched again
    // even if no option was changed.
    this.modes.chooseFilter();
    this.callbackJourney.emit();
  }

  protected returnCallBackTabs(tab: TabDefinition): void {
    // A disabled tab is neither picked nor does it start a search.
    if (tab.disabled) return;
    this.modes.pick(tab);
    this.callbackJourney.emit();
  }

  /**
   * The type that is stored may differ from the one chosen: an arrival at a time that has already
   * passed becomes a departure.
   */
  private dateFilter(type: DatetimeRepresents, date: string): void {
    this.search.manageParams(this.dates.dateFilter(type, date));
    this.callbackJourney.emit();
  }
}
