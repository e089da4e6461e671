import { Service } from '@angular/core';
import { perTraveller } from '@core/foundation/passenger/this-passenger.base';
import type { CameraOptions } from 'maplibre-gl';
import type { DrawnLine } from './line-drawing';

/** Remembers how the passenger left the map. Ionic may have destroyed the page by the time they return. */
@Service()
export class LastVisitService {
  private networkId?: string;
  private opening?: number;
  readonly camera = perTraveller<CameraOptions | null>(() => null);
  /** The lines on the map. They are drawn again when the passenger returns. */
  readonly lines = perTraveller<DrawnLine[]>(() => []);

  /** Whether this is a return to the map that was left, on the same network, and not a new opening of the page. */
  isSame(opening: number | undefined, networkId: string | undefined): boolean {
    const isReturn = opening === this.opening && networkId === this.networkId;
    [this.opening, this.networkId] = [opening, networkId];
    return isReturn;
  }
}
