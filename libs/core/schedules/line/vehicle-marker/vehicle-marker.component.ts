/*
 * Draws the vehicle and shifts it by the offset that MovingVehicleService keeps in rows. The place
 * signal turns this number into a CSS length, in percent or in pixels, and the template applies it
 * as a transform. While the offset is null, place is null too and no vehicle is drawn. The service
 * isn't provided automatically, so an injector further up must have it.
 */
import { Component, computed, type ElementRef, inject, input } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import type { Line } from '@core/schedules/timetable/line';
import { MovingVehicleService } from '@core/schedules/line/moving-vehicle.service';
import { findBetween } from '@core/schedules/line/vehicle-place';

const { faBus, faTrain, faSubway } = IconEnum.FAS;
/**
 * Keyed by the id of the line's commercial mode. Partial makes the compiler treat a lookup as
 * possibly undefined.
 */
const VEHICLES: Partial<Record<string, Icon>> = { BUS: faBus, TRAIN: faTrain, TRAMWAY: faSubway };

/**
 * The vehicle of the shown trip. With `rows` it moves from row to row; with `stopCount` it moves over its own height, which
 * stands for the whole trip. A component of its own, so that each step redraws nothing else.
 */
@Component({
  selector: 'app-vehicle-marker',
  imports: [IconComponent],
  template: `
    @if (place(); as place) {
      <span class="way" [style.transform]="'translate3d(0, ' + place + ', 0)'">
        <span class="disc" [class.ring]="colors().hasRing" [class.live]="vehicle.isLive()">
          <app-icon [icon]="icon()" />
        </span>
      </span>
    }
  `,
  styleUrl: './vehicle-marker.component.scss',
  host: {
    'aria-hidden': 'true',
    '[class.along]': 'stopCount()',
    '[style.--disc]': 'colors().background',
    '[style.color]': 'colors().text',
  },
})
export class VehicleMarkerComponent {
  protected readonly vehicle = inject(MovingVehicleService);

  readonly line = input.required<Line>();
  readonly rows = input<readonly ElementRef<HTMLElement>[]>([]);
  readonly stopCount = input<number>();

  protected readonly colors = computed(() => getBadgeColors(this.line()));
  /**
   * A line without a mode looks up an empty key and, like a mode that isn't listed, gets no icon.
   */
  protected readonly icon = computed(() => VEHICLES[this.line().commercialMode?.id ?? '']);
  protected readonly place = computed(() => {
    const offset = this.vehicle.offset();
    // Compared with null, since 0 is a valid offset: the vehicle is at the first stop.
    if (offset === null) return null;
    const count = this.stopCount();
    // The first and last stop are count - 1 rows apart: with five stops, offset 1 gives 25%.
    if (count) return `${(offset / (count - 1)) * 100}%`;
    // Sizes aren't signals, so they are measured again with each new offset. If a row changes its
    // height, the vehicle follows at the next step. A row at 100 with height 40 has its middle at
    // 120.
    const middles = this.rows().map(({ nativeElement: row }) => row.offsetTop + row.offsetHeight / 2);
    return `${findBetween(middles, offset)}px`;
  });
}
