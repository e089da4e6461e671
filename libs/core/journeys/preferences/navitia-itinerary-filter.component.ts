/*
 * Edits the options of a search directly in the signal that the open planner passes in, so there
 * is no draft and nothing to undo. The marked tabs are computed from that signal, and each tap
 * writes back into it through `change`. The button only reports the current options and asks for a
 * new search.
 */
import { Component, computed, inject, input, output, type WritableSignal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { WALKING_SPEED_TABS } from '@core/journeys/planners/planner-tabs';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { ConfigService } from '@core/foundation/config/config.service';
import type { ItineraryParams } from '@core/journeys/planners/itinerary-params';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Form for the options of journeys by public transport and on foot. Each choice is kept at once, even if the sheet is closed
 * without its button.
 */
@Component({
  selector: 'app-navitia-itinerary-filter',
  imports: [DsButtonComponent, DsTabsCardingComponent, IconComponent, IonCheckbox, TranslatePipe],
  templateUrl: './navitia-itinerary-filter.component.html',
  styleUrls: ['./options.scss', './navitia-itinerary-filter.component.scss'],
})
export class NavitiaItineraryFilterComponent {
  private readonly config = inject(ConfigService);

  /** The options of the open planner, as its own signal: the form writes into it. */
  readonly paramsIti = input.required<WritableSignal<ItineraryParams>>();

  readonly parentCallbackFilterChose = output<ItineraryParams>();
  readonly callbackNavitiaJourney = output();

  protected readonly checkIcon = IconEnum.FAR.faCheckCircle;
  protected readonly hasSpeeds = this.config.getConfig('navitia.itinerary.display.walkingSpeed.filter');
  protected readonly hasWheelchair = this.config.getConfig('navitia.itinerary.display.wheelchair.filter');
  /**
   * The first call reads the input, the second the signal inside it. The form thus follows both a
   * change of the options and a replaced signal.
   */
  protected readonly params = computed(() => this.paramsIti()());
  /**
   * The active flag is derived from the options on each change, so the tabs can't disagree with
   * them.
   */
  protected readonly algorithms = computed(() =>
    this.config
      .getConfig('itinerary.params-itinerary.tabs')
      .map((tab) => ({ ...tab, active: tab.id === this.params().filter.id })),
  );
  /**
   * With a fast speed in the options only that tab is active, although the constant marks medium.
   */
  protected readonly speeds = computed(() =>
    WALKING_SPEED_TABS.map((tab) => ({ ...tab, active: tab.id === this.params().walkingSpeed.id })),
  );

  /**
   * Keeps the whole tab, not just its id. `manageGenericParams` later reads `filter.id` as the
   * algorithm.
   */
  protected callbackElement(filter: TabDefinition): void {
    this.change({ filter });
  }

  protected callbackSpeed(tabs: TabDefinition[]): void {
    const walkingSpeed = tabs.find(({ active }) => active);
    // If no tab is active, the previous speed stays, because the options need one.
    if (walkingSpeed) this.change({ walkingSpeed });
  }

  /**
   * Overwrites only the given fields, and does so in a new object, since the signal would ignore a
   * change inside the old one.
   */
  protected change(part: Partial<ItineraryParams>): void {
    this.paramsIti().update((params) => ({ ...params, ...part }));
  }

  protected choseAlgorithmMode(): void {
    // Emitted first: outputs call their listeners synchronously, so the parent has the options
    // before it is asked to search.
    this.parentCallbackFilterChose.emit(this.params());
    this.callbackNavitiaJourney.emit();
  }
}
