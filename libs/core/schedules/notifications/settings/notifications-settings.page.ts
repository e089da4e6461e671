/*
 * Lets passengers choose the lines whose news they follow, and hosts the switches for e-mail, SMS
 * and push messages. Two lists are derived from the same loaded data: the followed lines, and the
 * favourites that aren't among them. A tap on a line goes through `clickElementOnList`, which
 * decides between following and leaving, and hands the request to `ChangesService` along with a
 * way to look up the outcome. Both lists grey out a line while its change is pending, which works
 * because `nameOf` builds the key on both sides. Entering and leaving the page is passed on to the
 * channels component.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ListComponent } from '@core/design/lists/list.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { SchedulesSelectableList } from '@core/schedules/lists/schedules-selectable-list.base';
import type { SelectableElement } from '@core/schedules/lists/selectable-favorites-list.base';
import type { FollowedLine } from '@core/schedules/notifications/followed-lines.service';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import type { Line } from '@core/schedules/timetable/line';
import { BroadcastChannelsComponent } from './broadcast-channels.component';

/**
 * Key of a pending change. The bookmark comes first because a line that no longer runs may have no
 * name: bookmark "b1" gives "followed line b1", while a line without a bookmark and named "T1"
 * gives "followed line T1".
 */
const nameOf = ({ bookmarkId, name }: { bookmarkId?: string; name?: string | null }) => `followed line ${bookmarkId ?? name}`;

/** Page to choose how the network reaches the passenger, and which lines' news they get. */
@Component({
  selector: 'app-notifications-settings',
  imports: [
    BroadcastChannelsComponent,
    FormInputComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    ListComponent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './notifications-settings.page.html',
  styleUrl: './notifications-settings.page.scss',
  host: { '[class.busy]': 'clickElementOnList.isBusy()' },
})
export class NotificationsSettingsPage extends SchedulesSelectableList {
  private readonly service = inject(NotificationsService);
  private readonly i18n = inject(I18nService);
  private readonly changes = inject(ChangesService);
  private readonly channels = viewChild.required(BroadcastChannelsComponent);

  protected readonly iconEnum = IconEnum;
  protected readonly hasContactForm = inject(ConfigService).getConfig('contact-one-form');
  protected readonly followedLines = loaded(this.passenger, () => this.service.getFollowedLines());
  /**
   * Until the followed lines have loaded, no favourite is left out. The favourite's own fields are
   * spread last, so they win over the line's, including `id`. `mark` is declared further down,
   * which works because a computed runs only when it is read.
   */
  protected readonly otherFavorites = computed(() =>
    (this.favorites.value() ?? [])
      .filter(({ id }) => !this.followedLines.value()?.some((followed) => followed.id === id))
      .map(({ line, ...favorite }) => this.mark({ ...line, ...favorite })),
  );
  /** The followed lines. A line that no longer runs is listed too, so that it can be removed. */
  protected readonly addedLines = computed(() =>
    this.followedLines.value()?.map((line) =>
      this.mark({
        ...line,
        code: line.code ?? '–',
        name: line.name ?? this.i18n.instant('account.notifications.formerLine'),
      }),
    ),
  );

  protected readonly clickElementOnList = busy(async (line: SelectableElement & { bookmarkId?: string }) => {
    // A match means that the tap stops following the line; without one, the tap follows it. A
    // listed former line carries a translated placeholder as its name, so it can be found only by
    // its bookmark.
    const former = this.followedLines
      .value()
      ?.find(({ bookmarkId, name }) => (line.bookmarkId ? bookmarkId === line.bookmarkId : name === line.name));
    await this.changes.make({
      what: nameOf(former ?? line),
      // `turn` builds the new list from the current one, which counts as empty if nothing has
      // loaded.
      send: () => this.followedLines.change((followed = []) => this.turn(line as Line, former, followed)),
      // Tells from a fresh list whether the change took effect. After leaving, no entry may have
      // the old bookmark; after following, one must have the line's name. An empty list therefore
      // confirms a removal but not an addition.
      look: async () => {
        const followed = await this.service.getFollowedLinesId();
        return former ? followed.every(({ id }) => id !== former.bookmarkId) : followed.some(({ value }) => value === line.name);
      },
      failed: { content: `account.notifications.${former ? 'notLeft' : 'notFollowed'}` },
    });
    this.searchForm.reset();
  });

  constructor() {
    super();
    whenOutcomeKnown(() => this.followedLines.refresh());
  }

  /**
   * Ionic keeps a page alive in its stack, so the lists are loaded on every entry and not just on
   * creation. `channels` is a required view child and throws if read before the view exists, so it
   * can't be used in the constructor.
   */
  ionViewWillEnter(): void {
    this.followedLines.more();
    this.channels().enter();
  }

  /**
   * Drops a consent to text messages that still waits for a certified number, so that certifying
   * it later doesn't send the consent.
   */
  ionViewWillLeave(): void {
    this.channels().leave();
  }

  /** Greys out a line until its change is confirmed. It keeps its place: otherwise the next line would move under the finger. */
  private readonly mark = <T extends SelectableElement>(line: T): T => ({
    ...line,
    isChanging: this.changes.isPending(nameOf(line)),
  });

  /** Follows the line, or stops following it if `former` is given. Returns the new list. */
  private async turn(line: Line, former: FollowedLine | undefined, followed: FollowedLine[]): Promise<FollowedLine[]> {
    if (former) {
      // Deletion takes the bookmark's id, not the line's `id`.
      await this.service.deleteLine(former.bookmarkId);
      return followed.filter(({ bookmarkId }) => bookmarkId !== former.bookmarkId);
    }
    const { id, name, code, color, textColor } = line;
    // Without an answer there is no bookmark id, and the line could not be removed later. Throwing
    // keeps such an entry out of the list.
    const added = await this.service.followLine(name);
    if (!added) throw new Error('The line is not followed');
    return [...followed, { id, name, code, color, textColor, bookmarkId: added.id }];
  }
}
