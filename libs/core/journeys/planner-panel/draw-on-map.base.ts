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
}

/** For the planner: at first the map shows both ends, then the way between them, in the room that the planner leaves. */
export function drawOnMap({ map, trip, journey, isOpened }: Planned): void {
  const drawing = inject(JourneyDrawingService);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  effect(() => {
    const [canvas, ends] = [map(), trip()];
    if (canvas && ends) untracked(() => void drawing.drawPoints(canvas, ends));
  });
  effect(() => {
    const [canvas, way] = [map(), journey()];
    if (canvas && way) untracked(() => void drawing.drawTheMap(canvas, way));
  });
  effect(() => {
    const [canvas, way] = [map(), isOpened() ? null : journey()];
    if (canvas) untracked(() => drawing.tellDistance(canvas, way));
  });
  // Once what lies over the map has its height.
  afterRenderEffect(() => {
    const [canvas, ends, way] = [map(), trip(), journey()];
    if (!canvas || !ends) return;
    const heightOf = (selector: string) => host.querySelector<HTMLElement>(selector)?.offsetHeight ?? 0;
    const covered = isOpened()
      ? { top: DETAIL_CHIP, bottom: heightOf('app-journey-sheet section') }
      : { top: heightOf('app-header'), bottom: heightOf('.foot') - ABOVE_CARDS };
    drawing.fit(canvas, way ?? ends, covered);
  });
}
