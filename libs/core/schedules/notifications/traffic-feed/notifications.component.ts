import { Component, computed, inject, resource } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { TranslatePipe } from '@ngx-translate/core';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { CardingNotificationsComponent } from './carding-notifications.component';

/** The sheet with the network's news feed. */
@Component({
  selector: 'app-notifications',
  imports: [CardingNotificationsComponent, ModalComponent, NoDataComponent, TranslatePipe],
  template: `
    <app-modal>
      <header>
        <h1>{{ 'notifications.title' | translate }}</h1>
        <p>{{ 'notifications.text' | translate }}</p>
      </header>
      @if (feed.isLoading()) {
        @for (place of [1, 2, 3, 4]; track place) {
          <div class="place is-loading" aria-hidden="true"></div>
        }
      } @else if (!feed.value()) {
        <app-no-data
          heading="notifications.notLoaded"
          text="other.checkConnection"
          action="other.retry"
          (acted)="feed.reload()"
        />
      } @else {
        <app-carding-notifications [arrayElements]="items()" />
      }
    </app-modal>
  `,
  styles: `
    header {
      padding: 24px 16px 16px;
    }
    p {
      margin: 4px 0 0;
      color: var(--soft);
    }
    app-no-data {
      margin: 0 16px 24px;
    }
    .place {
      height: 104px;
      margin: 0 16px 12px;
      border-radius: var(--yd-radius);
    }
  `,
})
export class NotificationsComponent {
  private readonly notifications = inject(NotificationsService);
  protected readonly feed = resource({ loader: () => this.notifications.getXmlNotifications() });
  protected readonly items = computed(() => this.feed.value()?.RSS?.CHANNEL?.[0]?.ITEM ?? []);
}
