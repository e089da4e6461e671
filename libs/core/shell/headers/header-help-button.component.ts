/*
 * Draws one button with two possible targets and leaves the opening of both to ContactService. The
 * template chooses at the moment of the tap, so a page may change helpModal while the button is
 * shown.
 */
import { Component, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ContactService } from '@core/shell/help/contact.service';
import { TranslatePipe } from '@ngx-translate/core';

/** The question mark at the right of a page's header. */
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
  private readonly contact = inject(ContactService);

  /**
   * Matters only while helpModal is false or null; the contact form ignores it.
   */
  readonly internalUrl = input('/help');
  /** Whether a tap opens the contact form instead of the help page. */
  readonly helpModal = input<boolean | null>(false);
  /**
   * A template reaches only members of its class, so the imported enum has to be offered as one.
   */
  protected readonly iconEnum = IconEnum;

  async sendMessage(): Promise<void> {
    await this.contact.open();
  }

  async redirectToHelpPage(): Promise<void> {
    await this.contact.openHelp(this.internalUrl());
  }
}
