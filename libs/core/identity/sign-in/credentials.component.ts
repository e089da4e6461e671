/*
 * Switches between signing in, registering and the notice for old accounts, with activeTab as the
 * state from which tabs and texts are derived. A successful sign-in goes to SignInStepsService,
 * which also closes the window. A refused one goes to isMigrationAccount, which either shows an
 * error or opens the notice and asks for a mail.
 */
import { Component, computed, inject, linkedSignal, model, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { RegisterComponent } from '@core/identity/registration/register.component';
import { UserService } from '@core/identity/user/user.service';
import { AUTH_TABS, type CredentialsTab } from './credentials-tab';
import { LoginComponent } from './login.component';
import { MigrationComponent } from './migration.component';
import { SignInStepsService } from './sign-in-steps.service';

/** The window in which passengers sign in, register, or learn that their old account needs a new password. */
@Component({
  selector: 'app-credentials',
  imports: [DsTabsComponent, LoginComponent, MigrationComponent, ModalComponent, RegisterComponent, TranslatePipe],
  templateUrl: './credentials.component.html',
  styleUrl: './credentials.component.scss',
})
export class CredentialsComponent {
  private readonly steps = inject(SignInStepsService);
  private readonly users = inject(UserService);
  private readonly analytics = inject(AnalyticsService);
  private readonly toaster = inject(ToasterService);
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo');
  private readonly isDevEnvironment = inject(EnvService).getEnv().isDevEnvironment;

  readonly activeTab = model<CredentialsTab>('login');
  /** The notice for an old account has no tab: the former tab stays chosen. */
  protected readonly tabs = linkedSignal<CredentialsTab, TabDefinition[]>({
    source: this.activeTab,
    // The former value is the former list of tabs. After 'register', a change to 'migration'
    // returns that list as it was, with 'register' still active. If the window opens with
    // 'migration', there is no former list, so both tabs come out inactive.
    computation: (active, former) =>
      active === 'migration' && former ? former.value : AUTH_TABS.map((tab) => ({ ...tab, active: tab.id === active })),
  });
  protected readonly loadingButton = signal(false);
  protected readonly knownEmail = signal('');
  protected readonly fillForm = signal(false);
  protected readonly canFillForm = computed(() => this.isDevEnvironment && this.activeTab() === 'register');
  protected readonly texts = computed(() => {
    const header = `account.auth.credentials.header.${this.activeTab() === 'login' ? 'login' : 'register'}`;
    return { title: `${header}.title`, subtitle: `${header}.subtitle` };
  });

  protected dismiss(success: boolean): void {
    void this.steps.dismiss(success);
  }

  /**
   * The cast holds because the list is made from AUTH_TABS, which has only 'login' and 'register'.
   */
  protected returnCallBackTabs(tabs: TabDefinition[]): void {
    const active = activeId(tabs) as CredentialsTab;
    this.setActiveTab(active);
    if (active === 'register') void this.analytics.sendEvent(AnalyticsEvents.ACCOUNT.BUTTON_TAB_REGISTER);
  }

  protected setActiveTab(tab: CredentialsTab): void {
    this.activeTab.set(tab);
  }

  protected setFillForm(): void {
    if (this.canFillForm()) this.fillForm.update((isFilled) => !isFilled);
  }

  /**
   * Returns false without a message if the sign-in itself failed. Otherwise the result is that of
   * the steps, which is also false for an address that isn't confirmed. The steps reject before
   * they close the window if the passenger's record can't be loaded, so the message appears in a
   * window that is still open.
   */
  protected async successLogin(isSignedIn: boolean): Promise<boolean> {
    if (!isSignedIn) return false;
    try {
      return await this.steps.successLogin();
    } catch (error) {
      console.error(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL' });
      return false;
    } finally {
      this.loadingButton.set(false);
    }
  }

  protected successRegister(email: string): void {
    void this.steps.successRegister(email);
  }

  /**
   * The address is set before the tab changes, because LoginComponent copies its email input only
   * once, in ngOnInit.
   */
  protected askToSignIn(email: string): void {
    this.knownEmail.set(email);
    this.setActiveTab('login');
  }

  /**
   * Called after a refused sign-in. The account may come from the former app, whose passwords are no longer valid: its owner gets
   * a mail to choose a new one.
   */
  protected async isMigrationAccount(email: string): Promise<void> {
    // An old account is assumed unless the answer is exactly true, so an answer without the field
    // counts as old too. A request that fails counts as known: the passenger then gets the error
    // message, and no mail is asked for.
    const isKnownHere = await this.users.checkQuenvoAccount(email).then(
      ({ data }) => data?.userCheck?.quenvoAccount === true,
      () => true, // for instance for a mistyped address
    );
    if (isKnownHere) {
      this.toaster.enabled({ content: 'account.auth.login.errors.unknown' });
      return;
    }
    // The notice opens before the mail is asked for, so it doesn't wait for the server.
    this.setActiveTab('migration');
    await this.users.resetPassword(email);
  }
}
