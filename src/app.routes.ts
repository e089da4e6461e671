/*
 * Decides which page an address shows and what is checked before it. The chatbot, the mail check
 * and the mandatory update stand outside the pathless group, so they skip some or all of the
 * checks on version, terms and mail that the group runs for the pages within it. Inside the group,
 * the wallet and account sections put AuthGuard before their children, and single pages add guards
 * of their own. Pages imported at the top belong to the first files, while the others are imported
 * when their route asks for them.
 */
import { inject } from '@angular/core';
import { mapToCanActivate, mapToCanActivateChild, Router, type Routes, type UrlTree } from '@angular/router';
import { NetworkService } from '@core/foundation/network/network.service';
import { findTravelLink } from '@core/foundation/network/shop-link';
import { EditionHomePage } from '@core/home/home-page/edition-home.page';
import { AuthGuard } from '@core/shell/guards/auth.guard';
import { CheckVersionGuard } from '@core/shell/guards/check-version.guard';
import { DeveloperGuard } from '@core/shell/guards/developer.guard';
import { MailVerifiedGuard } from '@core/shell/guards/mail-verified.guard';
import { NewcomerGuard } from '@core/shell/guards/newcomer.guard';
import { TermsGuard } from '@core/shell/guards/terms.guard';
import { TutoNotificationsGuard } from '@core/shell/guards/tuto-notifications.guard';
import { TutoServiceGuard } from '@core/shell/guards/tuto-service.guard';
import { ChatbotPage } from '@core/shell/onboarding/chatbot.page';
import { InitPage } from '@core/shell/start-pages/init.page';
import { NoNetworksPage } from '@core/shell/start-pages/no-networks.page';

/**
 * Returns the page to which the shop's tab leads, or the home page if the network sells nothing. Used as a guard instead of a
 * redirect, since redirects run before the guards, and a new passenger's network is unknown until they have accepted the terms.
 */
function findShop(): UrlTree {
  // Returns an address in either case, so the empty shop route that it guards is never shown
  // itself. That route has an empty list of children merely because the router refuses a route
  // with neither a component, a redirect nor children. A null or undefined link leads to /home.
  // The shop page itself needs two more segments, a tab and a service: /shop followed by just one
  // matches nothing.
  return inject(Router).parseUrl(findTravelLink(inject(NetworkService).current(), false) ?? '/home');
}

/**
 * The first match wins. An address without a route leaves the shown page as it is. Pages that no start shows have a file of their
 * own, which is loaded right after the first page.
 */
export const APP_ROUTES: Routes = [
  {
    path: 'chatbot',
    component: ChatbotPage,
    canActivate: mapToCanActivate([CheckVersionGuard, NewcomerGuard]),
  },
  {
    path: 'mail-verif',
    // Stands outside the group because MailVerifiedGuard would otherwise run for this page too,
    // and a guard that sends passengers to a page must not hold them up there again.
    loadComponent: async () => (await import('@core/identity/mail-verification/mail-verif.page')).MailVerifPage,
    canActivate: mapToCanActivate([CheckVersionGuard]),
  },
  {
    path: 'update-mandatory',
    // Has no guards, so it can be reached whatever the version check decides.
    loadComponent: async () => (await import('@core/shell/update/update-mandatory.page')).UpdateMandatoryPage,
  },
  {
    path: '',
    canActivate: mapToCanActivate([CheckVersionGuard, TermsGuard, MailVerifiedGuard]),
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/home' },
      { path: 'home', component: EditionHomePage },
      { path: 'help', loadComponent: async () => (await import('@core/shell/help/help.page')).HelpPage },
      { path: 'reporting', pathMatch: 'full', redirectTo: '/help' },
      { path: 'reporting/bug', redirectTo: '/help' },
      { path: 'settings', loadComponent: async () => (await import('@core/shell/settings/setting.page')).SettingPage },
      { path: 'diagnostic', loadComponent: async () => (await import('@core/shell/diagnostic/diagnostic.page')).DiagnosticPage },
      { path: 'debuggueur', loadComponent: async () => (await import('@core/shell/developer/debuggueur.page')).DebuggueurPage },
      {
        path: 'settings-dev',
        // The guards of the group run first, and DeveloperGuard is asked only if they let the
        // passenger through.
        loadComponent: async () => (await import('@core/shell/developer/settings-dev.page')).SettingsDevPage,
        canActivate: mapToCanActivate([DeveloperGuard]),
      },
      { path: 'init', component: InitPage },
      { path: 'changelog', loadComponent: async () => (await import('@core/shell/settings/changelog.page')).ChangelogPage },
      { path: 'no-networks', component: NoNetworksPage },
      { path: 'map-quenvo', loadComponent: async () => (await import('@core/map/map-page/map-quenvo.page')).MapQuenvoPage },
      {
        path: 'notifications',
        loadComponent: async () => (await import('@core/schedules/notifications/centre/notifications.page')).NotificationsPage,
        canActivate: mapToCanActivate([TutoNotificationsGuard]),
      },
      {
        path: 'tuto-notifications',
        // Must stay without TutoNotificationsGuard, which stands before the notifications and
        // their settings. If the guard leads here, it would otherwise meet itself again on its own
        // target.
        loadComponent: async () =>
          (await import('@core/schedules/notifications/tutorial/tuto-notifications.page')).TutoNotificationsPage,
      },
      {
        path: 'notification-detail',
        loadComponent: async () =>
          (await import('@core/schedules/notifications/centre/notification-detail.page')).NotificationDetailPage,
      },
      { path: 'tuto', loadComponent: async () => (await import('@core/shell/tutorial/tuto.page')).TutoPage },
      {
        path: 'shop',
        children: [
          { path: '', pathMatch: 'full', canActivate: [findShop], children: [] },
          { path: ':tab/:service', loadComponent: async () => (await import('@core/shop/buy/shop.page')).ShopPage },
        ],
      },
      {
        path: 'mobility',
        children: [
          { path: '', pathMatch: 'full', redirectTo: 'home' },
          {
            path: 'home',
            // The section's empty address leads here. Its redirect “home” has no leading slash and
            // so means /mobility/home, whereas “/home” would be the app's home page.
            loadComponent: async () => (await import('@core/home/mobility/mobility-home.page')).MobilityHomePage,
            canActivate: mapToCanActivate([TutoServiceGuard]),
          },
          {
            path: 'tuto',
            // Kept free of TutoServiceGuard for the same reason as the tutorial for notifications.
            loadComponent: async () => (await import('@core/home/mobility/services-tuto.component')).ServicesTutoComponent,
          },
        ],
      },
      {
        path: 'wallet',
        canActivateChild: mapToCanActivateChild([AuthGuard]),
        children: [{ path: '', loadComponent: async () => (await import('@core/tickets/wallet-page/wallet.page')).WalletPage }],
      },
      { path: 'success', loadComponent: async () => (await import('@core/shop/result/success.page')).SuccessPage },
      { path: 'post-success', loadComponent: async () => (await import('@core/shop/result/post-success.page')).PostSuccessPage },
      { path: 'failed', loadComponent: async () => (await import('@core/shop/result/failed.page')).FailedPage },
      {
        path: 'account',
        canActivateChild: mapToCanActivateChild([AuthGuard]),
        children: [
          {
            path: '',
            pathMatch: 'full',
            // AuthGuard is set on the parent with canActivateChild and so covers this page and the
            // ones below it, down to nested ones such as /account/cards/list. A page added to this
            // section is guarded without further work.
            loadComponent: async () => (await import('@core/account/hub/account-home.page')).AccountHomePage,
          },
          { path: 'manage', loadComponent: async () => (await import('@core/account/personal-data/manage.page')).ManagePage },
          {
            path: 'mobility-data',
            loadComponent: async () => (await import('@core/identity/mobility-data/mobility-data.page')).MobilityDataPage,
          },
          {
            path: 'agreements',
            loadComponent: async () => (await import('@core/identity/agreements/agreements.page')).AgreementsPage,
          },
          { path: 'orders', loadComponent: async () => (await import('@core/shop/history/orders.page')).OrdersPage },
          { path: 'jackpot', loadComponent: async () => (await import('@core/payment/wallet/jackpot.page')).JackpotPage },
          { path: 'payments', loadComponent: async () => (await import('@core/payment/saved-cards/payments.page')).PaymentsPage },
          {
            path: 'cards',
            children: [
              { path: '', pathMatch: 'full', redirectTo: 'list' },
              { path: 'list', loadComponent: async () => (await import('@core/account/mobility-cards/cards.page')).CardsPage },
              {
                path: 'add',
                // A sibling of the list and not a page below it. The address /account/cards alone
                // is redirected to /account/cards/list.
                loadComponent: async () => (await import('@core/account/mobility-cards/add-card.page')).AddCardPage,
              },
              {
                path: 'link',
                loadComponent: async () => (await import('@core/account/mobility-cards/link-card.page')).LinkCardPage,
              },
            ],
          },
          {
            path: 'addresses',
            loadComponent: async () => (await import('@core/account/addresses/addresses.page')).AddressesPage,
          },
          {
            path: 'consumption',
            loadComponent: async () => (await import('@core/consumption/history/consumption.page')).ConsumptionPage,
          },
          {
            path: 'consumption-detail',
            // A path of its own beside “consumption”. Paths are compared by whole segments, so
            // “consumption” doesn't catch this address. It has no children either, so
            // /account/consumption/detail would match nothing.
            loadComponent: async () => (await import('@core/consumption/history/consumption-detail.page')).ConsumptionDetailPage,
          },
          {
            path: 'transfers',
            loadComponent: async () => (await import('@core/consumption/transfers/transfers.page')).TransfersPage,
          },
          {
            path: 'communities',
            children: [
              {
                path: '',
                // The empty path doesn't hide the routes after it. For /account/communities/create
                // it leaves “create” over, has no children to take it, and the router goes on to
                // the next route.
                loadComponent: async () => (await import('@core/consumption/communities/my-communities.page')).MyCommunitiesPage,
              },
              {
                path: 'create',
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-create-update.page')).CommunityCreateUpdatePage,
              },
              {
                path: 'update/:idCommunity',
                // The same page as for creating a community. What differs is idCommunity, which
                // the router offers to an input of that name, as withComponentInputBinding is
                // switched on in the app's configuration.
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-create-update.page')).CommunityCreateUpdatePage,
              },
              {
                path: 'community/invite',
                // Must stay above “community/:idCommunity”, which would otherwise match first and
                // take “invite” for an id.
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-invite-member.page')).CommunityInviteMemberPage,
              },
              {
                path: 'community/:idCommunity',
                // Takes community/42 with “42” as idCommunity. For community/42/member/7 it leaves
                // two segments over, so the router moves on to the longer paths below.
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-details.page')).CommunityDetailsPage,
              },
              {
                path: 'community/:idCommunity/member/:idMember',
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-member.page')).CommunityMemberPage,
              },
              {
                path: 'community/:idCommunity/member/:idMember/consumptions',
                loadComponent: async () =>
                  (await import('@core/consumption/communities/community-member-consumptions.page'))
                    .CommunityMemberConsumptionsPage,
              },
            ],
          },
          {
            path: 'notifications-settings',
            // Passes two guards of its section and page in this order: AuthGuard from the account
            // section, then TutoNotificationsGuard. The notifications page further up has only the
            // second.
            loadComponent: async () =>
              (await import('@core/schedules/notifications/settings/notifications-settings.page')).NotificationsSettingsPage,
            canActivate: mapToCanActivate([TutoNotificationsGuard]),
          },
        ],
      },
      {
        path: 'schedules',
        children: [
          { path: '', pathMatch: 'full', redirectTo: 'Line' },
          {
            path: 'detail-stop',
            // This route and “detail-line” must stay above “:tab”, which accepts any single
            // segment and would take their names for a tab. The same holds for a fixed page added
            // later. The section's empty address ends at “:tab” with the value “Line”, capital
            // letter included.
            loadComponent: async () => (await import('@core/schedules/stop/detail-stop.page')).DetailStopPage,
          },
          {
            path: 'detail-line',
            loadComponent: async () => (await import('@core/schedules/line/detail-line.page')).DetailLinePage,
          },
          { path: ':tab', loadComponent: async () => (await import('@core/schedules/lists/schedules.page')).SchedulesPage },
        ],
      },
    ],
  },
];
