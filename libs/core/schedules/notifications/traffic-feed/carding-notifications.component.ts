import { Component, inject, input, linkedSignal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { RssFeedItem } from '@core/schedules/notifications/news-feed';

/** The items of the news feed, in its order. Each unfolds to its text. */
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
  protected readonly unfolded = linkedSignal(() => this.arrayElements().map(() => false));

  protected expandElement(place: number): void {
    this.unfolded.update((unfolded) => unfolded.map((is, index) => (index === place ? !is : is)));
  }

  /** The links inside the text open by themselves. */
  protected redirectOnLink({ LINK }: RssFeedItem): void {
    this.browser.open(LINK?.[0]);
  }
}
