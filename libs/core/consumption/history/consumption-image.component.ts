import { Component, computed, input } from '@angular/core';
import {
  BikeServices,
  BusServices,
  CarChargingServices,
  CarServices,
  ParkingServices,
  VlsServices,
} from '@core/foundation/network/services';

/** A service to which somebody has subscribed, with the number of its uses this month. */
export interface ServiceUse {
  id: string;
  count: number;
}

/** Services by the name of their symbol in the picture file. The theme's variables for the symbol's place have the same name. */
const FAMILIES: Record<string, readonly string[]> = {
  parking: ParkingServices,
  bus: BusServices,
  recharge: CarChargingServices,
  voiture: CarServices,
  vls: VlsServices,
  velo: BikeServices,
};

/** A street with all means of transport that the passenger can use; those not used this month are pale. */
@Component({
  selector: 'app-consumption-image',
  template: `
    @for (family of families(); track family.name) {
      <svg aria-hidden="true" [class]="family.name" [style]="family.place" [class.idle]="!family.isUsed">
        <use [attr.href]="'assets/images/consumption/consumption-image.svg#' + family.name" />
      </svg>
    }
  `,
  styles: `
    :host {
      --cell: min(var(--yd-consumption-grid-cell-size), 28.4px);
      display: grid;
      grid-template-columns: repeat(20, var(--cell));
      grid-auto-rows: var(--cell);
    }
    svg {
      width: 100%;
      height: 100%;
    }
    .idle {
      opacity: 0.2;
    }
    .velo {
      transform: scaleX(var(--yd-consumption-velo-flip));
    }
  `,
})
export class ConsumptionImageComponent {
  readonly services = input<ServiceUse[]>([]);

  protected readonly families = computed(() =>
    Object.entries(FAMILIES).flatMap(([name, ids]) => {
      const first = this.services().find(({ id }) => ids.includes(id));
      return first ? [{ name, place: placeOf(name), isUsed: first.count > 0 }] : [];
    }),
  );
}

function placeOf(name: string): Record<string, string> {
  const cells = (side: string) => `var(--yd-consumption-${name}-${side})`;
  return {
    'grid-column': `${cells('x')} / span ${cells('width')}`,
    'grid-row': `${cells('y')} / span ${cells('height')}`,
  };
}
