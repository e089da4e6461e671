/*
 * Loads the news feed, lists its items in a sheet and marks them as seen while the sheet is open.
 * `feed` holds the loaded value, `items` derives the list from it, and an effect reports each
 * loaded feed to `NotificationsService`. That service also counts the unseen items, so opening the
 * sheet brings its count down.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { itemsOf } from '@core/schedules/notifications/news-items';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { TranslatePipe } from '@ngx-translate/core';
import { CardingNotificationsComponent } from './carding-notifications.component';

/** Sheet with the network's news feed. */
@Component({
  selector: 'app-notifications',
  imports: [CardingNotificationsComponent, LoadedComponent, ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <header>
        <h1>{{ 'notifications.title' | translate }}</h1>
        <p>{{ 'notifications.text' | translate }}</p>
      </header>
      <app-loaded failure="notifications.notLoaded" [of]="feed">
        <app-carding-notifications [arrayElements]="items()" />
      </app-loaded>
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
    app-loaded {
      --place-height: 104px;
      padding: 0 16px 24px;
    }
  `,
})
export class NotificationsComponent {
  private readonly notifications = inject(NotificationsService);
  protected readonly feed = loaded(
    () => 'feed',
    () => this.notifications.getXmlNotifications(),
  );
  /**
   * The value is undefined before the feed has loaded or when loading failed, so `itemsOf` has to
   * accept that.
   */
  protected readonly items = computed(() => itemsOf(this.feed.value()));

  constructor() {
    whenAppReturns(this.feed.catchUp);
    // Runs again whenever the feed's value changes, so items that arrive while the sheet is open
    // are marked too. A feed that couldn't be loaded is skipped, because `readFeed` replaces the
    // stored marks.
    effect(() => {
      const feed = this.feed.value();
      // Signals read inside `readFeed` must not become triggers of this effect. If the marks can't
      // be stored, the error is only logged and the feed stays on screen.
      if (feed) untracked(() => this.notifications.readFeed(feed)).catch((error: unknown) => console.error(error));
    });
  }
}
