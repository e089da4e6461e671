/*
 * Shows the two ways in which an account is closed where deletion in the app is blocked. Each
 * button writes its own configuration and then calls the real service, which asks for confirmation
 * and opens the contact or the form.
 */
import { Component, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { AccountClosureService } from './account-closure.service';

@Component({
  selector: 'app-closure-demo',
  imports: [DsButtonComponent],
  template: `
    <section>
      <h2>By a message to the app's people</h2>
      <app-ds-button text="Close the account" background="var(--yd-error)" (clickElement)="ask(null)" />
    </section>
    <section>
      <h2>By a form of the network's own</h2>
      <app-ds-button text="Close the account" background="var(--yd-error)" (clickElement)="ask('https://example.org/closure')" />
    </section>
  `,
})
export class ClosureDemo {
  private readonly config = inject(ConfigService);
  private readonly closure = inject(AccountClosureService);

  protected ask(redirectUrl: string | null): void {
    // Must come before ask, which reads this key when it is called. With isBlocked true, neither
    // button leads to deleting the account.
    this.config.set({ 'account.anonymization': { isBlocked: true, redirectUrl } });
    this.closure.ask();
  }
}
