import { Component, computed, inject, injectAsync, input } from '@angular/core';
import { placeName } from '@core/design/display/place-name';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import { getBadgeColors } from '@core/design/lines/line-colors';
import { isStopAreaAccessible } from '@core/foundation/addresses/wheelchair-access';
import { I18nService } from '@core/foundation/language/i18n.service';
import { formatDistanceUnit } from '@core/foundation/lists/format-distance';
import { CardingOnePassageComponent } from '@core/schedules/stop/passage-row/carding-one-passage.component';
import { TranslatePipe } from '@ngx-translate/core';
import { nameCard } from './card-name';
import { CardingSwiperHomeBodyContainerComponent } from './carding-swiper-home-body-container.component';
import { distanceOf, HomeCardType, isLine, isPoi, isStop, type HomeElement } from './home-element';

/** Something around the passenger, or a favourite, with what can be had there next. Its tap leads there. */
@Component({
  selector: 'app-carding-swiper-home',
  imports: [
    CardingOnePassageComponent,
    CardingSwiperHomeBodyContainerComponent,
    IconComponent,
    LineBadgeComponent,
    TranslatePipe,
  ],
  templateUrl: './carding-swiper-home.component.html',
  styleUrl: './carding-swiper-home.component.scss',
  host: {
    class: 'card',
    '[class.carding-line]': 'type() === lineType',
    '[class.low]': 'isLow()',
    '[attr.aria-hidden]': 'isLoading() || null',
    '(click)': 'openDetailStop(data())',
  },
})
export class CardingSwiperHomeComponent {
  private readonly i18n = inject(I18nService);
  private readonly link = injectAsync(() => import('./home-card-link.service').then((m) => m.HomeCardLinkService));

  /** A kind of card, who runs a station, or "loading". */
  readonly type = input<string | null>();
  /** The category of a point of interest. */
  readonly mobilityType = input<string | null>('');
  /** Changes nothing: a distance shows when it is known. */
  readonly needGeoloc = input<boolean | null>(false);
  readonly data = input<HomeElement | null>();
  /** From before, while something newer is on its way. */
  readonly isOld = input(false);

  protected readonly iconEnum = IconEnum;
  protected readonly lineType: string = HomeCardType.LINE;
  protected readonly isLoading = computed(() => this.type() === 'loading' || !this.data());
  protected readonly line = computed(() => {
    const element = this.data();
    if (!element || !isLine(element)) return undefined;
    const { code, color, textColor } = element;
    return { colors: getBadgeColors(element), badge: { code, color: textColor, textColor: color } };
  });
  /** A station has no departures: its card is only as high as it needs to be. */
  protected readonly isLow = computed(() => this.isA(isPoi));
  protected readonly isRailway = computed(() => this.type() === HomeCardType.TRAIN);
  protected readonly icon = computed(() => nameCard(this.type() ?? '', this.mobilityType() ?? '').icon);
  protected readonly name = computed(() => {
    const element = this.data();
    if (!element) return '';
    const { word } = nameCard(this.type() ?? '', this.mobilityType() ?? '');
    if (!isLine(element)) return this.join(word, element.name);
    return element.stopArea ? this.join('home.toStop', element.stopArea.name) : this.join(undefined, element.name);
  });
  protected readonly isStop = computed(() => this.isA(isStop) && !this.isRailway());
  protected readonly hasPMRAccess = computed(() => {
    const element = this.data();
    return this.isStop() && !!element && 'stopPoints' in element && isStopAreaAccessible(element);
  });
  /** "Arrêt situé à 120 m" */
  protected readonly where = computed(() => {
    const element = this.data();
    const metres = element && distanceOf(element);
    if (typeof metres !== 'number') return null;
    const place = this.isStop() || this.isA(isLine) ? 'stop' : this.isRailway() ? 'railway_station' : 'station';
    const distance = formatDistanceUnit(Math.round(metres)).replace(/(\d)m$/, '$1\u00a0m');
    return this.i18n.instant(`swiperHome.locatedAt.${place}`, { distance });
  });

  async openDetailStop(data: HomeElement | null | undefined): Promise<void> {
    if (data && !this.isLoading()) await (await this.link()).open(data);
  }

  private isA(isSuch: (element: HomeElement) => boolean): boolean {
    const element = this.data();
    return !!element && isSuch(element);
  }

  /** "Gare" stands before "Port Fluvial", but not before "Gare Centrale". */
  private join(word: string | undefined, name: string | null | undefined): string {
    const [kind, own] = [word ? this.i18n.instant(word) : '', placeName(name) ?? ''];
    return own.startsWith(kind) ? own : `${kind} ${own}`;
  }
}
