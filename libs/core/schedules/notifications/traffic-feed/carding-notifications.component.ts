/*
 * Shows the feed's items it is given and remembers which ones are unfolded. The parent owns the
 * items; this component keeps only their keys, so the two can change independently. A tap on an
 * item folds or unfolds it, and its link opens through `BrowserService`.
 */
import { Component, inject, input, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { RssFeedItem } from '@core/schedules/notifications/news-feed';
import { keyOf } from '@core/schedules/notifications/news-items';

/** Lists the items of the news feed. Each can be unfolded to read its text. */
@Component({
  selector: 'app-carding-notifications',
  imports: [DsButtonLightComponent, NoDataComponent, RichTextComponent, TranslatePipe],
  templateUrl: './carding-notifications.component.html',
  styleUrl: './carding-notifications.component.scss',
})
export class CardingNotificationsComponent {
  private readonly browser = inject(BrowserService);

  readonly arrayElements = input.required<RssFeedItem[]>();

  protected readonly iconEnum = IconEnum;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NO_INFO;
  /**
   * Holds keys, not items: a reloaded feed brings new objects, and an item stays unfolded as long
   * as its key is the same.
   */
  private readonly unfolded = signal<readonly string[]>([]);

  protected isUnfolded(item: RssFeedItem): boolean {
    return this.unfolded().includes(keyOf(item));
  }

  protected expandElement(item: RssFeedItem): void {
    const key = keyOf(item);
    // Several items can be open at once: with ["a"], a tap on b gives ["a", "b"], and a tap on a
    // then gives ["b"]. Each tap makes a new array, since a signal ignores an update that returns
    // the same one.
    this.unfolded.update((keys) => (keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key]));
  }

  /** Opens the item's own link. */
  protected redirectOnLink({ LINK }: RssFeedItem): void {
    // `LINK` is a list, of which the first entry is used.
    this.browser.open(LINK?.[0]);
  }
}
