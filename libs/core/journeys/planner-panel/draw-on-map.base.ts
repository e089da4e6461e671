import { afterRenderEffect, effect, ElementRef, inject, untracked, type Signal } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { JourneyDrawingService } from '@core/journeys/navigation/journey-drawing.service';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';

/** Pixels at the top of the map that are covered while a journey is open, by the button with its emission. */
const DETAIL_CHIP = 60;
/** Free pixels above the journeys' cards, within the element that holds them. */
const ABOVE_CARDS = 20;

interface Planned {
  map: Signal<QuenvoMapComponent | null>;
  trip: Signal<Trip | undefined>;
  /** The open journey, or the one in the middle of the carousel. */
  journey: Signal<ShownJourney | null>;
  isOpened: Signal<boolean>;
  /** Whether the map follows the passenger. */
  isFollowed: Signal<boolean>;
}

/**
 * Draws the planner's trip: first its two ends, then the journey between them. The map is moved so that all of it lies in the
 * part that the planner leaves free.
 */
export function drawOnMap({ map, trip, journey, isOpened, isFollowed }: Planned): void {
  const drawing = inject(JourneyDrawingService);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  effect(() => {
    const [canvas, ends] = [map(), trip()];
    if (canvas && ends) untracked(() => void drawing.drawPoints(canvas, ends));
  });
  // Depends on the ends too: drawing them empties the map, so the journey has to be drawn again.
  effect(() => {
    const [canvas, ends, way] = [map(), trip(), journey()];
    if (canvas && ends && way) untracked(() => void drawing.drawTheMap(canvas, way));
  });
  effect(() => {
    const [canvas, way] = [map(), isOpened() ? null : journey()];
    if (canvas) untracked(() => drawing.tellDistance(canvas, way));
  });
  // Moves the map again whenever something that covers it changes its height, but not after the passenger has moved the map.
  afterRenderEffect((onCleanup) => {
    const [canvas, ends, way] = [map(), trip(), journey()];
    if (!canvas || !ends) return;
    const find = (selector: string) => host.querySelector<HTMLElement>(selector);
    const [above, below] = isOpened() ? [null, find('app-journey-sheet section')] : [find('app-header'), find('.foot')];
    let isMoved = false;
    const moves = canvas.map?.on('movestart', ({ originalEvent }) => (isMoved ||= !!originalEvent));
    const heights = new ResizeObserver(() => {
      if (isMoved || isFollowed()) return;
      const bottom = (below?.offsetHeight ?? 0) - (above ? ABOVE_CARDS : 0);
      drawing.fit(canvas, way ?? ends, { top: above?.offsetHeight ?? DETAIL_CHIP, bottom });
    });
    for (const cover of [above, below]) if (cover) heights.observe(cover);
    onCleanup(() => {
      heights.disconnect();
      moves?.unsubscribe();
    });
  });
}
