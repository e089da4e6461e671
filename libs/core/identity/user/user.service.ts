/*
 * Gathers what screens need for a signed-in passenger in one place and passes the calls on to the
 * services that do the work. Most members are the functions of those services under the same or a
 * similar name; the record itself lives in `UserRecordService`, and the one thing kept here is the
 * stamp of the day. A few requests go straight to the gateway, and their answers are returned
 * without being stored. The constructor registers `logout` with `AuthService`, and `logout` then
 * empties the shared state before it leads to the home page.
 */
import { inject, injectAsync, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { SortOrder } from '@core/api/schema.generated';
import { TransfersFetchService } from '@core/api/transfers/transfers-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { SentryService } from '@core/foundation/errors/sentry.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { BatchService } from '@core/foundation/push/batch.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { AccountChangesService } from '@core/identity/account-changes/account-changes.service';
import { PicturesService } from '@core/identity/account-changes/pictures.service';
import { SupportingDocumentsService } from '@core/identity/account-changes/supporting-documents.service';
import { AuthService } from '@core/identity/token/auth.service';
import { LoginState } from '@core/foundation/passenger/keycloak-token';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { findDailyStamp } from './daily-stamp';
import { UserChecksService } from './user-checks.service';
import { UserLoaderService } from './user-loader.service';
import { UserPartsService } from './user-parts.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';

/**
 * All that a signed-in passenger can do. Code that only needs to know who is signed in uses `thisPassenger`, and
 * `UserRecordService` for their record.
 */
@Service()
export class UserService {
  private readonly owner = inject(TokenStoreService).owner;
  private readonly record = inject(UserRecordService);
  private readonly loader = inject(UserLoaderService);
  private readonly parts = inject(UserPartsService);
  private readonly checks = inject(UserChecksService);
  private readonly account = inject(AccountChangesService);
  private readonly pictures = inject(PicturesService);
  private readonly documents = inject(SupportingDocumentsService);
  private readonly users = inject(UsersFetchService);
  private readonly orders = inject(OrdersFetchService);
  private readonly transfers = inject(TransfersFetchService);
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsService);
  /**
   * The dynamic import keeps this code out of the modules that are loaded with the service. Users
   * have to call the field and await the instance.
   */
  private readonly encryption = injectAsync(() =>
    import('@core/foundation/encryption/encryption.service').then((m) => m.EncryptionService),
  );
  private readonly settings = inject(SETTINGS);
  private readonly analytics = inject(AnalyticsService);
  private readonly errors = inject(SentryService);
  private readonly push = inject(BatchService);
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));
  private readonly toaster = inject(ToasterService);
  private readonly navigation = inject(NavController);
  /**
   * Unset until the first call of `getCryptoValue`. It survives a sign-out, as it depends on the
   * date and the settings and not on the passenger.
   */
  private stamp?: { day: string; number: number };

  constructor() {
    // The arrow function keeps `this`, since `logout` is an ordinary method. The action exists
    // only once this service has been created.
    inject(AuthService).addLogoutAction(() => this.logout());
  }

  // The record
  readonly current = this.record.current;
  /** Whether a passenger is signed in. Their record may still be loading. */
  readonly isConnected = (): boolean => !!this.owner();
  /**
   * Hands out a read-only view, so that changes go through `setPictureState`.
   */
  readonly getPictureState = (): Observable<number | null> => this.record.pictureState.asObservable();
  readonly setPictureState = (seconds: number | null): void => this.record.pictureState.next(seconds);
  readonly setLoginState = (state: LoginState): void => this.record.loginState.next(state);
  readonly getServiceSubscriptionState = this.record.getServiceSubscriptionState;

  // Loading the record, whole or part by part
  readonly getUser = this.loader.getUser;
  /**
   * The functions can be copied like this because the loader and the parts define them as arrow
   * functions, which keep their own `this`. An ordinary method, such as `findCertified`, would
   * lose it. These fields also have to stay below the injected services, as fields are set from
   * top to bottom.
   */
  readonly getReady = this.loader.getReady;
  readonly getAttributeCertification = this.parts.getAttributeCertification;
  readonly getServiceSubscription = this.parts.getServiceSubscription;
  readonly getCards = this.parts.getCards;
  /**
   * Fills the same `cards` section as `getCards`, but asks for enabled cards only unless told
   * otherwise.
   */
  readonly getMobilityCards = this.parts.getMobilityCards;
  readonly getMobilityCardsData = this.parts.getMobilityCardsData;
  readonly getAddresses = this.parts.getAddresses;
  readonly getDocuments = this.parts.getDocuments;
  readonly getCommunities = this.parts.getCommunities;
  readonly getUserWalletBalance = this.parts.getUserWalletBalance;

  // New terms and debts, which are checked after a sign-in or a payment
  readonly checkAgreementsAndDebts = this.checks.checkAgreementsAndDebts;
  readonly getSmsAgreement = this.checks.getSmsAgreement;
  readonly manageDebts = this.checks.manageDebts;
  readonly getDebtAndCheck = this.checks.getDebtAndCheck;

  // The account, its pictures and documents
  readonly update = this.account.update;
  readonly updateQuenvoAccount = this.account.updateQuenvoAccount;
  readonly createConsent = this.account.createConsent;
  readonly getConsents = this.parts.getConsents;
  readonly resetPassword = this.account.resetPassword;
  readonly delete = this.account.delete;
  readonly getProfilPicture = this.pictures.getProfilPicture;
  readonly getOtherUserProfilPicture = this.pictures.getOtherUserProfilPicture;
  readonly setProfilPicture = this.pictures.setProfilPicture;
  readonly renewProfilPicture = this.pictures.renew;
  readonly addDocument = this.documents.addDocument;
  readonly sendDocuments = this.documents.sendDocuments;

  // Kept for future editions; none uses these.
  readonly $isConnected = this.record.user.pipe(
    map((user) => !!user),
    distinctUntilChanged(),
  );
  /**
   * Emits the present record on subscription and null after a sign-out.
   */
  readonly getState = (): Observable<UserState | null> => this.record.user.asObservable();
  /**
   * Replaces the whole record. Sections that `user` lacks are gone afterwards, unlike with the
   * methods that load a single part.
   */
  readonly setState = (user: UserState): void => this.record.user.next(user);
  readonly getLoginState = (): Observable<LoginState> => this.record.loginState.asObservable();
  readonly mergeRemoteDataToState = this.record.mergeAnswer;
  readonly updateUserActivity = this.loader.updateUserActivity;
  readonly getUserPlatform = this.loader.getUserPlatform;
  readonly getAttributes = this.parts.getAttributes;
  readonly getProfiles = this.parts.getProfiles;
  readonly getStates = this.parts.getStates;
  readonly getDebts = this.parts.getDebts;
  readonly getPaymentCardsRemote = this.parts.getPaymentCardsRemote;
  readonly getAgreementsOfClient = this.checks.getAgreementsOfClient;
  readonly showBaseDebtModal = this.checks.showBaseDebtModal;
  readonly addVehicleStatePicture = this.pictures.addVehicleStatePicture;

  // Requests whose answers are not kept
  readonly getUserByEmail = (email: string) => this.users.getByEmail({ email, network: this.getNetworkId() });
  readonly checkQuenvoAccount = (userEmail: string) => this.users.getUserCheck({ userEmail });
  /**
   * Resolves to undefined if the answer holds no data or no user.
   */
  readonly getTags = async (key: string) => (await this.users.getTags({ network: this.getNetworkId(), key })).data?.me?.tags;

  /**
   * Asks for the newest orders first and unwraps the answer, so callers get the orders or
   * undefined.
   */
  readonly getOrders = async () => {
    const options = { sort: { createdAt: SortOrder.DESC } };
    return (await this.orders.getAll({ input: { options }, shopId: this.shops.getShopId() })).data?.me?.orders;
  };

  /**
   * Newest transfers come first, so offset 0 begins with the latest one. Callers get the whole
   * answer of the gateway, unlike with `getOrders`.
   */
  readonly getTransfers = (page: { limit: number; offset: number }) =>
    this.transfers.getAll({ ...page, sort: { createdAt: SortOrder.DESC }, input: { network: this.getNetworkId() } });

  /** Returns the number of today's stamp picture, by which inspectors tell a ticket from a screenshot. */
  async getCryptoValue(): Promise<number> {
    // The time is read once, so that the day and the number belong together even if midnight
    // passes while the encryption code is loading.
    const today = new Date();
    const day = today.toDateString();
    // The passphrase is decrypted at the first call of a day, and later calls reuse the number. On
    // 1 January 2027 the key is `Fri Jan 01 2027`; the next day it differs and the stamp is worked
    // out again. If decrypting fails, nothing is stored and the next call tries again.
    if (this.stamp?.day !== day) {
      const passphrase = (await this.encryption()).decrypt(this.settings.encryption.passphrase);
      this.stamp = { day, number: findDailyStamp(today, passphrase) };
    }
    return this.stamp.number;
  }

  /** Runs at every sign-out. Empties the record, which other code follows, and informs the services outside the app. */
  async logout(): Promise<void> {
    // Comes first, before anything is awaited, so that code following the record sees null at once
    // and not after the navigation.
    this.record.user.next(null);
    this.setLoginState(LoginState.DISCONNECTION);
    this.setPictureState(null);
    // Nobody waits for analytics, so a slow answer can't hold up the sign-out.
    void this.analytics.setUserID(null);
    void this.analytics.setUserProperty('email', null);
    // Without an argument this takes back the email and name that the loader set after loading the
    // record.
    this.errors.setUser();
    // Takes back the id that the loader sets when push messages are permitted.
    this.push.setCustomId(null);
    // Runs alongside the rest. If the vendor's service fails, the error is logged and the
    // passenger is signed out all the same.
    this.forgetPhone().catch((error: unknown) => console.error(error));
    await this.navigation.navigateRoot('/home'); // closes all other pages, which Ionic keeps with the passenger's data
    this.toaster.disable(); // a toast for the former passenger would delay the next one
    this.toaster.enabled({ content: 'account.logoutSuccess' });
  }

  /** Removes this phone from the barcode vendor's service. The next passenger enrols it under their own name. */
  private async forgetPhone(): Promise<void> {
    const barcodes = await this.barcodes();
    // Asks for the status first, so a phone for which the service reports none is left alone.
    if (barcodes.checkServiceStatus()) await barcodes.unenroll();
  }

  /**
   * Returns undefined while no network is loaded, whereas the method of the same name in
   * `UserPartsService` throws. The requests above are then sent without a network.
   */
  private getNetworkId(): string | undefined {
    return this.networks.current()?.id;
  }
}
