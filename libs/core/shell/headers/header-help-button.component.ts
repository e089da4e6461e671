import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ContactService } from '@core/shell/help/contact.service';
import { TranslatePipe } from '@ngx-translate/core';

/** The question mark that pages put at the right of their header. */
@Component({
  selector: 'app-header-help-button',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button
      type="button"
      [attr.aria-label]="'aria.header.help' | translate"
      (click)="helpModal() ? sendMessage() : redirectToHelpPage()"
    >
      <app-icon [icon]="iconEnum.FAC.FAQ" />
    </button>
  `,
  styles: `
    button {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      margin: 0 -10px 0 0;
      border-radius: 22px;
      font-size: 24px;
    }
  `,
})
export class HeaderHelpButtonComponent {
  private readonly router = inject(Router);
  private readonly browser = inject(BrowserService);
  private readonly env = inject(EnvService);
  private readonly contact = inject(ContactService);
  private readonly isOutside = inject(ConfigService).getConfig('global.header.help.redirect_external');

  readonly internalUrl = input('/help');
  /** Asks for the contact form in place of the help page. */
  readonly helpModal = input<boolean | null>(false);
  protected readonly iconEnum = IconEnum;

  async sendMessage(): Promise<void> {
    await this.contact.open();
  }

  redirectToHelpPage(): void {
    if (this.isOutside) this.browser.open(this.env.getEnv().customContactUrl);
    else void this.router.navigateByUrl(this.internalUrl());
  }
}
