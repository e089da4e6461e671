import { agreements } from './agreements/agreements.resolvers.ts';
import { budgets } from './budgets/budgets.resolvers.ts';
import { cards } from './cards/cards.resolvers.ts';
import { communities } from './communities/communities.resolvers.ts';
import { conduentFares } from './conduent-fare/conduent-fare.resolvers.ts';
import { consents } from './consents/consents.resolvers.ts';
import { consumptions } from './consumptions/consumptions.resolvers.ts';
import { debts } from './debts/debts.resolvers.ts';
import { departures } from './departures/departures.resolvers.ts';
import { documents } from './documents/documents.resolvers.ts';
import { emails } from './emails/emails.resolvers.ts';
import { enrollment } from './enrollment/enrollment.resolvers.ts';
import { fares } from './fares/fares.resolvers.ts';
import { favorites } from './favorites/favorites.resolvers.ts';
import { jackpots } from './jackpots/jackpots.resolvers.ts';
import { journeys } from './journeys/journeys.resolvers.ts';
import { lines } from './lines/lines.resolvers.ts';
import { networks } from './networks/networks.resolvers.ts';
import { notifications } from './notifications/notifications.resolvers.ts';
import { orders } from './orders/orders.resolvers.ts';
import { payments } from './payments/payments.resolvers.ts';
import { poi } from './poi/poi.resolvers.ts';
import { routes } from './routes/routes.resolvers.ts';
import { scalars } from './scalars.ts';
import { shops } from './shops/shops.resolvers.ts';
import { sms } from './sms/sms.resolvers.ts';
import { stops } from './stops/stops.resolvers.ts';
import { supports } from './supports/supports.resolvers.ts';
import { tickets } from './tickets/tickets.resolvers.ts';
import { transfers } from './transfers/transfers.resolvers.ts';
import { addresses } from './users/addresses.resolvers.ts';
import { changes } from './users/changes.resolvers.ts';
import { subscriptions } from './users/subscriptions.resolvers.ts';
import { users } from './users/users.resolvers.ts';

/** Resolvers of all domains. Several domains may answer fields of the same type. */
export const resolvers = [
  scalars,
  addresses,
  agreements,
  budgets,
  cards,
  changes,
  communities,
  conduentFares,
  consents,
  consumptions,
  debts,
  departures,
  documents,
  emails,
  enrollment,
  fares,
  favorites,
  jackpots,
  journeys,
  lines,
  networks,
  notifications,
  orders,
  payments,
  poi,
  routes,
  shops,
  sms,
  stops,
  subscriptions,
  supports,
  tickets,
  transfers,
  users,
];
