import type { Routes } from '@angular/router';
import { DemoElsewherePage } from './demo-elsewhere.page';
import { DemoFramePage } from './demo-frame.page';
import { DemoListPage } from './demo-list.page';
import { DEMOS } from './demos';

export const DEMO_ROUTES: Routes = [
  { path: '', pathMatch: 'full', component: DemoListPage },
  ...DEMOS.map((demo) => {
    const path = `demo/${demo.id}`;
    return demo.isPage ? { path, loadComponent: demo.load } : { path, component: DemoFramePage, data: { demo } };
  }),
  { path: '**', component: DemoElsewherePage },
];
