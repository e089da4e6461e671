import { Component, computed, inject, input, numberAttribute } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';

const GRID_COLUMNS = 12;

/** The usual header of a page. Expects translated texts; the content of the element stands at the right. */
@Component({
  selector: 'app-header-page-classic',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './header-page-classic.component.html',
  styleUrl: './header-page-classic.component.scss',
  host: {
    // Without this, a title="…" in a template would also show as a tooltip.
    '[attr.title]': 'null',
    '[class.with-border]': 'withBorder()',
    '[style.--header-background]': 'backgroundColor()',
  },
})
export class HeaderPageClassicComponent {
  private readonly nav = inject(NavController);
  private readonly pages = inject(PagesService);

  readonly title = input<string | null>();
  readonly surtitle = input<string | null>();
  readonly surtitleCategory = input<string | null>();
  readonly subtitle = input<string | null>();
  /** Route to which the back button leads, or "back" for the previous page. */
  readonly backTo = input<string | null>();
  readonly backToState = input<Record<string, unknown> | null>();
  /** Called instead of going back. */
  readonly callbackRedirect = input<(() => void) | null>();
  readonly urlImage = input<string | null>();
  readonly widthAuto = input<boolean | null>(false);
  readonly noImage = input<boolean | null>(false);
  /** Width of the title, in twelfths of the header. */
  readonly specificWidth = input(0, { transform: numberAttribute });
  readonly backgroundColor = input<string | null>();
  readonly withBorder = input<boolean | null>(true);

  protected readonly iconEnum = IconEnum;
  protected readonly isUnderlined = inject(ConfigService).getConfig('global.header.title_underlined');
  protected readonly hasWayBack = computed(() => !!this.backTo() || !!this.callbackRedirect());
  protected readonly titleWidth = computed(() => {
    const columns = this.specificWidth();
    return columns > 0 ? `${(columns / GRID_COLUMNS) * 100}%` : null;
  });

  isCallbackOrRedirect(): void {
    const callback = this.callbackRedirect();
    if (callback) callback();
    else this.redirectTo();
  }

  redirectTo(): void {
    const [route, given] = [this.backTo(), this.backToState()];
    if (!route) return;
    if (route === 'back') this.nav.back();
    else if (given) void this.pages.open(pageLink(route), given, { direction: 'back' });
    else if (!this.pages.goBack(route)) void this.nav.navigateBack(route);
  }
}
