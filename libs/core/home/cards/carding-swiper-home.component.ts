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

/**
 * Card of a stop, line or station, around the passenger or among their favourites. A tap opens its page or shows it on the map.
 */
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

  /** Kind of card, id of the service that runs the station, or "loading" for a skeleton. */
  readonly type = input<string | null>();
  /** Category of a point of interest. */
  readonly mobilityType = input<string | null>('');
  /** Has no effect: the distance is shown whenever it is known. */
  readonly needGeoloc = input<boolean | null>(false);
  readonly data = input<HomeElement | null>();
  /** Whether the content is old and newer departures are being loaded. */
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
  /** Whether the card is lower than the others. The card of a station is, because it has no departures. */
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
  /** Distance to the stop or station, such as "Arrêt situé à 120 m". Null if unknown. */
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

  /**
   * Joins a word such as "Gare" with a name: "Gare Port Fluvial". Leaves out the word if the name begins with it, as in "Gare
   * Centrale".
   */
  private join(word: string | undefined, name: string | null | undefined): string {
    const [kind, own] = [word ? this.i18n.instant(word) : '', placeName(name) ?? ''];
    return own.startsWith(kind) ? own : `${kind} ${own}`;
  }
}
