import { Component, computed, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The coloured bar of a line or a stop. Inside a scrolling page it stays at the top, while its foot with the roofs
 * scrolls away under the first card.
 */
@Component({
  selector: 'app-header-detail-schedule',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './header-detail-schedule.component.html',
  styleUrl: './header-detail-schedule.component.scss',
  host: { '[style.--header-background]': 'backgroundColor()', '[style.--header-color]': 'color()' },
})
export class HeaderDetailScheduleComponent {
  private readonly nav = inject(NavController);
  private readonly hasOwnColor = inject(ConfigService).getConfig('schedule.header.specific.color');

  readonly type = input<'line' | 'stop'>('line');
  readonly titleSchedule = input<string | null>();
  /** The direction of a line. */
  readonly subtitleSchedule = input<string | null>();
  readonly backgroundColor = input<string | null>();
  /** Six hexadecimal digits. */
  readonly textColor = input<string | null>();
  /** The page is scrolled: everything gets smaller. */
  readonly srolledHeader = input<boolean | null>(false);
  readonly isLoading = input<boolean | null>(false);
  readonly withAnimation = input<boolean | null>(false);

  protected readonly iconEnum = IconEnum;
  protected readonly color = computed(() => {
    if (this.hasOwnColor) return 'var(--yd-header-schedule)';
    return this.textColor() ? `#${this.textColor()}` : 'var(--yd-white)';
  });

  goBack(): void {
    this.nav.back();
  }
}
