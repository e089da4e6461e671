import type { Type } from '@angular/core';
import { ALGORITHM_TABS, ITINERARY_TABS, MAP_TABS, OTP_MODES_DEFAULT } from '@core/journeys/planners/planner-tabs';
import { CORE_DEFAULT_WIDGETS } from '@core/home/widgets/home-widget';
import { CARBON_IMPACT_TABLE } from '@core/journeys/carbon/carbon-impact-table';
import { CardConfigState, NotificationStatus, PlannerType, type AnalyticsProvider } from '@core/foundation/patterns/constants';
import { ZiboImages } from '@core/foundation/pictures/zibo-images';
import { ACCOUNT_CONSUMPTION_SHORTCUTS, ACCOUNT_INFO_SHORTCUTS, ACCOUNT_PAYMENT_SHORTCUTS } from './account-shortcuts';
import { MainMenuDefault } from './menu-items';

/** Loads a component when it is needed. The table names components by their loaders, so that it imports none of them. */
export type ComponentLoader = () => Promise<Type<object>>;

export interface HeaderIcon {
  iconPath: string;
  redirectUrl?: string | null;
  /** The text for screen readers; if missing, the network's name. */
  alt?: string;
  style?: { margin?: string | null; background?: string | null; height?: string | null };
}

/** What the passenger has to fill in before a form can be sent. */
export interface RequiredInformations {
  requiredDocuments: string[];
  requiredAttributes: string[];
  /** Information that the account doesn't hold. With `isMeta` it is sent with the request and saved nowhere. */
  requiredSpecific: { value: string; isMeta: boolean }[];
}

const nothingRequired = (): RequiredInformations => ({ requiredDocuments: [], requiredAttributes: [], requiredSpecific: [] });

/**
 * Every switch of the app with its default value, which an edition can replace in its `config.ts`. The dots in a key have no
 * meaning.
 */
export const DefaultConfig = {
  // Shop
  /** Buy screen of the shop: 'DEFAULT' the product catalogue, 'DECISION_HELPER' the fare decision helper */
  'shop.buy.type': 'DEFAULT' as 'DEFAULT' | 'DECISION_HELPER',
  /** Fares depend on origin and destination; when false, the fare arguments are dropped when a product is added to the order and tickets do not show their origin and destination */
  'shop.buy.decision-helper.use-dynamic-fares': true,
  /** Component that the decision helper opens as a modal to choose areas; its button shows only when set */
  'shop.buy.decision-helper.areas-component': null as ComponentLoader | null,
  /** Tapping a product opens its detail instead of adding it */
  'shop.add_to_cart.redirect_to_detail': false,
  /** Ordered names of the checks run before a product is added to the order, among 'external_product_need_mobility_card', 'external_incompatible_with_internal', 'check_cb2d_enrolment' and 'external_product_needs_service_subscription'; the first failing check shows its message as a toast for 5000 ms and the product is not added */
  'shop.add_to_order_middlewares': [] as string[],
  /** Underlined titles in the catalogue */
  'shop.titles.underlined': true,
  /** Before a product is added, the subscription and sign-in check runs (lets signed-out users browse the shop) */
  'shop.access.disconnected': false,
  /** Journey results offer the journey's tickets to a signed-in user */
  'shop.itinerary.enabled': false,
  /** Journey results compute and offer only the tickets that the journey needs */
  'shop.itinerary.journey-tickets-optimization.enabled': false,
  /** A card payment needs a saved card; when false, the card provider's new-card flow may pay without one */
  'shop.buy.save.card.mandatory': true,
  /** The catalogue hides category titles */
  'shop.defaultDisplay.category.hideTitles': false,
  /** Every catalogue category starts open (otherwise only the first) */
  'shop.display.allCategories': false,
  /** The catalogue filters products by the user's profiles */
  'shop.profiles.filter': false,
  /** A product for profiles that the user lacks cannot be bought */
  'shop.forbidden.buy.profile': false,
  /** Service id (network id, a colon and the service's own name) that must be active before a paid mobility card is requested */
  'shop.buy.paid-mobility-card.required-service': null as string | null,
  /** Service id whose shop (the route '/shop/buy/' followed by that id) opens once the required service is active */
  'shop.buy.paid-mobility-card.service-redirection': null as string | null,

  // Map
  /** Filter tabs of the interactive map */
  'map.tabs.items': MAP_TABS,
  /** Icon size and text offset of point-of-interest clusters and of the selected mobility point */
  'map.poi-service.properties': { size: 0.4, translate: [8, -2] },
  /** Point-of-interest sources left off the map page */
  'map.excluded.services': [] as string[],

  // Side menu, header and footer
  /** The side menu tree */
  'main.menu.items': MainMenuDefault,
  /** Style class of the menu's background picture */
  'main.menu.image_class': null as string | null,
  /** File of the menu's background picture; the picture shows only when set */
  'main.menu.image_string': null as string | null,
  /** Underlined section titles */
  'main.menu.titles_underlined': true,
  /** Bold entry titles */
  'main.menu.subtitles_bold': true,
  /** The menu's sign-in and register buttons take the 'reversed' style */
  'main.menu.button.reverse': false,
  /** The menu shows the on-demand transport block */
  'main.menu.tad': false,
  /** The menu shows the consumption button (when the shop carousel shows) */
  'main.menu.consumption': true,
  /** Icons of the home header; the entry with the path below shows the current network's logo */
  'home.header.icons': [
    { iconPath: 'assets/images/icons/network.svg', redirectUrl: null, style: { margin: null, background: null } },
  ] as HeaderIcon[],
  /** The home header shows the network name */
  'header.network.show': false,
  /** The home header shows the maker's powered-by mark */
  'header.poweredByYondra.show': false,
  /** Colour of the powered-by mark */
  'header.poweredByYondra.color': 'var(--yd-black)',
  /** Underlined page header titles */
  'global.header.title_underlined': true,
  /** The footer bar has a top border */
  'footer.border-top.show': false,
  /** Component that the footer's menu item opens as a modal */
  'footer.menu.component': (() =>
    import('@core/shell/menu/menu.component').then(({ MenuComponent }) => MenuComponent)) as ComponentLoader,
  /** The footer uses its several-services layout even when the network has one service */
  'multiple-services-footer': false,
  /** The settings page offers the language choice */
  'settings.language.show': true,
  /** The help page opens the environment's service link */
  'help.redirect-service': false,
  /** The help page shows the per-service form */
  'help.services-form.show': true,
  /** Schedule headers use the colour 'var(--yd-header-schedule)' instead of the line's text colour */
  'schedule.header.specific.color': false,
  /** The mobility pages show their tutorial first until the local key TUTO_MOBILITY is stored */
  'mobility-tuto-enabled': true,
  /** The onboarding conversation asks the user to choose a network */
  'network.can-choose': false,
  /** Picture of the onboarding conversation's button */
  'chatbot.button.icon': null as string | null,

  // Home and mobility pages
  /** The home widget list */
  'home.widgets.items': CORE_DEFAULT_WIDGETS,
  /** The user's stored widget choice applies; when false the configured list is used unchanged */
  'home.widgets.enabled': true,
  /** Underlined home section titles */
  'home.h2.underlined': true,
  /** The home page shows the network logo as background */
  'home.background_logo.show': false,
  /** The home page shows its bottom pictures */
  'home.bottom_image.show': true,
  /** Underlined titles of the mobility services page */
  'mobilities.titles.underlined': true,
  /** Service tabs take their service's colour (the style variable '--yd-' followed by the service's own name) */
  'mobilities.tabs.services.color': false,
  /** Mobility icons specific to the network (icon name made of the source, '_' and the network id without dashes in upper case) */
  'mobility.icon.specific-network': false,
  /** Style class of the mobility page's pictures */
  'service-maas.page.img.class': null as string | null,
  /** The side menu offers the network switcher and the home page checks for a closer network */
  'geolocation-switch-network-enabled': false,
  /** The wallet groups identical tickets, and the edition's shop card shows its multiple-slides form */
  'tickets-display-unique': false,

  // Account
  /** The account home shows the user's QR code card */
  'account.display.user.qrcode': true,
  /** Requirement form of the add-card page */
  'account.cards.add.requiredInformations': nothingRequired(),
  /** Requirement form of the link-card page */
  'account.cards.link.requiredInformations': nothingRequired(),
  /** Card actions of the cards page (CardConfigState): 'all' both, 'create' a new card only, 'link' an existing card only */
  'account.cards': CardConfigState.ALL as CardConfigState,
  /** 'my information' shortcuts of the account home */
  'account.carding.account': ACCOUNT_INFO_SHORTCUTS,
  /** Payment shortcuts of the account home */
  'account.carding.paiement': ACCOUNT_PAYMENT_SHORTCUTS,
  /** Consumption shortcuts of the account home */
  'account.carding.consumption': ACCOUNT_CONSUMPTION_SHORTCUTS,
  /** The personal-data page offers the profile document upload */
  'account.manage.profile': false,
  /** The account home shows the persona picture beside the consumption shortcuts */
  'account.user.show_rpxl': true,
  /** Underlined account titles */
  'account.titles.underlined': true,
  /** Extra components placed on the account home */
  'account.section.components': [] as ComponentLoader[],
  /** When isBlocked is true, deleting the account opens redirectUrl in the system browser, or the help form when there is no URL */
  'account.anonymization': { isBlocked: false, redirectUrl: null as string | null },
  /** Allowed amount, in currency units, of an in-app wallet credit or transfer */
  'account.jackpot.range': { min: 10, max: 1000 },
  /** Community members can be given tickets */
  'account.commus.transferTicket.enabled': true,
  /** Community members can be given wallet money */
  'account.commus.transferJackpot.enabled': true,
  /** Consumption pages show the budget alert */
  'account.consumptions.alert-budget': true,
  /** Consumption cards offer the invoice download */
  'account.consumptions.has_invoice': false,
  /** Consumption entries show the service text */
  'account.consumptions.show_service_text': true,
  /** Maximum length of the card number on the link-card page */
  'card.number.maxSize': 99,
  /** The cards page also lists disabled cards */
  'card.display.deactivated': true,

  // Schedules and traffic information
  /** The stop page shows nearby stations (not for train stops) */
  'schedules.detail-stop.proximity.show': true,
  /** The schedules header shows the surtitle 'quenvo.core.shop.surtitle' */
  'schedules.header.surtitle': true,

  // Journey planning
  /** Public-transport planner (PlannerType: 'navitia', 'otp', 'fluo') */
  'itinerary.type': PlannerType.NAVITIA as PlannerType,
  /** Mode filters of the map and planner when the planner is 'otp' */
  'itinerary.otp.modes': OTP_MODES_DEFAULT,
  /** Algorithm tabs of the planner's options */
  'itinerary.params-itinerary.tabs': ALGORITHM_TABS,
  /** Tabs added after the planner's mode tabs */
  'itinerary.tabs': ITINERARY_TABS,
  /** Initial algorithm of a journey request */
  'itinerary.filter.algorithmType': 'DEFAULT',
  /** On-demand transport conditions: a request whose modes are exactly walking and on-demand transport and that starts less than 24 hours ahead is refused with the toast 'itinerary.tad.conditions.toaster'; the journey detail shows the conditions */
  'itinerary.tad.conditions': false,
  /** The journey detail shows walking texts */
  'itinerary.detail.walk.text.show': false,
  /** Journey results show the on-demand transport text */
  'itinerary.TAD.text.show': false,
  /** Journey results show the walking time when it exceeds one minute */
  'navitia.itinerary.display.walk.text': true,
  /** The journey step button is white on 'var(--yd-itinerary-step-button)' instead of black on 'var(--yd-secondary)' */
  'navitia.itinerary.display.button.primary': true,
  /** The planner options offer the wheelchair filter */
  'navitia.itinerary.display.wheelchair.filter': true,
  /** The planner options offer the walking-speed tabs */
  'navitia.itinerary.display.walkingSpeed.filter': true,
  /** Stop lists show the child stops of a stop area */
  'navitia.stops.childrens.show': false,
  /** Comparison table of the carbon impact view */
  'carbon.impact.enum': CARBON_IMPACT_TABLE,
  /** A bike-sharing tab is offered even when the network has no bike-rental category */
  'bypass-vls-filters': false,
  /** Time zone sent with journey requests */
  'global.timezone': 'Europe/Paris',
  /** Mobility filter tabs in the planner and in the home nearby widget */
  'global.show_mobility_filters': true,

  // Payment, tickets and the wallet
  /** Payment method preselected when it is enabled for the order, else 'CB' */
  'payment.methods.default': 'CB',
  /** Route opened after a card is added for a charging-station payment, and target of charging-station entries */
  'payment.car-charging.redirect-path': null as string | null,
  /** Texts; a service whose id contains one of them gets no wallet tab */
  'wallet.titles.services.excluded': [] as string[],
  /** The wallet's description names the service instead of the text 'quenvo.core.shop.wallet.description.bus' */
  'global.wallet.service-name': true,
  /** The wallet shows the service name as a subtitle */
  'global.wallet.service-name-subtitle': true,
  /** Wallet tabs only for services whose subscription is ENABLED and that 'wallet.titles.services.excluded' does not exclude */
  'global.wallet.filter-services': true,
  /** Tickets show a generic picture instead of the service's */
  'global.image.services.generic': false,
  /** A validated 2D-barcode ticket that comes back without its external code counts as validated instead of failing with 'External QRCode not found' */
  'bypass.cb2d.validation.error': false,
  /** The purchase page shows its subtitle */
  'ticket.purchase.subtitle.show': false,
  /** The travel button leads to '/mobility/home' instead of '/shop/buy/' followed by the id of the network's first service */
  'global.have_mobility': false,
  /** Offline use of tickets: tickets are loaded at sign-in, a validation without network is queued and counts as valid, losing the network leads to the ticket shop, and the footer is disabled offline */
  'offline.purchase.allow': false,

  // Help, contact, agreements and identity
  /** Help buttons open the environment's customContactUrl in the system browser instead of '/help' */
  'global.header.help.redirect_external': false,
  /** Page headers open one contact form for the whole app */
  'contact-one-form': false,
  /** Agreement links stand inside the agreement's label instead of a separate link */
  'chatbot.agreements.links-text': false,
  /** The agreement screens show the note on mandatory agreements */
  'agreements.mandatory.show': false,
  /** The mobility-data page shows the supporting-document card */
  'justification.document.allowed': true,
  /** The mobility-data page hides its empty-state button */
  'global.all-services.auto-activated': false,
  /** The mobility-data page lists only services whose subscription is ENABLED or IN_CHECK */
  'mobility-data.page.services.only-activated': true,
  /** Several-network build: a service's text key is 'mobilityCategory.' followed by its category instead of 'quenvo.core.' followed by the service's own name and '.title', consumption colours and icons by category, service pictures per network */
  'multi-network-app': false,
  /** Biometric sign-in and storage of the credentials */
  'global.biometric': false,
  /** A failed sign-in offers the account migration instead of the error toast */
  'global.login.migration-redirection': false,

  // Core services and display
  /** Table of the persona pictures shown by every subsystem */
  'global.image.zibo': ZiboImages,
  /** Notification channel (NotificationStatus): 'push' the notification centre and the push SDK, 'xml' the news-feed modal, 'disable' none */
  'global.notification.status': NotificationStatus.DISABLE as NotificationStatus,
  /** Analytics provider; none switches analytics off */
  'global.analytics.provider': null as AnalyticsProvider | null,
  /** Period, in milliseconds, of the position refresh */
  'global.geolocation.timeToRefreshPosition': 15000,
  /** Country filter of the Azure Maps geocoder, country of addresses stored from a text, country code of the Apple Pay and Google Pay requests */
  'global.countrySet': 'FR',
  /** Search radius passed to the geocoder */
  'geocoder.radius': null as number | null,
  /** Point-of-interest configurations are read from the 'generic' folder instead of the network's */
  'global.poi.generic-path': false,
  /** Network logos are read from the 'generic/' folder under the network id without its first dash-separated part */
  'global.logo-networks.generic': false,
  /** Name shown in the network-change toast instead of the network's own */
  'new-network.custom.name': null as string | null,
  /** Legal links come from the environment's other-language table */
  'legalsUrls.english.enabled': false,
  /** Currency of an amount that carries none; 'XOF' is formatted apart */
  'global.currency': 'EUR',
  /** Locale of the price display */
  'global.locale': 'fr',
  /** Default country of the phone number input */
  'global.default.phone_indicator': 'fr',
  /** The shop header shows the current service's name above its title */
  'global.shop.header.show-name': true,
  /** The catalogue shows external products */
  'global.shop.external_product.visible': true,

  // No code reads these switches. They are kept for future editions.
  'shop.buy.decision-helper.always-show-all': false,
  'shop.buy.decision-helper.all-as-default-value': true,
  'map-quenvo.page.toggleIti.addAddress': false,
  'chatbot.message.welcome.show': true,
  'home.swiper-shop.icons': false,
  'home.external-link': null as string | null,
  'home.external-shop-link': null as string | null,
  'home.tad-link': null as string | null,
  'swiper-shop.disconnected.show': true,
  'swiper-shop.tickets.single-slide': true,
  'account.user.show_qrcode': true,
  'account.wallet.status': false,
  'consumptions.icon.one-color': false,
  'itinerary.params.walkingSpeed': false,
  'itinerary.params.wheelchair': false,
  /** Journey results draw the dotted and plain section lines */
  'navitia.itinerary.display.dot.lines': true,
  'cb-service-watch-update': false,
  'cb.remove.last': false,
  'actoll.service.id': null as string | null,
  'mobility-page-services-show': true,
  'global.services.specific-order': [] as string[],
};

export type ConfigTable = { [K in keyof typeof DefaultConfig]: Widened<(typeof DefaultConfig)[K]> };
export type ConfigKey = keyof ConfigTable;
export type ConfigOverlay = Partial<ConfigTable>;

type Widened<T> = T extends boolean ? boolean : T;
