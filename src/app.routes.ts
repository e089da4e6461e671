import type { Routes } from '@angular/router';
import { EditionHomePage } from '@core/home/home-page/edition-home.page';

export const APP_ROUTES: Routes = [
  {
    path: '',
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/home' },
      { path: 'home', component: EditionHomePage },
    ],
  },
];
