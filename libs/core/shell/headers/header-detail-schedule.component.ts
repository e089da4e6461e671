import { Component, computed, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The coloured header of a line or a stop. In a scrolling page its bar stays at the top, while the picture of roofs below the bar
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
  /** Direction of the line. */
  readonly subtitleSchedule = input<string | null>();
  readonly backgroundColor = input<string | null>();
  /** Six hexadecimal digits, without "#". */
  readonly textColor = input<string | null>();
  /** Whether the page is scrolled down, which makes the header smaller. */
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
