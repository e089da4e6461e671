import { contentRoutes } from './content/content.routes.ts';
import { geocoderRoutes } from './content/geocoders.routes.ts';
import { uploadRoutes } from './content/uploads.routes.ts';
import { tokenRoutes } from './identity/token.routes.ts';

export { controlRoutes } from './control/control.routes.ts';

/** Everything but the gateway. */
export const routes = [...tokenRoutes, ...contentRoutes, ...geocoderRoutes, ...uploadRoutes];
