import { Component, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';
import { LineTripsService } from '@core/schedules/line/line-trips.service';

/** Buttons at the foot of the page: trip before, other direction, trip after. */
@Component({
  selector: 'app-trip-buttons',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './trip-buttons.component.html',
  styleUrl: './trip-buttons.component.scss',
  host: { '[class.compact]': 'isCompact()' },
})
export class TripButtonsComponent {
  protected readonly trips = inject(LineTripsService);

  /** Whether only the icons are shown. */
  readonly isCompact = input(false);

  protected readonly iconEnum = IconEnum;
  protected readonly oneWay = `url("${IconEnum.DIRECTION_UNIQUE}")`;
}
