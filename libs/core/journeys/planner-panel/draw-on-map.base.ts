import { afterRenderEffect, effect, ElementRef, inject, untracked, type Signal } from '@angular/core';
import type { Trip } from '@core/foundation/addresses/address-map';
import { JourneyDrawingService } from '@core/journeys/navigation/journey-drawing.service';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';

/** Pixels below which the opened journey leaves the map free. */
const DETAIL_CHIP = 60;
/** The journeys' cards begin so far below the edge of their place. */
const ABOVE_CARDS = 20;

interface Planned {
  map: Signal<QuenvoMapComponent | null>;
  trip: Signal<Trip | undefined>;
  /** The one in the middle. */
  journey: Signal<ShownJourney | null>;
  isOpened: Signal<boolean>;
  /** The camera follows the passenger. */
  isFollowed: Signal<boolean>;
}

/** For the planner: at first the map shows both ends, then the way between them, in the room that the planner leaves. */
export function drawOnMap({ map, trip, journey, isOpened, isFollowed }: Planned): void {
  const drawing = inject(JourneyDrawingService);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  effect(() => {
    const [canvas, ends] = [map(), trip()];
    if (canvas && ends) untracked(() => void drawing.drawPoints(canvas, ends));
  });
  // Again after the ends, which are drawn on an empty map.
  effect(() => {
    const [canvas, ends, way] = [map(), trip(), journey()];
    if (canvas && ends && way) untracked(() => void drawing.drawTheMap(canvas, way));
  });
  effect(() => {
    const [canvas, way] = [map(), isOpened() ? null : journey()];
    if (canvas) untracked(() => drawing.tellDistance(canvas, way));
  });
  // Again whenever what lies over the map changes its height, until the passenger moves the map.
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
