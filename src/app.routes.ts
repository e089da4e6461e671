import type { Routes } from '@angular/router';
import { MailVerifPage } from '@core/identity/mail-verification/mail-verif.page';
import { EditionHomePage } from '@core/home/home-page/edition-home.page';

export const APP_ROUTES: Routes = [
  { path: 'mail-verif', component: MailVerifPage },
  {
    path: '',
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/home' },
      { path: 'home', component: EditionHomePage },
    ],
  },
];
