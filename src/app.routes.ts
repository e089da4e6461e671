import { mapToCanActivate, mapToCanActivateChild, type Routes } from '@angular/router';
import { EditionHomePage } from '@core/home/home-page/edition-home.page';
import { AgreementsPage } from '@core/identity/agreements/agreements.page';
import { MailVerifPage } from '@core/identity/mail-verification/mail-verif.page';
import { AuthGuard } from '@core/shell/guards/auth.guard';
import { CheckVersionGuard } from '@core/shell/guards/check-version.guard';
import { MailVerifiedGuard } from '@core/shell/guards/mail-verified.guard';
import { TermsGuard } from '@core/shell/guards/terms.guard';
import { ChatbotPage } from '@core/shell/onboarding/chatbot.page';
import { UpdateMandatoryPage } from '@core/shell/update/update-mandatory.page';

/** The first match wins. An address that has no route changes nothing. */
export const APP_ROUTES: Routes = [
  { path: 'chatbot', component: ChatbotPage, canActivate: mapToCanActivate([CheckVersionGuard]) },
  { path: 'mail-verif', component: MailVerifPage, canActivate: mapToCanActivate([CheckVersionGuard]) },
  { path: 'update-mandatory', component: UpdateMandatoryPage },
  {
    path: '',
    canActivate: mapToCanActivate([CheckVersionGuard, TermsGuard, MailVerifiedGuard]),
    children: [
      { path: '', pathMatch: 'full', redirectTo: '/home' },
      { path: 'home', component: EditionHomePage },
      {
        path: 'account',
        canActivateChild: mapToCanActivateChild([AuthGuard]),
        children: [
          { path: '', pathMatch: 'full', redirectTo: '/account/agreements' },
          { path: 'agreements', component: AgreementsPage },
        ],
      },
    ],
  },
];
