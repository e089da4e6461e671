import { Component, computed, inject, signal, viewChild, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ListComponent } from '@core/design/lists/list.component';
import { AddressMapType, type AddressMap } from '@core/foundation/addresses/address-map';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { HeaderHelpButtonComponent } from '@core/shell/headers/header-help-button.component';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { SchedulesSelectableList } from '@core/schedules/lists/schedules-selectable-list.base';
import type { SelectableElement } from '@core/schedules/lists/selectable-favorites-list.base';
import type { FollowedLine } from '@core/schedules/notifications/followed-lines.service';
import { NotificationsService } from '@core/schedules/notifications/notifications.service';
import { BroadcastChannelsComponent } from './broadcast-channels.component';

const { Line } = AddressMapType;

/** How the network may reach the passenger, and the news of which lines. */
@Component({
  selector: 'app-notifications-settings',
  imports: [
    BroadcastChannelsComponent,
    FormInputComponent,
    HeaderHelpButtonComponent,
    HeaderPageClassicComponent,
    IonContent,
    ListComponent,
    NoDataComponent,
    TranslatePipe,
  ],
  templateUrl: './notifications-settings.page.html',
  styleUrl: './notifications-settings.page.scss',
  host: { '[class.busy]': 'isBusy()' },
})
export class NotificationsSettingsPage extends SchedulesSelectableList implements OnInit {
  private readonly service = inject(NotificationsService);
  private readonly favorites = inject(FavoritesService);
  private readonly i18n = inject(I18nService);
  private readonly channels = viewChild.required(BroadcastChannelsComponent);

  protected readonly iconEnum = IconEnum;
  protected readonly hasContactForm = inject(ConfigService).getConfig('contact-one-form');
  protected readonly searched = toSignal(this.searchForm.controls[Line].valueChanges);
  protected readonly followedLines = signal<FollowedLine[] | null>(null);
  private readonly areFollowedMissing = signal(false);
  protected readonly isListMissing = computed(
    () => this.areFollowedMissing() || (!!this.searched() && this.hasFailed() && !this.arElementsFiltered().length),
  );
  private readonly favoriteLines = signal<AddressMap[]>([]);
  protected readonly otherFavorites = computed(() =>
    this.favoriteLines()
      .filter(({ id }) => !this.followedLines()?.some((followed) => followed.id === id))
      .map(({ line, ...favorite }) => ({ ...line, ...favorite }) as SelectableElement),
  );
  /** A line that no longer runs can still be removed. */
  protected readonly addedLines = computed(() =>
    this.followedLines()?.map((line) => ({
      ...line,
      code: line.code ?? '–',
      name: line.name ?? this.i18n.instant('account.notifications.formerLine'),
    })),
  );
  /** A line is being followed or left. */
  protected readonly isBusy = signal(false);

  async ngOnInit(): Promise<void> {
    this.initSchedules();
    await this.loadData(Line, true);
  }

  async ionViewWillEnter(): Promise<void> {
    if (this.currentNetwork?.id !== this.networks.current()?.id) {
      this.initSelectableList();
      this.isDataLoaded.set(false);
      void this.loadData(Line, true);
    }
    await Promise.all([this.getFollowedLine(), this.channels().enter()]);
  }

  ionViewWillLeave(): void {
    this.channels().leave();
  }

  protected async askAgain(): Promise<void> {
    this.isDataLoaded.set(false);
    await Promise.all([this.getFollowedLine(), this.loadData(Line, true)]);
  }

  protected async clickElementOnList(line: SelectableElement & { bookmarkId?: string }): Promise<void> {
    if (this.isBusy() || !this.followedLines()) return;
    this.isBusy.set(true);
    const bookmarkId = line.bookmarkId ?? this.followedLines()?.find(({ name }) => name === line.name)?.bookmarkId;
    try {
      if (bookmarkId) await this.service.deleteLine(bookmarkId);
      else await this.service.followLine(line.name ?? '');
    } catch (error) {
      console.error(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL' });
    }
    await this.getFollowedLine();
    this.isBusy.set(false);
    this.searchForm.controls[Line].setValue('');
  }

  /** What can't be read stays as it was. */
  private async getFollowedLine(): Promise<void> {
    this.areFollowedMissing.set(false);
    const followed = await this.service.getFollowedLines().catch((error: unknown) => console.error(error));
    if (followed) this.followedLines.set(followed);
    this.areFollowedMissing.set(!this.followedLines());
    const favorites = await this.favorites.getFavorites(Line).catch((error: unknown) => console.error(error));
    if (favorites) this.favoriteLines.set(favorites);
  }
}
