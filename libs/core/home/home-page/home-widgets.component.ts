import { Component, computed, effect, inject, input, output, signal, untracked } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { afterPaint } from '@core/foundation/device/after-paint';
import { EnvService } from '@core/foundation/environment/env.service';
import type { Network } from '@core/foundation/network/network';
import { HomeFavoritesComponent } from '@core/home/favorites/home-favorites.component';
import { SwiperHomeComponent } from '@core/home/nearby/swiper-home.component';
import { SwiperShopComponent } from '@core/home/shop-widget/swiper-shop.component';
import { WidgetService } from '@core/home/widgets/widget.service';
import { TranslatePipe } from '@ngx-translate/core';
import { wasShown } from './was-shown.base';

/** Name of the end of the page, which is drawn after the last widget. */
const FOOT = 'foot';
/** Name of the cards in the widget "nearest". They take longest to draw, so they are a step of their own. */
const CARDS = 'cards';
/** Number of parts that are on a phone's screen before it scrolls. */
const IN_VIEW = 3;

/** The home page's widgets, in the order that the passenger has chosen. Loaded after the first paint. */
@Component({
  selector: 'app-home-widgets',
  imports: [HomeFavoritesComponent, IconComponent, SwiperHomeComponent, SwiperShopComponent, TranslatePipe],
  templateUrl: './home-widgets.component.html',
  styleUrl: './home-widgets.component.scss',
})
export class HomeWidgetsComponent {
  /** Position of each widget that the passenger has chosen, by its name. The first one may be 0. */
  readonly widgets = input<Partial<Record<string, number>>>({});
  readonly ticketsPlace = input<number>();
  readonly currentNetwork = input<Network | null>();
  readonly inScreen = input(false);
  /** Whether the nearest departures have been asked for. The other widgets wait for this. */
  readonly isSettled = input(false);
  readonly isOffline = input(false);

  readonly manage = output();

  protected readonly wanted = computed(() => {
    const { nearest, favorites } = this.widgets();
    const places = { tickets: this.ticketsPlace(), nearest, favorites };
    return Object.entries(places).flatMap(([name, place]) => (place === undefined ? [] : { name, place }));
  });
  private readonly inOrder = computed(() => [
    ...this.wanted()
      .toSorted((a, b) => a.place - b.place)
      .flatMap(({ name }) => (name === 'nearest' ? [name, CARDS] : [name])),
    FOOT,
  ]);
  /** Number of parts drawn, from the top. They are drawn one by one, so that a tap in between doesn't have to wait for all. */
  private readonly drawn = signal(1);
  /** Whether the parts below the screen may be drawn, because the requests of those above are sent. */
  private readonly isLate = wasShown(this.isSettled);
  protected readonly cards = CARDS;
  protected readonly iconEnum = IconEnum;
  protected readonly enableWidgets = inject(WidgetService).getWidgetEnabled();
  protected readonly showBottomLogos = inject(ConfigService).getConfig('home.bottom_image.show');
  protected readonly logos = `${inject(EnvService).getEnv().url_cdn_azure}logo-home/`;
  protected readonly isLogoLost = signal(false);

  constructor() {
    whenBackOnline(() => this.isLogoLost.set(false));
    effect(() => {
      const next = this.drawn() + 1;
      if (next <= IN_VIEW || (this.isLate() && next < Infinity)) void untracked(() => this.draw(next));
    });
  }

  protected isDrawn(name: string): boolean {
    return this.inOrder().indexOf(name) < this.drawn();
  }

  private async draw(count: number): Promise<void> {
    await afterPaint();
    this.drawn.set(count < this.inOrder().length ? count : Infinity);
  }
}
