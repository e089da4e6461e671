/*
 * Holds the table from which the demo routes and the list of links are both built. An entry costs
 * nothing until it is opened, because it holds a function that imports the code and not the class
 * itself. Depending on isPage, that function is called by the router or by the frame. To add a
 * demo, add an entry here; its route and its link follow from it.
 */
import type { Type } from '@angular/core';

/** A component or a page that can be looked at in each of its states. */
export interface Demo {
  /** End of the demo's address, after "/demo/". */
  id: string;
  /**
   * Text of the link in the list and, in the frame, the heading. As the list sorts by it, a shared
   * start such as "Home: " keeps related demos together.
   */
  title: string;
  /**
   * Must resolve to the component class, not to the module, hence the then() in the entries.
   * Calling it again is cheap, since the browser evaluates a module only once.
   */
  load: () => Promise<Type<unknown>>;
  /** Whether the demo is a whole page with its own header and scrolling, which is shown without the frame. */
  isPage?: boolean;
}

/** The page that lists the demos sorts them by title. */
export const DEMOS: Demo[] = [
  {
    id: 'identity/services',
    title: 'Mobility services',
    // The id makes both ends of the link: 'identity/services' gives the route
    // 'demo/identity/services' and the link '/demo/identity/services'. It must be unique, or the
    // router would open the first of two entries for both.
    load: () => import('@core/identity/subscriptions/services.demo').then((m) => m.ServicesDemo),
  },
  {
    id: 'covoit',
    title: 'Mobility services: car pooling',
    load: () => import('../libs/covoit/covoit.demo').then((m) => m.CovoitDemo),
  },
  {
    id: 'consumption',
    title: 'Consumption and transfers',
    load: () => import('@core/consumption/cards/consumption-cards.demo').then((m) => m.ConsumptionCardsDemo),
  },
  {
    id: 'design/account',
    title: 'Account blocks',
    load: () => import('@core/design/account/account.demo').then((m) => m.AccountBlocksDemo),
  },
  {
    id: 'account/closure',
    title: 'Account: closed by others',
    load: () => import('@core/account/hub/closure.demo').then((m) => m.ClosureDemo),
  },
  {
    id: 'account/preferences',
    title: 'Account: travel preferences',
    // Loads the app's own page, without a demo class around it. It therefore gets what it needs
    // from injected services or the route, as nothing here passes it inputs.
    load: () => import('@core/account/hub/preferences.page').then((m) => m.PreferencesPage),
    isPage: true,
  },
  {
    id: 'design/animations',
    title: 'Animations',
    load: () => import('@core/design/styles/animations.demo').then((m) => m.AnimationsDemo),
  },
  { id: 'identity/account', title: 'Account', load: () => import('@core/identity/account.demo').then((m) => m.AccountDemo) },
  { id: 'design/buttons', title: 'Buttons', load: () => import('@core/design/buttons/button.demo').then((m) => m.ButtonDemo) },
  {
    id: 'account/cards',
    title: 'Cards: request of a mobility card',
    // Shares its class name with the demo of 'design/cards'. The two don't clash, since each name
    // is only read from its own imported module.
    load: () => import('@core/account/mobility-cards/cards.demo').then((m) => m.CardsDemo),
    isPage: true,
  },
  { id: 'design/cards', title: 'Cards', load: () => import('@core/design/cards/cards.demo').then((m) => m.CardsDemo) },
  {
    id: 'tickets/cards',
    title: 'Cards: tickets',
    load: () => import('@core/tickets/cards/ticket-cards.demo').then((m) => m.TicketCardsDemo),
  },
  {
    id: 'schedules/favorites',
    title: 'Favourites',
    load: () => import('@core/schedules/favorites/favorites.demo').then((m) => m.FavoritesDemo),
  },
  {
    id: 'design/inputs',
    title: 'Fields',
    load: () => import('@core/design/inputs/form-input.demo').then((m) => m.FormInputDemo),
  },
  {
    id: 'design/ds-inputs',
    title: 'Fields: text and date',
    load: () => import('@core/design/inputs/ds-input.demo').then((m) => m.DsInputDemo),
  },
  { id: 'home/cards', title: 'Home: cards', load: () => import('@core/home/cards/home-cards.demo').then((m) => m.HomeCardsDemo) },
  {
    id: 'home/page',
    title: 'Home: page where some networks sell nothing',
    // The app's real home page. The route's guard has a network ready before it is created, and a
    // link on it to an address without a demo ends at the '**' route.
    load: () => import('@core/home/home-page/home.page').then((m) => m.HomePage),
    isPage: true,
  },
  {
    id: 'home/widgets',
    title: 'Home: widgets',
    // An id is free to differ from the folder: this one says home/widgets while the code lies in
    // home/favorites.
    load: () => import('@core/home/favorites/home-widgets.demo').then((m) => m.HomeWidgetsDemo),
  },
  { id: 'journeys', title: 'Journeys', load: () => import('@core/journeys/journeys.demo').then((m) => m.JourneysDemo) },
  {
    id: 'design/phone-check',
    title: 'Fields: phone number',
    // Stands apart from the other fields here, yet the list shows it beside them, because its
    // title starts with "Fields" too.
    load: () => import('@core/design/phone-check/phone-check.demo').then((m) => m.PhoneCheckDemo),
  },
  {
    id: 'design/frames',
    title: 'Frames and sheets',
    load: () => import('@core/design/frames/frames.demo').then((m) => m.FramesDemo),
  },
  { id: 'design/gauges', title: 'Gauges', load: () => import('@core/design/gauges/gauges.demo').then((m) => m.GaugesDemo) },
  { id: 'shell/headers', title: 'Headers', load: () => import('@core/shell/headers/headers.demo').then((m) => m.HeadersDemo) },
  { id: 'design/icons', title: 'Icons', load: () => import('@core/design/icons/icon.demo').then((m) => m.IconDemo) },
  {
    id: 'journeys/detail',
    title: 'Journeys: one of them',
    // This id continues that of the entry 'journeys'. Both can be opened: a route without children
    // must use up the whole address, so 'demo/journeys' doesn't match 'demo/journeys/detail'.
    load: () => import('@core/journeys/detail/detail.demo').then((m) => m.DetailDemo),
    isPage: true,
  },
  {
    id: 'journeys/places',
    title: 'Journeys: places and trips',
    load: () => import('@core/journeys/favorites/places.demo').then((m) => m.PlacesDemo),
  },
  {
    id: 'journeys/preferences',
    title: 'Journeys: preferences',
    // The app's component itself, shown in the frame. The outlet passes no inputs, so a component
    // used this way must do without required ones. Its host element becomes the frame's grid.
    load: () => import('@core/journeys/preferences/travel-preferences.component').then((m) => m.TravelPreferencesComponent),
  },
  {
    id: 'shell/line-plan',
    title: 'Line plan',
    load: () => import('@core/shell/line-plan/line-plan.demo').then((m) => m.LinePlanDemo),
  },
  { id: 'design/lines', title: 'Line badges', load: () => import('@core/design/lines/lines.demo').then((m) => m.LinesDemo) },
  { id: 'design/lists', title: 'Lists', load: () => import('@core/design/lists/lists.demo').then((m) => m.ListsDemo) },
  {
    id: 'map/filters',
    title: 'Map: filters',
    // Without isPage, the frame supplies title, link back and scrolling, so the demo class needs
    // to bring only its sections.
    load: () => import('@core/map/filters/filters.demo').then((m) => m.MapFiltersDemo),
  },
  {
    id: 'map/points',
    title: 'Map: points of interest',
    load: () => import('@core/map/points/points.demo').then((m) => m.PointsDemo),
  },
  {
    id: 'map/stop-panel',
    title: 'Map: stops and lines',
    load: () => import('@core/map/stop-panel/stop-panel.demo').then((m) => m.StopPanelDemo),
  },
  {
    id: 'foundation/service-modules',
    title: 'Mobility card',
    load: () => import('@core/foundation/service-modules/mobility-card.demo').then((m) => m.MobilityCardDemo),
  },
  { id: 'design/scanner', title: 'Scanner', load: () => import('@core/design/scanner/scanner.demo').then((m) => m.ScannerDemo) },
  {
    id: 'schedules/passage-row',
    title: 'Passages',
    load: () => import('@core/schedules/stop/passage-row/passage-row.demo').then((m) => m.PassageRowDemo),
  },
  { id: 'payment', title: 'Payment', load: () => import('@core/payment/payment.demo').then((m) => m.PaymentDemo) },
  {
    id: 'design/pictures',
    title: 'Pictures',
    load: () => import('@core/design/icons/pictures.demo').then((m) => m.PicturesDemo),
  },
  {
    id: 'foundation/position',
    title: 'Position',
    load: () => import('@core/foundation/position/position.demo').then((m) => m.PositionDemo),
  },
  { id: 'shop', title: 'Shop: products for some', load: () => import('@core/shop/shop.demo').then((m) => m.ShopDemo) },
  {
    id: 'shell/diagnostic',
    title: 'Check of the phone: steps that nothing opens',
    // The list sorts by title, so this stands under C there, whatever its id or its place in this
    // array.
    load: () => import('@core/shell/diagnostic/steps/steps.demo').then((m) => m.DiagnosticStepsDemo),
  },
  { id: 'design/swipe', title: 'Swipe', load: () => import('@core/design/swipe/swipe.demo').then((m) => m.SwipeDemo) },
  { id: 'design/tabs', title: 'Tabs', load: () => import('@core/design/tabs/tabs.demo').then((m) => m.TabsDemo) },
  {
    id: 'foundation/toasts',
    title: 'Toasts',
    load: () => import('@core/foundation/toasts/toaster.demo').then((m) => m.ToasterDemo),
  },
  { id: 'design/display', title: 'Pipes', load: () => import('@core/design/display/pipes.demo').then((m) => m.PipesDemo) },
  {
    id: 'schedules/lists',
    title: 'Lines and stops',
    // The order of the entries has no effect on the list, so a new one can go at the end.
    load: () => import('@core/schedules/lists/lists.demo').then((m) => m.ScheduleListsDemo),
  },
  {
    id: 'map/vehicles',
    title: 'Map: vehicles',
    load: () => import('@core/map/vehicles/vehicles.demo').then((m) => m.VehiclesDemo),
  },
];
