import { inject } from '@angular/core';
import type { CanActivateFn, Routes } from '@angular/router';
import { NetworkService } from '@core/foundation/network/network.service';
import { DemoElsewherePage } from './demo-elsewhere.page';
import { DemoFramePage } from './demo-frame.page';
import { DemoListPage } from './demo-list.page';
import { DEMOS } from './demos';

/** Loads a network, which the demos need. In the app, a new passenger chooses one in the onboarding. */
const haveNetwork: CanActivateFn = async () => {
  // Must come before the await, after which inject() no longer works.
  const networks = inject(NetworkService);
  if (!networks.current()) await networks.initNetwork();
  return true;
};

/**
 * The router takes the first match, so '**' has to stay last.
 */
export const DEMO_ROUTES: Routes = [
  { path: '', pathMatch: 'full', component: DemoListPage },
  ...DEMOS.map((demo) => {
    const path = `demo/${demo.id}`;
    // A whole page is loaded by the router itself; other demos go to the frame, which loads them.
    const page = demo.isPage ? { loadComponent: demo.load } : { component: DemoFramePage, data: { demo } };
    return { path, canActivate: [haveNetwork], ...page };
  }),
  { path: '**', component: DemoElsewherePage },
];
