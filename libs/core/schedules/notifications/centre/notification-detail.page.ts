import { Location } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { toLocalTime } from '@core/foundation/language/local-time';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { Notification } from '@core/schedules/notifications/notification';
import { SeverityIconComponent } from './severity-icon/severity-icon.component';

/** One message in full. */
@Component({
  selector: 'app-notification-detail',
  imports: [
    HeaderPageClassicComponent,
    IconComponent,
    IonContent,
    RichTextComponent,
    SelectTranslationPipe,
    SeverityIconComponent,
    TranslatePipe,
  ],
  templateUrl: './notification-detail.page.html',
  styleUrl: './notification-detail.page.scss',
})
export class NotificationDetailPage {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  protected readonly browser = inject(BrowserService);

  protected readonly iconEnum = IconEnum;
  protected readonly notification = signal<Notification | null>(null);

  async ionViewWillEnter(): Promise<void> {
    const { notification } = (this.location.getState() ?? {}) as { notification?: Notification };
    if (notification) this.notification.set(notification);
    else await this.router.navigate(['/notifications'], { replaceUrl: true });
  }

  protected readonly write = (time: string) => toLocalTime(time).toFormat('dd MMM yy, HH:mm');
}
