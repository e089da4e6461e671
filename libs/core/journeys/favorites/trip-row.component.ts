/*
 * Shows a trip as its departure above its arrival, each cut off with an ellipsis where it doesn't
 * fit. An end is named by its address, or by its name when the address is missing or empty.
 */
import { Component, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { AddressMap, Trip } from '@core/foundation/addresses/address-map';

/** The two ends of a trip, on two lines. */
@Component({
  selector: 'app-trip-row',
  imports: [IconComponent],
  template: `
    <span>{{ nameOf(trip().departure) }}</span>
    <b><app-icon [icon]="next" /> {{ nameOf(trip().arrival) }}</b>
  `,
  styles: `
    :host {
      flex: 1;
      min-width: 0;
      text-align: start;
    }
    span,
    b {
      display: block;
      overflow: hidden;
      line-height: 1.35;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
    span {
      color: var(--soft);
      font-size: var(--t14);
    }
    app-icon {
      color: var(--soft);
      font-size: 12px;
      vertical-align: 0;
    }
  `,
})
export class TripRowComponent {
  /**
   * Partial, since a trip may lack an end: the optional chaining in nameOf then gives undefined,
   * and that line has no text.
   */
  readonly trip = input.required<Partial<Trip>>();

  protected readonly next = IconEnum.FAS.faPlay;
  /** Stops and "my position" have no address. */
  protected readonly nameOf = (place?: AddressMap) => place?.address || place?.name;
}
