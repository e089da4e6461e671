/*
 * Runs drawOnMap in a small component, with fakes for the map, the drawing service and the
 * ResizeObserver. The fakes store the listeners they are given in moveMap and changeHeight, so
 * that the test can itself report a movement or a new height and count the calls of fit that
 * follow.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Trip } from '@core/foundation/addresses/address-map';
import { JourneyDrawingService } from '@core/journeys/navigation/journey-drawing.service';
import type { ShownJourney } from '@core/journeys/results/shown-journey';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { drawOnMap } from './draw-on-map.base';

const journey = signal({} as ShownJourney);
const isFollowed = signal(false);
let changeHeight: () => void;
let moveMap: (event: { originalEvent?: object }) => void;

@Component({ template: '<div class="foot"></div>' })
class Planner {
  constructor() {
    const map = { on: (_: string, listen: typeof moveMap) => void (moveMap = listen) };
    const canvas = signal({ map } as unknown as QuenvoMapComponent);
    drawOnMap({ map: canvas, trip: signal({} as Trip), journey, isOpened: signal(false), isFollowed });
  }
}

it('fits the map to the journey when the cards change height, unless the passenger has moved the map', () => {
  const fit = vi.fn();
  const drawing = { fit, drawPoints: () => undefined, drawTheMap: () => undefined, tellDistance: () => undefined };
  TestBed.configureTestingModule({ providers: [{ provide: JourneyDrawingService, useValue: drawing }] });
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe = () => undefined;
      disconnect = () => undefined;
      constructor(tell: () => void) {
        changeHeight = tell;
      }
    },
  );
  const planner = TestBed.createComponent(Planner);
  planner.detectChanges();
  // Lets the change take effect and then forgets earlier calls, so that just the fits caused by
  // the new height are counted.
  const fitsAfter = (happen: () => unknown) => {
    happen();
    planner.detectChanges();
    fit.mockClear();
    changeHeight();
    return fit.mock.calls.length;
  };
  expect(fitsAfter(() => moveMap({}))).toBe(1);
  expect(fitsAfter(() => isFollowed.set(true))).toBe(0);
  expect(fitsAfter(() => isFollowed.set(false))).toBe(1);
  expect(fitsAfter(() => moveMap({ originalEvent: {} }))).toBe(0);
  // To the signal, a new object is another journey, even if both are empty. The effect therefore
  // runs again, and forgets that the passenger had moved the map.
  expect(fitsAfter(() => journey.set({} as ShownJourney))).toBe(1);
  vi.unstubAllGlobals();
});
