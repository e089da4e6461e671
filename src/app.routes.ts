import { mapToCanActivate, mapToCanActivateChild, type Routes } from '@angular/router';
import { AccountHomePage } from '@core/account/hub/account-home.page';
import { EditionHomePage } from '@core/home/home-page/edition-home.page';
import { AgreementsPage } from '@core/identity/agreements/agreements.page';
import { MailVerifPage } from '@core/identity/mail-verification/mail-verif.page';
import { MobilityDataPage } from '@core/identity/mobility-data/mobility-data.page';
import { MapQuenvoPage } from '@core/map/map-page/map-quenvo.page';
import { SchedulesPage } from '@core/schedules/lists/schedules.page';
import { DetailLinePage } from '@core/schedules/line/detail-line.page';
import { NotificationDetailPage } from '@core/schedules/notifications/centre/notification-detail.page';
import { NotificationsPage } from '@core/schedules/notifications/centre/notifications.page';
import { NotificationsSettingsPage } from '@core/schedules/notifications/settings/notifications-settings.page';
import { TutoNotificationsPage } from '@core/schedules/notifications/tutorial/tuto-notifications.page';
import { DetailStopPage } from '@core/schedules/stop/detail-stop.page';
import { AuthGuard } from '@core/shell/guards/auth.guard';
import { CheckVersionGuard } from '@core/shell/guards/check-version.guard';
import { MailVerifiedGuard } from '@core/shell/guards/mail-verified.guard';
import { NewcomerGuard } from '@core/shell/guards/newcomer.guard';
import { TermsGuard } from '@core/shell/guards/terms.guard';
import { TutoNotificationsGuard } from '@core/shell/guards/tuto-notifications.guard';
import { HelpPage } from '@core/shell/help/help.page';
import { ChatbotPage } from '@core/shell/onboarding/chatbot.page';
import { ChangelogPage } from '@core/shell/settings/changelog.page';
import { SettingPage } from '@core/shell/settings/setting.page';
import { InitPage } from '@core/shell/start-pages/init.page';
import { NoNetworksPage } from '@core/shell/start-pages/no-networks.page';
import { ShopPage } from '@core/shop/buy/shop.page';
import { FailedPage } from '@core/shop/result/failed.page';
import { PostSuccessPage } from '@core/shop/result/post-success.page';
import { SuccessPage } from '@core/shop/result/success.page';
import { TutoPage } from '@core/shell/tutorial/tuto.page';
import { UpdateMandatoryPage } from '@core/shell/update/update-mandatory.page';
import { OrdersPage } from '@core/shop/history/orders.page';

/** The first match wins. An address that has no route changes nothing. */
export const APP_ROUTES: Routes = [
  { path: 'chatbot', component: ChatbotPage, canActivate: mapToCanActivate([CheckVersionGuard, NewcomerGuard]) },
  { path: 'mail-verif', component: MailVerifPage, canActivate: mapToCanActivate([CheckVersionGuard]) },
  { path: 'update-mandatory', component: UpdateMandatoryPage },
  {
    path: '',
    canActivate: mapToCanActivate([CheckVersionGuard, TermsGuard, MailVerifiedGuard]),
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/home' },
      { path: 'home', component: EditionHomePage },
      { path: 'help', component: HelpPage },
      { path: 'settings', component: SettingPage },
      { path: 'init', component: InitPage },
      { path: 'changelog', component: ChangelogPage },
      { path: 'no-networks', component: NoNetworksPage },
      { path: 'map-quenvo', component: MapQuenvoPage },
      { path: 'notifications', component: NotificationsPage, canActivate: mapToCanActivate([TutoNotificationsGuard]) },
      { path: 'tuto-notifications', component: TutoNotificationsPage },
      { path: 'notification-detail', component: NotificationDetailPage },
      { path: 'tuto', component: TutoPage },
      { path: 'shop', children: [{ path: ':tab/:service', component: ShopPage }] },
      { path: 'success', component: SuccessPage },
      { path: 'post-success', component: PostSuccessPage },
      { path: 'failed', component: FailedPage },
      {
        path: 'account',
        canActivateChild: mapToCanActivateChild([AuthGuard]),
        children: [
          { path: '', pathMatch: 'full', component: AccountHomePage },
          {
            path: 'manage',
            loadComponent: () => import('@core/account/personal-data/manage.page').then(({ ManagePage }) => ManagePage),
          },
          { path: 'mobility-data', component: MobilityDataPage },
          { path: 'agreements', component: AgreementsPage },
          { path: 'orders', component: OrdersPage },
          { path: 'payments', loadComponent: async () => (await import('@core/payment/saved-cards/payments.page')).PaymentsPage },
          {
            path: 'addresses',
            loadComponent: async () => (await import('@core/account/addresses/addresses.page')).AddressesPage,
          },
          {
            path: 'notifications-settings',
            component: NotificationsSettingsPage,
            canActivate: mapToCanActivate([TutoNotificationsGuard]),
          },
        ],
      },
      {
        path: 'schedules',
        children: [
          { path: 'detail-stop', component: DetailStopPage },
          { path: 'detail-line', component: DetailLinePage },
          { path: ':tab', component: SchedulesPage },
        ],
      },
    ],
  },
];
