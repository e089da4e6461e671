/*
 * Shows one message that the opening page hands over as page state. On each entry the page reads
 * that state through the shared link and puts it into a signal for the template. The class fetches
 * nothing itself, so a page entered without a message has null to show.
 */
import { Component, inject, signal } from '@angular/core';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { writeDate } from '@core/foundation/language/write-date';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { Notification } from '@core/schedules/notifications/notification';
import { notificationDetailLink } from './notification-detail-link';
import { SeverityIconComponent } from './severity-icon/severity-icon.component';

/** Page with the full text of a message. */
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
  private readonly pages = inject(PagesService);
  protected readonly browser = inject(BrowserService);

  protected readonly iconEnum = IconEnum;
  protected readonly notification = signal<Notification | null>(null);

  ionViewWillEnter(): void {
    // Read on each entry rather than once at construction, because Ionic can keep a page instance
    // and show it again, perhaps for another message. A missing message becomes null, so the
    // former one doesn't stay on screen.
    this.notification.set(this.pages.enter(notificationDetailLink).notification ?? null);
  }

  protected readonly write = (time: string) => writeDate(time, 'dd MMM yy, HH:mm');
}
