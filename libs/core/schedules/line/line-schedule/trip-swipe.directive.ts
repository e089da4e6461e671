/*
 * Turns a sideways drag on the host element into one output event. The gesture is created after
 * the first render and destroyed with the directive; its start and move handlers share a flag that
 * blocks further events until the next touch.
 */
import { afterNextRender, DestroyRef, Directive, ElementRef, inject, output } from '@angular/core';
import { GestureController } from '@ionic/angular/gesture-controller';
import type { Side } from '@core/schedules/line/trip-slots';

const FAR_PX = 60;

/** Emits the side of the trip that a horizontal swipe asks for, once per touch. */
@Directive({ selector: '[appTripSwipe]', host: { style: 'touch-action: pan-y' } })
export class TripSwipeDirective {
  readonly swiped = output<Side>({ alias: 'appTripSwipe' });

  constructor() {
    const gestures = inject(GestureController);
    const { nativeElement: el } = inject<ElementRef<HTMLElement>>(ElementRef);
    const destroyRef = inject(DestroyRef);
    let hasTurned = false;
    afterNextRender(() => {
      const gesture = gestures.create({
        el,
        gestureName: 'turn-trip',
        gesturePriority: 32,
        direction: 'x',
        threshold: 1,
        onStart: () => void (hasTurned = false),
        onMove: ({ deltaX, deltaY, event }) => {
          // A drag of 61 px to the left gives 'next' while the finger is still down; 60 px is too
          // short, and 61 px up or down blocks it.
          if (hasTurned || Math.abs(deltaX) <= FAR_PX || Math.abs(deltaY) > FAR_PX) return;
          hasTurned = true;
          event.stopPropagation();
          this.swiped.emit(deltaX > 0 ? 'previous' : 'next');
        },
      });
      gesture.enable();
      destroyRef.onDestroy(() => gesture.destroy());
    });
  }
}
