/*
 * Prepares one journey for its card: a chain of links to draw, the same chain in words for screen
 * readers, and texts and colours that depend on the configuration. The chain is computed from the
 * itinerary, and the words from the chain, so both follow a new journey. A request for details is
 * reported to analytics and then passed to the parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { findModePicture } from '@core/design/icons/picture-icons';
import { BubbleComponent } from '@core/design/lines/bubble.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import type { ChosenTab } from '@core/journeys/planners/itinerary-params';
import type { Journey } from '@core/journeys/planners/planned-journey';
import { TranslatePipe } from '@ngx-translate/core';
import { chainOf, isWalkOnly, type ChainLink } from './journey-chain';
import { JourneyTimesComponent } from './journey-times.component';
import type { Shown } from './shown-journey';

/** The card of a journey by public transport or shared bike, or on foot. */
@Component({
  selector: 'app-navitia-itinerary',
  imports: [BubbleComponent, DsButtonComponent, IconComponent, JourneyTimesComponent, TranslatePipe],
  templateUrl: './navitia-itinerary.component.html',
  styleUrls: ['./journey-card.scss', './navitia-itinerary.component.scss'],
  host: { '[class.is-fastest]': 'first()' },
})
export class NavitiaItineraryComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);

  readonly itinerary = input.required<Shown<Journey>>();
  /** The chosen sort. Its name shows on the card of the best journey, such as "Le + rapide". */
  readonly optionsIti = input<ChosenTab | null>();
  /**
   * Decides alone about the class is-fastest; the journey's own type isn't looked at.
   */
  readonly first = input(false);

  readonly callbackShowDetailItinerary = output<Shown<Journey>>();

  protected readonly iconEnum = IconEnum;
  /**
   * Fields are set from top to bottom, so config must stay above the fields that read it. The
   * settings are read once for each card, not again later.
   */
  protected readonly hasWalkText = this.config.getConfig('navitia.itinerary.display.walk.text');
  protected readonly hasOnDemandText = this.config.getConfig('itinerary.TAD.text.show');
  protected readonly buttonColors = this.config.getConfig('navitia.itinerary.display.button.primary')
    ? { text: 'var(--yd-white)', background: 'var(--yd-itinerary-step-button)' }
    : { text: 'var(--yd-black)', background: 'var(--yd-secondary)' };
  protected readonly isWalkOnly = isWalkOnly;
  protected readonly findPicture = findModePicture;
  /**
   * Kept as a computed value because the wording below needs it too. A journey on foot gives no
   * names there, whether its chain has a walk or is empty after a short one, and so falls back to
   * the text for walking.
   */
  protected readonly chain = computed(() => chainOf(this.itinerary()));
  /** The rides of the journey, for screen readers: "Ligne C3, Funiculaire". */
  protected readonly way = computed(
    () =>
      this.chain()
        .flatMap((link) => this.nameOf(link) ?? [])
        .join(', ') || this.say('WALK'),
  );

  private say(mode: string): string {
    return this.i18n.instant(`mobilityType.${mode}`);
  }

  /** Returns the translation key of a ride's mode, or the planner's own name. */
  protected modeOf({ commercialMode, label }: { commercialMode: string | null; label: string | null }): string {
    return this.i18n.findKey(`mobilityType.${commercialMode}`, commercialMode ?? label);
  }

  /**
   * Names one link for screen readers. A walk gives null, which the caller drops, so "line walk
   * bike" is read as two names.
   */
  private nameOf(link: ChainLink): string | null | undefined {
    // chainOf uses the kind 'line' just for rides with a code, so the text doesn't end after the
    // word.
    if (link.kind === 'line') return `${this.i18n.instant('other.line')} ${link.ride.code}`;
    // The ride's own label goes first. An empty one counts as missing, and the mode is translated
    // instead.
    if (link.kind === 'mode') return link.ride.label || this.i18n.instant(this.modeOf(link.ride));
    if (link.kind === 'onDemand') return this.say('FLEX');
    return link.kind === 'bike' ? this.say('BSS') : null;
  }

  protected showDetailItinerary(journey: Shown<Journey>): void {
    // Analytics gets these three display values, not the whole journey with its places.
    const { departureTime, arrivalTime, distance } = journey;
    const event = AnalyticsEvents.ITINERARY.CLICK_ITINERARY_OPEN_DETAIL;
    // The event isn't waited for, so the details open without delay from it.
    void this.analytics.sendEvent(event, { departureTime, arrivalTime, distance });
    this.callbackShowDetailItinerary.emit(journey);
  }
}
