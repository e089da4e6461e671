/*
 * Draws the frame around the pages and ties it to the phone: back button, links from outside,
 * network state and payments that were left open. The constructor sets up the first page, the link
 * listener and the back button at once, while the remaining steps wait until the platform is
 * ready. Signals for the footer, keyboard and banners flow into one set of classes for the outlet.
 * Payments are resumed from two places, at the start and when a link reports the return from a
 * payment.
 */
import { Component, computed, inject, injectAsync, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { App } from '@capacitor/app';
import { ScreenOrientation } from '@capacitor/screen-orientation';
import { SplashScreen } from '@capacitor/splash-screen';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { NetworkType } from '@core/foundation/connectivity/connectivity-state';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { afterFirstQuestions } from '@core/foundation/device/after-paint';
import { DeviceService } from '@core/foundation/device/device.service';
import { SwitchEnvService } from '@core/shell/update/switch-env.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { BatchService } from '@core/foundation/push/batch.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterComponent } from '@core/foundation/toasts/toaster.component';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { MapLibraryService } from '@core/map/canvas/map-library.service';
import { ComingComponent } from '@core/shell/banners/coming.component';
import { FakePositionHeaderComponent } from '@core/shell/banners/fake-position-header.component';
import { PreprodHeaderComponent } from '@core/shell/banners/preprod-header.component';
import { FooterPlaceService } from '@core/shell/footer/footer-place.service';
import { FooterComponent } from '@core/shell/footer/footer.component';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Platform } from '@ionic/angular/platform';
import { isPaymentReturn, readDeepLink } from './deep-link';
import { openHomeWhenNothingShows } from './first-page';

/** Priority of the app's handler for the phone's back button: above Ionic's navigation (0), below its overlays (100). */
const BEFORE_THE_KIT = 1;

/** Root component: the frame around every page. Also starts what needs the device. */
@Component({
  selector: 'app-root',
  imports: [
    ComingComponent,
    IonApp,
    IonRouterOutlet,
    FakePositionHeaderComponent,
    FooterComponent,
    PreprodHeaderComponent,
    ToasterComponent,
  ],
  templateUrl: './app.component.html',
})
export class AppComponent {
  private readonly device = inject(DeviceService);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  protected readonly statusbar = inject(StatusbarService);
  private readonly switchEnv = inject(SwitchEnvService);
  private readonly analytics = inject(AnalyticsService);
  private readonly push = inject(BatchService);
  private readonly signInFirst = inject(SignInFirstService);
  private readonly modals = inject(ModalService);
  /**
   * Gives a function, not the service: the import runs when that function is called, which keeps
   * the payment code out of the files needed for the first page.
   */
  private readonly cardPayment = injectAsync(() =>
    import('@core/payment/card/cb-payment.service').then((m) => m.CbPaymentService),
  );
  private readonly payments = injectAsync(() =>
    import('@core/payment/outcome/payment-outcome.service').then((m) => m.PaymentOutcomeService),
  );
  private readonly newVersion = injectAsync(() =>
    import('@core/shell/update/new-version.service').then((m) => m.NewVersionService),
  );
  private readonly mapLibrary = inject(MapLibraryService);
  /**
   * A required view query throws if it is read before the view exists. That is why this one and
   * the outlet are read inside callbacks and not directly in the constructor.
   */
  private readonly toastView = viewChild.required<ToasterComponent>('appToaster');
  private readonly outlet = viewChild.required(IonRouterOutlet);

  private readonly isFooterLowered = inject(FooterPlaceService).isLowered;
  protected readonly haveFooter = signal(false);
  protected readonly haveKeyboard = signal(false);
  protected readonly preprodBannerIsEnable = signal(false);
  /**
   * With requireSync, the source must have a value at the moment of subscription, or toSignal
   * throws. In return, the signal is never undefined.
   */
  protected readonly fakePositionIsActivate = toSignal(inject(GeolocationService).fakePositionIsActivate, { requireSync: true });
  /**
   * An open keyboard takes the footer's class away even though haveFooter stays true. With both
   * banners shown, three classes are set together: preprod, fake and fake-and-preprod.
   */
  protected readonly outletClasses = computed(() => ({
    'with-footer': this.haveFooter() && !this.haveKeyboard(),
    'lowered-footer': this.isFooterLowered(),
    preprod: this.preprodBannerIsEnable(),
    fake: this.fakePositionIsActivate(),
    'fake-and-preprod': this.preprodBannerIsEnable() && this.fakePositionIsActivate(),
  }));

  constructor() {
    openHomeWhenNothingShows(this.router);
    this.manageOpenFromDeepLink();
    const platform = inject(Platform);
    // Ionic's own handler has a lower priority and runs only if next() is called. A press that
    // pages.goBack() has dealt with therefore ends here and doesn't go back twice.
    platform.backButton.subscribeWithPriority(BEFORE_THE_KIT, (next) => {
      // On the first page, the back button leaves the app, as a phone's other apps do. Ionic would do nothing.
      if (!this.outlet().canGoBack()) App.minimizeApp().catch((error: unknown) => console.error(error));
      else if (!this.pages.goBack()) next();
    });
    void platform.ready().then(() => this.startDevice());
  }

  /** Runs all steps at once. No step waits for another, and one that fails doesn't keep the others from running. */
  private startDevice(): void {
    const steps: (() => unknown)[] = [
      () => this.device.isNative && ScreenOrientation.lock({ orientation: 'portrait' }),
      () => this.device.isNative && SplashScreen.hide(),
      () => this.analytics.initialize(),
      () => this.manageNetworkConditions(),
      () => this.statusbar.initStatusBar(this.toastView()),
      () => this.preprodBannerIsEnable.set(this.device.isNative && this.switchEnv.getEnv() === 'preprod'),
      () => this.push.batchStarter(),
      () => this.resumePayments(),
      () => this.mapLibrary.loadAhead(),
      () => this.leadFocus(),
      () => afterFirstQuestions().then(this.newVersion),
    ];
    // The async wrapper turns an error thrown at once into a rejection, so a single catch covers
    // both kinds of step. If the steps were called directly, the first one to throw would end the
    // loop.
    for (const step of steps) void (async () => step())().catch((error: unknown) => console.error(error));
  }

  private async leadFocus(): Promise<void> {
    await afterFirstQuestions();
    // Hands over a function instead of the id, so that the id is read when it is needed and not
    // once at the start.
    (await import('@core/foundation/navigation/lead-focus')).leadFocusToPages(() => this.pages.getOpeningId());
  }

  /**
   * The card provider is set up before the payments are resumed. Its failure is caught on its own,
   * so that resume() runs even without cards. In a browser, that part is skipped.
   */
  private async resumePayments(): Promise<void> {
    await afterFirstQuestions();
    // Rejects in a network that takes only mobile money, since there is no key of a card provider.
    if (this.device.isNative)
      await this.cardPayment()
        .then((cards) => cards.initialize())
        .catch((error: unknown) => console.error(error));
    (await this.payments()).resume();
  }

  private manageOpenFromDeepLink(): void {
    if (!this.device.isNative) return; // a browser opens the address itself
    void App.addListener('appUrlOpen', ({ url }) => {
      // Anybody can write such a link, so it proves no payment: the shop is asked. A window that waits for the payment stays
      // open.
      if (isPaymentReturn(url)) return void this.resumePayments();
      // A link that readDeepLink doesn't recognise is ignored, and the shown page stays. Otherwise
      // the commands become an address: ['schedules', 'detail-line'] gives /schedules/detail-line.
      const target = readDeepLink(url);
      if (!target) return;
      // Sheets are closed before the navigation, which may open one of its own.
      const page = pageLink(this.router.createUrlTree(['/', ...target.commands]).toString());
      // Uses finally and not then, so that the page opens even if closing a sheet fails.
      void this.modals.closeAll().finally(() => this.pages.open(page, {}));
    });
  }

  /**
   * Announces changes and not states. If the first state already has a network, lastType is still
   * undefined and no message appears. If NOTHING is followed by an available network, the return
   * is announced and restore() is called. Only the warning is limited to the installed app.
   */
  private manageNetworkConditions(): void {
    let lastType: NetworkType | undefined;
    this.internet.getState().subscribe(({ networkType, networkAvailable }) => {
      if (networkType === NetworkType.NOTHING && this.device.isNative) {
        this.toaster.enabled({ content: 'other.noNetwork', type: ToastType.WARN });
      } else if (networkAvailable && lastType === NetworkType.NOTHING) {
        this.toaster.enabled({ content: 'other.networkReturn' });
        void this.signInFirst.restore();
      }
      // Must come after the comparisons. Set any earlier, it would make them compare the new state
      // with itself, and the return of the network would go unnoticed.
      lastType = networkType;
    });
  }
}
