import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { AddressService } from '@core/foundation/addresses/address.service';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { TranslatePipe } from '@ngx-translate/core';

const { StopArea } = AddressMapType;

/** What can be done with a stop: see it on the map, keep it, go there, and book where vehicles come on demand. */
@Component({
  selector: 'app-stop-actions',
  imports: [ActionsComponent, IconComponent, TranslatePipe],
  template: `
    @if (stopAreasHaveTAD()) {
      <button type="button" (click)="journeys.openTADLink()">
        <app-icon [icon]="iconEnum.FAC.TAD" />
        {{ 'other.bookTAD' | translate }}
      </button>
    }
    <app-actions [listItems]="itemMbActions()" [isFontAwesome]="true" />
  `,
  styleUrl: './stop-actions.component.scss',
})
export class StopActionsComponent {
  private readonly addresses = inject(AddressService);
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly toaster = inject(ToasterService);
  private readonly map = inject(MapLinkService);
  protected readonly journeys = inject(JourneyService);

  /** A new record at each return to the page, whose star is then read again. */
  readonly stop = input.required<StopPlace>();
  readonly stopAreasHaveTAD = input(false);

  protected readonly iconEnum = IconEnum;
  protected readonly isFavorite = signal(false);
  protected readonly itemMbActions = computed<ActionItem[]>(() => [
    {
      icon: IconEnum.FAL.faMapMarkedAlt,
      title: 'oneStop.onMap',
      ariaLabel: 'aria.action.onMap',
      callback: () => this.map.open(this.stop(), StopArea, AddressMapSource.StopArea),
    },
    {
      icon: this.isFavorite() ? IconEnum.FAS.faStar : IconEnum.FAL.falStar,
      title: 'oneStop.favorites',
      ariaLabel: this.isFavorite() ? 'aria.list.removeFavorite' : 'aria.list.addFavorite',
      callback: () => this.toggleFavorite(),
    },
    {
      icon: IconEnum.FAR.faRoute,
      title: 'oneStop.goTo',
      ariaLabel: 'aria.action.goTo',
      callback: () => this.map.open(this.stop(), StopArea, AddressMapSource.StopArea, true),
    },
  ]);
  /** Counts taps and questions: only what follows the newest one is shown. */
  private turns = 0;

  constructor() {
    effect(() => {
      this.stop();
      void untracked(() => this.readFavorite());
    });
  }

  /** Without an answer the star stays empty. */
  private async readFavorite(): Promise<void> {
    const turn = ++this.turns;
    const isFavorite = await this.addresses.getFavoriteAddress(this.stop(), StopArea).catch(() => false);
    if (turn === this.turns) this.isFavorite.set(isFavorite);
  }

  /** The star turns at once; after a failure it goes back to what it was. */
  private async toggleFavorite(): Promise<void> {
    if (!this.users.isConnected()) {
      if (await this.auth.openCredentials()) await this.readFavorite();
      return;
    }
    const turn = ++this.turns;
    this.isFavorite.update((isFavorite) => !isFavorite);
    await this.addresses
      .setFavoriteAddress(this.stop(), StopArea)
      .catch(() => this.toaster.enabled({ content: 'errors.errorGraphQL' }));
    if (turn === this.turns) await this.readFavorite();
  }
}
