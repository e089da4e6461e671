/*
 * Shows the account's shortcuts and takes the passenger to the one that was tapped. The record and
 * the shop's state are loaded for the current passenger and asked for again when the page is
 * entered. A tap passes through a guard that lets one shortcut open at a time, then through the
 * checks that its link needs, and ends in a modal, a navigation or a toast. The hardware back
 * button is blocked only while the page is in front.
 */
import { Component, computed, inject, signal, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { PictureProfileComponent } from '@core/account/pictures/picture-profile.component';
import { DsAccountCardComponent } from '@core/design/account/account-card.component';
import { DsAccountHeaderComponent } from '@core/design/account/account-header.component';
import { DsAccountCardingSectionComponent } from '@core/design/account/carding-section.component';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { DynamicComponent } from '@core/design/frames/dynamic.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import type { AccountCardingEntry } from '@core/foundation/config/account-shortcuts';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { UserService } from '@core/identity/user/user.service';
import { JackpotPaymentService } from '@core/payment/wallet/jackpot-payment.service';
import { FAVORITES } from '@core/schedules/lists/favoris.sheet';
import { ShopsService } from '@core/shop/order/shops.service';
import { AccountClosureService } from './account-closure.service';
import { MY_QR_CODE } from './my-qrcode.sheet';

/** The account's main page: who is signed in, and links to everything that belongs to them. */
@Component({
  selector: 'app-account-home',
  imports: [
    DsAccountCardComponent,
    DsAccountCardingSectionComponent,
    DsAccountHeaderComponent,
    DsButtonComponent,
    DsButtonLightComponent,
    DynamicComponent,
    IonContent,
    LoadedComponent,
    PictureProfileComponent,
    TranslatePipe,
  ],
  templateUrl: './account-home.page.html',
  styleUrl: './account-home.page.scss',
})
export class AccountHomePage {
  private readonly config = inject(ConfigService);
  private readonly users = inject(UserService);
  private readonly shops = inject(ShopsService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);
  protected readonly closure = inject(AccountClosureService);
  private readonly wallet = inject(JackpotPaymentService);
  private readonly signOut = inject(SignOutService);
  /**
   * Both loads below take this as their source, and redirectPath opens nothing while it is empty.
   */
  private readonly passenger = thisPassenger();
  private readonly backButton = backButtonBlocker();

  protected readonly iconEnum = IconEnum;
  protected readonly infoShortcuts = this.config.getConfig('account.carding.account');
  protected readonly paymentShortcuts = this.config.getConfig('account.carding.paiement');
  protected readonly consumptionShortcuts = this.config.getConfig('account.carding.consumption');
  protected readonly hasQrCode = this.config.getConfig('account.display.user.qrcode');
  protected readonly isUnderlined = this.config.getConfig('account.titles.underlined');
  /**
   * Null where the edition doesn't show the picture; the image configuration isn't read then.
   */
  protected readonly picture = this.config.getConfig('account.user.show_rpxl')
    ? this.config.getConfig('global.image.zibo').ZIBO_ACCOUNT
    : null;

  protected readonly user = this.users.current;
  /** The passenger's record. The app starts without waiting for it, so it may be missing when this page opens. */
  protected readonly record = loaded(this.passenger, () => this.users.getReady());
  /**
   * A failed load counts only while there is no user. If the record arrives by another way, the
   * failure no longer matters.
   */
  protected readonly hasFailed = computed(() => !this.user() && this.record.state() === 'failed');
  /** Whether the network has a shop that answers. The sections for payments and consumption need one. */
  protected readonly shop = loaded(this.passenger, () => this.shops.initStateShopAllowed());
  /**
   * Compared with true, so the sections stay hidden while the answer is pending or when there is
   * none.
   */
  protected readonly showSwiperShop = computed(() => this.shop.value() === true);
  protected readonly extras = signal<Type<object>[]>([]);
  /** The shortcut whose page is about to open. */
  protected readonly opening = signal<AccountCardingEntry | null>(null);

  protected readonly logout = busy(() => this.signOut.signOut());

  constructor() {
    // The sections appear together or not at all: Promise.all rejects as soon as one import fails,
    // and extras then keeps its empty list.
    Promise.all(this.config.getConfig('account.section.components').map((load) => load())).then(
      (components) => this.extras.set(components),
      (error: unknown) => console.error(error), // the page works without these sections
    );
  }

  /**
   * Ionic keeps a page alive beneath those opened on top of it, so the constructor doesn't run
   * again on the way back, but this hook does. The record is asked for only while the user is
   * missing, which gives a failed load another chance.
   */
  ionViewWillEnter(): void {
    this.shop.more();
    if (!this.user()) this.record.more();
  }

  /**
   * Blocking starts after the transition in and ends before the transition out, so the pages on
   * either side keep their own back button. The two hooks must stay paired: without the call to
   * free, the block would outlast the page.
   */
  ionViewDidEnter(): void {
    this.backButton.block();
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  protected async openModalQrCode(): Promise<void> {
    // The code is made from the passenger's record, so there is nothing to open without one.
    if (this.user()) await this.modals.open(MY_QR_CODE);
  }

  protected async redirectPath(entry: AccountCardingEntry): Promise<void> {
    // The signal serves as lock and as marker. A second tap while a shortcut is opening is
    // dropped, not queued.
    if (!this.passenger() || this.opening()) return;
    this.opening.set(entry);
    try {
      await this.follow(entry);
    } finally {
      // Runs on failure too. Otherwise one rejected call would leave every shortcut locked.
      this.opening.set(null);
    }
  }

  private async follow({ link, modal }: AccountCardingEntry): Promise<void> {
    // Both conditions are needed: the favorites link without the modal flag goes on to the router
    // like the others.
    if (modal && link === '/account/favorites') {
      await this.modals.open(FAVORITES);
      return;
    }
    // Taken before the first wait, so that the wallet's check can tell afterwards whether the
    // passenger is still on this page.
    const isHere = this.pages.followPage();
    // Ends without the general toast, since the check has already shown an error or an offer, or
    // the passenger has left.
    if (link === '/account/jackpot' && !(await this.checkJackpotAccess(isHere))) return;
    const isPushed = this.config.getConfig('global.notification.status') === NotificationStatus.PUSH;
    // The notification settings exist only where the status is PUSH. With another status isThere
    // is false, the router isn't called and the passenger gets the toast; other links aren't
    // affected.
    const isThere = link !== '/account/notifications-settings' || isPushed;
    // The router resolves to false when a guard refuses and rejects when a page can't be loaded.
    // The catch turns both into the same outcome.
    const isOpen = isThere && (await this.router.navigateByUrl(link).catch(() => false));
    // A navigation that another tap has replaced is no failure.
    if (!isOpen && !this.router.currentNavigation()) this.toaster.enabled({ content: 'quenvo.core.notAvailableNow' });
  }

  /**
   * Returns whether the wallet's page can open. Offers a wallet to a passenger without one, and that offer then opens the page by
   * itself. Stays silent if the passenger has left this page meanwhile.
   */
  private async checkJackpotAccess(isHere: () => boolean): Promise<boolean> {
    // Null stands for a failed request and is kept apart from an empty list, which means that
    // there is no wallet yet.
    const cards = await this.wallet.isJackpotActivated().catch(() => null);
    if (!isHere()) return false;
    if (!cards) this.toaster.enabled({ content: 'jackpot.initError' });
    else if (!cards.length) await this.wallet.presentModalActivation();
    // True only for a list with entries. Null gives the error toast and false, an empty list gives
    // the offer and false, and a list of two gives true.
    return !!cards?.length;
  }
}
