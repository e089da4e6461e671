import { Service } from '@angular/core';

@Service()
export class GeocoderService {
  private area?: { coverage: string; center: number[] };

  /** Searches stay near the network on which the passenger travels. */
  initialize(coverage: string, center: number[]): void {
    this.area = { coverage, center };
  }
}
