import { Service } from '@angular/core';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import { findSegment, prepareTrips, type Trajectory } from './trajectory';

export type VehicleMap = Pick<QuenvoMapComponent, 'addItem' | 'movePoint' | 'removeLayerSource'>;

interface VehicleLine {
  id: string;
  color: string;
  commercialMode: { id: string };
}

interface MovingVehicle {
  /** Id of the vehicle's layer. */
  id: string;
  trajectory: Trajectory;
  /** Index of the stop that the vehicle has left. */
  currentIndex: number;
  lineSection: number[][];
  /** Time of the first frame between these two stops. */
  startTime?: number;
  currentDuration: number;
}

const STARTS_AFTER_MS = 1000;
/** Duration between two stops that have the same time. */
const LEAP_MS = 100;
const PICTURES = 'assets/images/map';

/** Moves vehicles along their lines from stop to stop, by the timetable. */
@Service()
export class MoveBusService {
  /** Kept for future editions; none uses it. */
  readonly prepareTrips = prepareTrips;

  private map?: VehicleMap;
  private busMoving: { lineId: string; movingAnimations: MovingVehicle[] }[] = [];
  private timer?: ReturnType<typeof setTimeout>;
  private frame?: number;

  /** Draws the vehicles that are under way. Kept for future editions; none uses it. */
  async prepareMoveBus(map: VehicleMap, trajectories: Trajectory[], { id, color, commercialMode }: VehicleLine): Promise<void> {
    this.map ??= map;
    const mode = commercialMode.id.toLowerCase();
    const now = Date.now() / 1000;
    const vehicles = trajectories.map(async (trajectory, number) => {
      const segment = findSegment(trajectory, now);
      if (segment < 0) return [];
      const vehicle = { id: `bus_${id}_${number}`, trajectory, ...startSegment(trajectory, segment) };
      const layout = { 'icon-image': `move-${mode}`, 'icon-size': 0.25, 'icon-allow-overlap': true };
      const place = { coord: vehicle.lineSection[0] };
      await map.addItem(place, vehicle.id, 1, `#${color}`, '#FFFFFF', 6, 6, `${PICTURES}/${mode}.png`, { layout });
      return [vehicle];
    });
    const movingAnimations = (await Promise.all(vehicles)).flat();
    if (this.map === map) this.busMoving.push({ lineId: id, movingAnimations });
  }

  /** Kept for future editions; none uses it. */
  startMoveBus(): void {
    if (this.timer) return;
    this.timer = setTimeout(() => (this.frame = requestAnimationFrame((time) => this.move(time))), STARTS_AFTER_MS);
  }

  /** Stops all vehicles. Their layers stay until the map's owner removes them. */
  removeMoveBus(): void {
    clearTimeout(this.timer);
    if (this.frame) cancelAnimationFrame(this.frame);
    [this.map, this.timer, this.frame, this.busMoving] = [undefined, undefined, undefined, []];
  }

  private move(time: number): void {
    for (const line of this.busMoving) line.movingAnimations = line.movingAnimations.filter((bus) => this.moveOne(bus, time));
    this.frame = requestAnimationFrame((next) => this.move(next));
  }

  /** Moves a vehicle by one frame. False once it has arrived at its last stop. */
  private moveOne(vehicle: MovingVehicle, time: number): boolean {
    vehicle.startTime ??= time;
    const share = Math.min(1, (time - vehicle.startTime) / vehicle.currentDuration);
    const [from, to] = vehicle.lineSection;
    void this.map?.movePoint(
      from.map((start, axis) => start + (to[axis] - start) * share),
      vehicle.id,
    );
    if (share < 1) return true;
    if (vehicle.trajectory.wayPoints[vehicle.currentIndex + 2]) {
      Object.assign(vehicle, startSegment(vehicle.trajectory, vehicle.currentIndex + 1));
      return true;
    }
    void this.map?.removeLayerSource(vehicle.id);
    return false;
  }
}

function startSegment({ wayPoints, lineString: { coordinates } }: Trajectory, currentIndex: number) {
  const duration = (wayPoints[currentIndex + 1].arrival - wayPoints[currentIndex].arrival) * 1000;
  return {
    currentIndex,
    lineSection: coordinates.slice(currentIndex, currentIndex + 2),
    startTime: undefined,
    currentDuration: duration > 0 ? duration : LEAP_MS,
  };
}
