/*
 * Builds the catalogue of events that the app reports, each a name with its default properties.
 * One small builder per area fills in the category, and some the action, so that an entry needs
 * little more than a name and a label. The builders all end in entry(), whose result is what
 * AnalyticsService.sendEvent takes. The objects are made once, as the module loads, and shared by
 * whoever sends them, so they must not be changed: the service merges a caller's properties into a
 * copy.
 */
import type { AnalyticsEvent } from './analytics-provider';

/**
 * The rest is spread last, so it can add properties and also replace the label or the category.
 * LOGIN becomes { label: 'Login', category: 'account', method: 'email' }. No action is set unless
 * the rest has one.
 */
const account = (name: string, label: string, rest: object = {}) => entry(name, { label, category: 'account', ...rest });
/**
 * Serves only the clicks around the shop. ADD_TO_CART, PURCHASE and the other events without a
 * label call entry() directly, so they carry no category either, unless the caller of sendEvent
 * gives one.
 */
const shop = (name: string, label: string) => entry(name, { label, category: 'ecommerce', action: 'click' });
/**
 * The action is fixed, as each home event is a click. An event of another kind would need a
 * parameter for it, as trip has.
 */
const home = (name: string, label: string) => entry(name, { label, category: 'home', action: 'click' });
/**
 * The action is a parameter because VIEW_ITINERARY_RESULTS reports a display and passes 'view';
 * the other itinerary events keep 'click'. The category sent is 'itinerary', whatever the builder
 * is called.
 */
const trip = (name: string, label: string, action = 'click') => entry(name, { label, category: 'itinerary', action });
/**
 * Adds the category and the action to the properties only, not to the name: each entry has to
 * write out its "click_plan_" prefix itself.
 */
const plan = (name: string, label: string) => entry(name, { label, category: 'plan', action: 'click' });
/**
 * Sets no action, since these events tell of states and outcomes too, such as a needed login or a
 * failed subscription. A caller can still pass one in the properties of sendEvent.
 */
const service = (name: string, label: string) => entry(name, { label, category: 'services' });
/**
 * Sets no action either, even for clicks: the property is absent, so unless the caller adds it, a
 * click on a ticket can be told only by its name and label.
 */
const ticket = (name: string, label: string) => entry(name, { label, category: 'tickets' });

/**
 * A function declaration is hoisted, so the builders above can use it. They are constants
 * themselves and must stay above the catalogue, which calls them while the module loads. Without
 * properties, each call gets a new empty object: entry('purchase') gives { name: 'purchase',
 * event: {} }.
 */
function entry(name: string, event: AnalyticsEvent['event'] = {}): AnalyticsEvent {
  return { name, event };
}

/**
 * All events that are reported. Names and labels are sent exactly as they stand here, odd ones too: the reports know them by
 * these.
 */
export const AnalyticsEvents = {
  ACCOUNT: {
    LOGIN: account('login', 'Login', { method: 'email' }),
    LOGOUT: account('logout', 'Logout', { method: 'email' }),
    REGISTER: account('sign_up', 'Registration'),
    ACCEPT_AGREEMENT: account('click_account_acceptAgreement', 'Agreement accepted'),
    BUTTON_REGISTER: account('click_register', 'Click on register'),
    BUTTON_TAB_REGISTER: account('click_tab_register', 'Click on tab register'),
    VERIFY_EMAIL: account('click_on_verify_email', 'Click on verify email'),
  },
  ECOMMERCE: {
    ADD_TO_CART: entry('add_to_cart'),
    ADD_CART_WITHOUT_SERVICE_ENABLED: entry('add_to_cart_without_service_enabled'),
    ADD_CART_WITHOUT_LOGIN: entry('add_to_cart_without_login'),
    REMOVE_FROM_CART: entry('remove_from_cart'),
    PURCHASE: entry('purchase'),
    ADD_PAYMENT_INFO: entry('add_payment_info'),
    VIEW_CART: entry('view_cart'),
    VIEW_ITEM: entry('view_item'),
    CLICK_ECOMMERCE_SEARCH_PRODUCT: shop('click_ecommerce_search_product', 'Clique sur recherche produit'),
    CLICK_ECOMMERCE_GOTO_WALLET: shop('click_ecommerce_goto_wallet', 'Clique sur wallet'),
    CLICK_HOME_PAGE_GOTO_SHOP_BUTTON: shop('click_home_page_goto_shop_button', 'Clique sur le bouton Voir la boutique'),
    CLICK_SWIPER_SHOP_GOTO_WALLET: shop('click_swiper_shop_goto_wallet', 'Clique sur le wallet'),
    CLICK_SWIPER_SHOP_GOTO_SHOP_TICKET_AB: shop(
      'click_swiper_shop_goto_shop_ticket_ab',
      'Clique sur le ticket Acheter un titre orange',
    ),
    CLICK_SWIPER_SHOP_GOTO_SHOP_TICKET: shop('click_swiper_shop_goto_shop_ticket', 'Clique sur le ticket Acheter un titre'),
  },
  FOOTER: {
    CLICK_FOOTER_ELEMENT: entry('click_footer_element', { label: 'Click footer element', category: 'footer' }),
  },
  HOME: {
    CLICK_HOME_HEREWEGO: home('click_home_hereWeGo', 'Clique sur "On va ou ?"'),
    CLICK_HOME_GOTO_ITINERARY_HOME: home('click_home_gotItineraryHome', 'Clique vers itinéraire maison'),
    CLICK_HOME_GOTO_ITINERARY_WORK: home('click_home_gotItineraryWork', 'clique vers itinéraire travail'),
    CLICK_HOME_GOTO_BUYTICKET: home('click_home_gotBuyTicket', 'Clique vers Boutique'),
    CLICK_HOME_GOTO_VALIDTICKET: home('click_home_gotValidTicket', 'Clique vers un ticket valide'),
    CLICK_HOME_GOTO_WALLETTICKET: home('click_home_gotWalletTicket', 'Clique vers portefeuille de titre'),
    CLICK_HOME_GOTO_NOTIFICATIONCENTER: home('click_home_gotNotificationCenter', 'Clique vers centre de notification'),
    CLICK_HOME_GOTO_PLAN: home('click_home_gotPlan', 'Clique sur plan'),
    CLICK_HOME_GOTO_DETAILSTOP: home('click_home_gotDetailStop', "Clique sur détail d'un arrêt"),
    CLICK_HOME_GOTO_MORESTOPS: home('click_home_gotMoreStops', "Clique vers plus d'arrêts"),
    CLICK_HOME_GOTO_DETAILLINE: home('click_home_gotDetailLine', "Clique sur détail d'une ligne"),
  },
  ITINERARY: {
    CLICK_ITINERARY_TOGGLE_FAVORITE: trip('click_itinerary_toggle_favorite', 'Clique sur ajouter/supprimer favoris'),
    CLICK_ITINERARY_FAVORITE: trip('click_itinerary_favorite', 'Clique sur un favoris'),
    CLICK_ITINERARY_RECENT: trip('click_itinerary_recent', 'Clique sur itinéraire recent'),
    VIEW_ITINERARY_RESULTS: trip('view_itinerary_results', 'Affichage résultats itinéraires', 'view'),
    CLICK_ITINERARY_CLOSE_DETAIL: trip('click_itinerary_close_detail', 'Clique sur fermer'),
    CLICK_ITINERARY_OPEN_DETAIL: trip('click_itinerary_open_detail', 'Clique sur detail'),
  },
  PLAN: {
    CLICK_PLAN_SEARCH_ADRESS: plan('click_plan_search_adress', 'Clique sur recherche adresse'),
    CLICK_PLAN_OPEN_FILTER: plan('click_plan_open_filter', 'Clique sur filtre'),
    CLICK_PLAN_OPEN_ITINERARY: plan('click_plan_open_itinerary', 'Clique sur itinéraire'),
  },
  SERVICES: {
    SERVICE_SUBCRIBED: service('service_subscribed', 'Service subscribed'),
    INFO: service('info', 'Info'),
    NEED_LOGIN: service('need_login', 'Need login'),
    NEED_PAYMENT_CARD: service('need_payment_card', 'Need payment card'),
    REQUIRED_INFORMATIONS: service('required_informations', 'Required informations'),
    SUCCESS_SUBSCRIBE: service('success_subscribe', 'Success subscribe'),
    ERROR_SUBSCRIBE: service('error_subscribe', 'Error subscribe'),
  },
  TICKETS: {
    TICKET_VALIDATED: ticket('ticket_validated', 'ticket validated'),
    TICKET_ERROR_VALIDATION: ticket('ticket_error_validation', 'error on validation ticket'),
    CLICK_TICKET_VALIDATION: ticket('click_ticket_validation', 'Click on validation ticket'),
    CLICK_TICKET_RELOAD: ticket('click_ticket_reload', 'Click on refresh tickets'),
    CLICK_TICKET_NEED_PJ: ticket('click_ticket_need_pj', 'Click on need pj ticket'),
    CLICK_TICKET_TRANSFER: ticket('click_ticket_transfer', 'Click on transfer ticket'),
    VIEW_TICKET_MTICKET: ticket('view_ticket_mticket', 'Click on open detail ticket'),
  },
};
