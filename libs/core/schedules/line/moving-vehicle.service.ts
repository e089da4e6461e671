import { computed, DestroyRef, effect, inject, Service, signal, untracked } from '@angular/core';
import { DataFreshness } from '@core/api/schema.generated';
import { LineTripsService } from './line-trips.service';
import { findCurrentStop, vehicleOffset } from './vehicle-place';

/** Delay until the vehicle appears: first the times of a new trip slide in. */
const START_AFTER_MS = 250;
const STEP_MS = 1000;

/** Moves the vehicle of the shown trip along the line, while the page is open. */
@Service({ autoProvided: false })
export class MovingVehicleService {
  private readonly trips = inject(LineTripsService);

  /** Distance from the first stop, in rows. Null while the vehicle isn't on its way. */
  readonly offset = signal<number | null>(null);
  /** Whether at least one time of the trip is live. */
  readonly isLive = computed(() => {
    const trip = this.trips.activeIndexSlide();
    return this.trips.currentTrip().some(({ dateTimes }) => dateTimes[trip]?.arrival.dataFreshness === DataFreshness.REALTIME);
  });
  private start?: ReturnType<typeof setTimeout>;
  private loop?: ReturnType<typeof setInterval>;

  constructor() {
    effect(() => {
      const isShown = !!this.trips.shown();
      untracked(() => (isShown ? this.startIntervalToMoveBus() : this.stop()));
    });
    inject(DestroyRef).onDestroy(() => this.stop());
  }

  startIntervalToMoveBus(): void {
    this.stop();
    this.start = setTimeout(() => {
      this.calculPositionAndAnimationOfBus();
      this.loop = setInterval(() => this.calculPositionAndAnimationOfBus(), STEP_MS);
    }, START_AFTER_MS);
  }

  stop(): void {
    clearTimeout(this.start);
    clearInterval(this.loop);
    this.offset.set(null);
  }

  private calculPositionAndAnimationOfBus(): void {
    const currentStop = findCurrentStop(this.trips.currentTrip(), this.trips.activeIndexSlide());
    this.offset.set(currentStop && vehicleOffset(currentStop));
  }
}
