import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { ActionBarComponent } from '@core/design/frames/action-bar.component';
import { formatWeight } from '@core/design/display/weight-converter.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapType, type Trip } from '@core/foundation/addresses/address-map';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { CARBON_IMPACT, type CarbonFootprints } from '@core/journeys/carbon/carbon-impact.sheet';
import type { JourneyDisplay } from '@core/journeys/results/shown-journey';
import { mapLink } from '@core/map/map-page/map-link';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import { Platform } from '@ionic/angular/platform';
import { TranslatePipe } from '@ngx-translate/core';

/** Priority of this panel for the phone's back button: an open sheet has a higher one, so it closes first. */
const BELOW_SHEETS = 50;

interface Opened extends JourneyDisplay {
  from: { label?: string | null };
  to: { label?: string | null };
}

/**
 * The frame of an open journey, over the lower part of the map: its times, its emission and its steps. The steps are the content.
 * Elements with the attribute `departure`, `arrival`, `notice`, `price` or `action` go to places of their own.
 */
@Component({
  selector: 'app-journey-sheet',
  imports: [ActionBarComponent, IconComponent, TranslatePipe],
  templateUrl: './journey-sheet.component.html',
  styleUrl: './journey-sheet.component.scss',
  host: { '(keydown.escape)': 'closed.emit()' },
})
export class JourneySheetComponent {
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly star = inject(FavoriteStarService);
  private readonly analytics = inject(AnalyticsService);

  readonly journey = input.required<Opened>();
  /** Translation key of the text above the duration. */
  readonly label = input.required<string>();
  /** The two ends as the passenger has chosen them. They identify the trip among the favourites. */
  readonly trip = input.required<Trip>();
  /** In grams. */
  readonly carboneFootPrint = input(0);
  readonly carboneFootPrintByCar = input(0);
  readonly carboneFootPrintSaved = input(0);
  /** The emission of the journey, as text with its unit. */
  readonly weight = input.required<string>();

  readonly closed = output();

  protected readonly iconEnum = IconEnum;
  protected readonly savedWeight = computed(() => formatWeight(this.carboneFootPrintSaved()));
  protected readonly isFavorite = computed(() => this.star.isFavorite(this.trip(), AddressMapType.Itinerary));

  private readonly panel = viewChild.required<ElementRef<HTMLElement>>('panel');

  constructor() {
    const opener = document.activeElement as HTMLElement | null;
    afterNextRender(() => this.panel().nativeElement.focus({ preventScroll: true }));
    const backButton = inject(Platform).backButton.subscribeWithPriority(BELOW_SHEETS, () => {
      // The map's page is open already, so it is reloaded to close the planner.
      void this.pages.open(mapLink, { reset: true }, { onSameUrlNavigation: 'reload' });
    });
    inject(DestroyRef).onDestroy(() => {
      backButton.unsubscribe();
      // The element that opened the journey is inert until the closed journey is gone from the screen. Only then can it get the
      // focus.
      queueMicrotask(() => opener?.focus({ preventScroll: true }));
    });
  }

  protected async openModalCarbonImpact(): Promise<void> {
    const footprints: CarbonFootprints = {
      carbonFootPrint: this.carboneFootPrint(),
      carbonFootPrintByCar: this.carboneFootPrintByCar(),
    };
    await this.modals.ask(CARBON_IMPACT, footprints);
  }

  protected async callbackToggleFavorite(): Promise<void> {
    void this.analytics.sendEvent(AnalyticsEvents.ITINERARY.CLICK_ITINERARY_TOGGLE_FAVORITE);
    await this.star.toggle(this.trip(), AddressMapType.Itinerary);
  }
}
