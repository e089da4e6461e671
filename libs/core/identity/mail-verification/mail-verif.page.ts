import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { EmailsFetchService } from '@core/api/emails/emails-fetch.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { TokenClaims } from '@core/foundation/passenger/keycloak-token';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { RoutingHelperService } from '@core/identity/login-requirement/routing-helper.service';
import { AuthService } from '@core/identity/token/auth.service';
import { SignOutService } from '@core/identity/token/sign-out.service';
import { mailVerifLink } from './mail-verif-link';
import { SentCodesService } from './sent-codes.service';

const required = Validators.required;

/** The page on which a passenger confirms their e-mail address, with a code that was sent there. */
@Component({
  selector: 'app-mail-verif',
  imports: [DsButtonComponent, FormInputComponent, IconComponent, IonContent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './mail-verif.page.html',
  styleUrl: './mail-verif.page.scss',
})
export class MailVerifPage {
  private readonly emails = inject(EmailsFetchService);
  private readonly codes = inject(SentCodesService);
  private readonly auth = inject(AuthService);
  private readonly signOut = inject(SignOutService);
  private readonly networks = inject(NetworkService);
  private readonly analytics = inject(AnalyticsService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly routerService = inject(RoutingHelperService);
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);

  protected readonly icons = IconEnum;
  protected readonly loadingMail = signal(false);
  /**
   * Claims of the passenger whose address is to be confirmed. Undefined if there is no token, for instance without a connection.
   */
  private claims?: TokenClaims;
  protected readonly form = new FormGroup({
    /** Only shown: the server knows to whom it has sent the code. */
    email: new FormControl('', { nonNullable: true, validators: [required, Validators.email] }),
    emailCode: new FormControl('', {
      nonNullable: true,
      validators: [required, Validators.pattern(ValidationPatterns.EMAIL_VERIF)],
    }),
  });

  /** Sends another code. Only one mail per double tap: the second code would make the first one invalid. */
  protected readonly sendAgain = busy(() => this.sendVerificationEmail());

  /** Starts again at each visit. Ionic keeps the page after the passenger has left it, and may use it for another passenger. */
  async ionViewWillEnter(): Promise<void> {
    this.form.reset();
    this.loadingMail.set(false);
    void this.modals.closeAll(); // usually the sign-in window
    this.claims = await this.readClaims();
    if (this.claims?.email_verified) {
      // The browser's back button leads here even after the address is confirmed.
      await this.router.navigateByUrl('/home', { replaceUrl: true });
      return;
    }
    const { email } = this.pages.enter(mailVerifLink);
    if (email && email === this.claims?.email) this.form.controls.email.setValue(email);
    if (!this.claims || !(await this.codes.hasJustGone(this.claims))) await this.sendVerificationEmail();
  }

  private async sendVerificationEmail(): Promise<void> {
    this.toaster.disable(); // a toast about the former mail would delay the next one
    await this.changes.make({
      what: 'mail with a code',
      send: () => this.emails.sendVerify(),
      done: async () => {
        // Before the message: whoever has read it may leave for their mail at once, and the phone may then end the app.
        if (this.claims) await this.codes.remember(this.claims).catch((error: unknown) => console.error(error));
        this.toaster.enabled({ content: 'emailVerif.toaster.sendAgain' });
      },
      failed: { content: 'emailVerif.toaster.error' },
    });
  }

  protected async verifyEmail(): Promise<void> {
    if (this.loadingMail()) return;
    const { emailCode } = this.form.controls;
    this.toaster.disable(); // removes the message about the former code
    if (emailCode.valid) await this.verifyEmailRequest(emailCode.value);
    else this.toaster.enabled({ content: 'emailVerif.toaster.noCode' });
  }

  /**
   * Sends the code. The server accepts each code only once. If the request gets no answer, the next token shows whether the
   * address is confirmed.
   */
  protected async verifyEmailRequest(code: string): Promise<void> {
    const isHere = this.pages.followPage();
    const report = (success: boolean) => void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.VERIFY_EMAIL, { success });
    this.loadingMail.set(true);
    await this.changes.make({
      what: 'own e-mail address',
      send: async () => {
        await this.emails.sendValidationCode({ code });
        await this.auth.renewToken(); // the guards read the confirmation from the token
      },
      look: async () => {
        await this.auth.renewToken();
        return !!(await this.readClaims())?.email_verified;
      },
      done: async () => {
        this.toaster.enabled({ content: 'emailVerif.toaster.success', priority: 2 });
        report(true);
        if (isHere()) await this.router.navigateByUrl(this.routerService.takeNavigationRoute(), { replaceUrl: true });
        this.networks.initNetwork().catch((error: unknown) => console.error(error));
      },
      failed: () => {
        this.toaster.enabled({ content: 'emailVerif.toaster.codeError' });
        report(false);
      },
    });
    this.loadingMail.set(false);
  }

  protected async logoutUser(): Promise<void> {
    this.routerService.resetNavigationRoute();
    await this.signOut.signOut();
  }

  /** Returns the claims of the token. A visitor has no address to confirm, so it counts as confirmed. */
  private async readClaims(): Promise<TokenClaims | undefined> {
    try {
      const token = await this.auth.getToken();
      const claims = this.auth.decodeToken(token);
      return token.refresh_token ? claims : { ...claims, email_verified: true };
    } catch {
      return undefined;
    }
  }
}
