import { communityRoutes } from './communities/communities.routes.ts';
import { contentRoutes } from './content/content.routes.ts';
import { geocoderRoutes } from './content/geocoders.routes.ts';
import { legalRoutes } from './content/legal.routes.ts';
import { mapRoutes } from './content/map/map.routes.ts';
import { poiRoutes } from './content/pois/pois.routes.ts';
import { uploadRoutes } from './content/uploads.routes.ts';
import { weatherRoutes } from './content/weather.routes.ts';
import { identityPages } from './identity/pages.routes.ts';
import { debtRoutes } from './debts/debts.routes.ts';
import { paymentPages } from './provider/pages.routes.ts';
import { providerRoutes } from './provider/provider.routes.ts';
import { tokenRoutes } from './identity/token.routes.ts';
import { rideRoutes } from './journeys/ride.routes.ts';
import { newsRoutes } from './notifications/news.routes.ts';
import { invoiceRoutes } from './orders/invoices.routes.ts';
import { codeRoutes } from './tickets/codes.routes.ts';

export { controlRoutes } from './control/control.routes.ts';

/** All routes except the gateway. */
export const routes = [
  ...tokenRoutes,
  ...identityPages,
  ...contentRoutes,
  ...poiRoutes,
  ...mapRoutes,
  ...geocoderRoutes,
  ...weatherRoutes,
  ...uploadRoutes,
  ...legalRoutes,
  ...newsRoutes,
  ...rideRoutes,
  ...invoiceRoutes,
  ...codeRoutes,
  ...communityRoutes,
  ...providerRoutes,
  ...paymentPages,
  ...debtRoutes,
];
