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

/** What ends the page, as if it were the last widget. */
const FOOT = 'foot';
/** Of what leaves around: the largest part of the page, drawn by itself. */
const CARDS = 'cards';
/** So many parts a phone shows without scrolling. */
const IN_VIEW = 3;

/** What stands below the way to the planner, in the passenger's own order. It comes right after the first screen. */
@Component({
  selector: 'app-home-widgets',
  imports: [HomeFavoritesComponent, IconComponent, SwiperHomeComponent, SwiperShopComponent, TranslatePipe],
  templateUrl: './home-widgets.component.html',
  styleUrl: './home-widgets.component.scss',
})
export class HomeWidgetsComponent {
  /** By name, the place of each widget that the passenger wants; 0 is one too. */
  readonly widgets = input<Partial<Record<string, number>>>({});
  readonly ticketsPlace = input<number>();
  readonly currentNetwork = input<Network | null>();
  readonly inScreen = input(false);
  /** What leaves around is asked for first, then all else. */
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
  /** So many stand, from the top. Each is drawn by itself: a tap meanwhile doesn't wait for all of them. */
  private readonly drawn = signal(1);
  /** What lies further down is drawn when the rest has asked. */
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
