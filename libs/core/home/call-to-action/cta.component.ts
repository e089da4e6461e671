/*
 * Builds two shortcuts to the planner, for home and work, each with a predicted arrival time, and
 * a handler that opens the itinerary. createAction joins a fixed look with the signals of
 * travelTime and a tap handler, which checkModalOptions leads to sign-in, a toast, address entry
 * or the itinerary. The times found are kept through LastSeenService and read back when the
 * component is next created, so they can be shown before a new answer arrives.
 */
import { Component, effect, inject, injectAsync, input, signal, untracked } from '@angular/core';
import { AddressType } from '@core/api/schema.generated';
import { TravelTimeComponent } from '@core/design/gauges/travel-time.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { toLocalTime } from '@core/foundation/language/local-time';
import { busy } from '@core/foundation/loading/busy.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { whenSettled } from '@core/home/cards/when-settled';
import { LastSeenService } from '@core/home/home-page/last-seen.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { mapLink } from '@core/map/map-page/map-link';
import { TranslatePipe } from '@ngx-translate/core';
import { travelTime, type Travel } from './travel-time.base';

/**
 * An entry is absent if nothing was kept for that address, and undefined once its journey can't be
 * caught any longer.
 */
type Kept = Partial<Record<AddressType, Travel>>;

/** Buttons to the planner: to any place, home, and to work. The last two show when the passenger would arrive. */
@Component({
  selector: 'app-home-cta',
  imports: [IconComponent, TranslatePipe, TravelTimeComponent],
  templateUrl: './cta.component.html',
  styleUrl: './cta.component.scss',
})
export class HomeCtaComponent {
  private readonly pages = inject(PagesService);
  /**
   * Loaded by a dynamic import when an address is opened, not when the buttons are drawn.
   */
  private readonly mapLinks = injectAsync(() => import('@core/map/map-page/map-link.service').then((m) => m.MapLinkService));
  private readonly placing = injectAsync(() =>
    import('@core/account/addresses/place-address.service').then((m) => m.PlaceAddressService),
  );
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly lastSeen = inject(LastSeenService);
  private readonly passenger = thisPassenger();

  /** Whether the page is in view. */
  readonly inScreen = input(false);
  readonly color = input('var(--yd-cta-icon)');

  protected readonly iconEnum = IconEnum;
  private readonly isSettled = signal(false);
  /**
   * Read once at creation, because the effect in the constructor later writes the same key. With
   * nothing kept, the empty object lets a lookup by type give undefined.
   */
  private readonly kept = this.lastSeen.get<Kept>('travelTimes') ?? {};

  /**
   * Must be built in a field initializer or the constructor: travelTime calls inject, which needs
   * an injection context.
   */
  protected readonly arMbActions = [
    this.createAction(AddressType.HOME, {
      text: 'home.backHome',
      icon: IconEnum.FAR.faHome,
      event: AnalyticsEvents.HOME.CLICK_HOME_GOTO_ITINERARY_HOME,
    }),
    this.createAction(AddressType.WORK, {
      text: 'home.goWork',
      icon: IconEnum.FAR.faBriefcase,
      event: AnalyticsEvents.HOME.CLICK_HOME_GOTO_ITINERARY_WORK,
    }),
  ];

  constructor() {
    void whenSettled().then(() => this.isSettled.set(true));
    effect(() => {
      // Both travel signals are read outside untracked, so a new time for either button runs the
      // effect again.
      const travels: Kept = Object.fromEntries(this.arMbActions.map(({ type, travel }) => [type, travel()]));
      // Until the page has settled, or without a passenger, nothing is written. Signals read
      // inside keep don't become dependencies of the effect.
      if (this.isSettled() && this.passenger()) untracked(() => this.lastSeen.keep('travelTimes', travels));
    });
  }

  /**
   * Also called by checkModalOptions, so a tap on home with a known place sends two events: this
   * one and the one of the button.
   */
  async goToItineraryPage(address?: UserAddress): Promise<void> {
    void this.analytics.sendEvent(AnalyticsEvents.HOME.CLICK_HOME_HEREWEGO);
    if (!address) return void (await this.pages.open(mapLink, { isItinerary: true }));
    await (await this.mapLinks()).open(address, AddressMapType.UserAddress, AddressMapSource.HomeCTA, true);
  }

  protected readTime({ arrival }: Travel): string {
    return toLocalTime(arrival ?? '').toFormat('HH:mm');
  }

  /**
   * The type parameter keeps the exact type of the look, while its event must be one that
   * sendEvent accepts.
   */
  private createAction<Look extends { event: Parameters<AnalyticsService['sendEvent']>[0] }>(type: AddressType, look: Look) {
    // Both conditions are passed as functions, so that travelTime follows the signals in them: no
    // journey is requested while the page is out of view or still settling.
    const time = travelTime(
      type,
      () => this.inScreen() && this.isSettled(),
      () => this.kept[type],
    );
    // The event follows once the check has finished, also when it ended at sign-in or in a toast.
    // If the check throws, no event is sent.
    const callback = busy(async () => {
      await this.checkModalOptions(type, time.address);
      void this.analytics.sendEvent(look.event);
    });
    return { ...look, ...time, type, callback };
  }

  /** Plans a journey to the address. If its place is unknown, the passenger enters it first; a visitor is asked to sign in. */
  private async checkModalOptions(type: AddressType, address: () => UserAddress | null): Promise<void> {
    if (!this.passenger()) return void (await this.auth.openCredentials());
    // A failed request becomes null, so that failure and a missing user both end in the toast.
    const isKnown = await this.users.getReady().catch(() => null);
    if (!isKnown) return this.toaster.enabled({ content: 'errors.errorGraphQL' });
    // Read only after the wait, since the address may arrive with the user's data. That is why a
    // signal is passed instead of its value.
    const known = address();
    if (known?.coordinates) await this.goToItineraryPage(known);
    else await (await this.placing()).place(type);
  }
}
