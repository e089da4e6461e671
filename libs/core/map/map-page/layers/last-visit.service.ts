import { Service } from '@angular/core';
import type { CameraOptions } from 'maplibre-gl';
import type { DrawnLine } from './line-drawing';

/** How the passenger left the map. The page itself may be gone by the time of the return. */
@Service()
export class LastVisitService {
  private networkId?: string;
  private opening?: number;
  camera: CameraOptions | null = null;
  /** They are drawn again. */
  lines: DrawnLine[] = [];

  /** True for whoever comes back to the same opening of the page. */
  isSame(opening: number | undefined, networkId: string | undefined): boolean {
    const isReturn = opening === this.opening && networkId === this.networkId;
    if (networkId !== this.networkId) this.lines = [];
    [this.opening, this.networkId] = [opening, networkId];
    return isReturn;
  }
}
