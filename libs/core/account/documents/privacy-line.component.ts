/*
 * Shows a text and a button that opens the privacy policy in the browser. The address is requested
 * at each tap and not kept, so it can follow a change of language made while the line is on
 * screen.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { I18nService } from '@core/foundation/language/i18n.service';

/** Explains how personal data are used, by default those in documents, and links to the privacy policy. */
@Component({
  selector: 'app-privacy-line',
  imports: [TranslatePipe],
  template: `
    {{ text() | translate }}
    <button type="button" (click)="open()">{{ link() | translate }}</button>
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--s16);
      color: var(--soft);
      font-size: var(--t14);
    }
    button {
      position: relative;
      color: var(--yd-primary);
      font-weight: 700;
      text-align: start;
    }
    /* Enlarges the area that can be tapped. */
    button::after {
      position: absolute;
      inset: -12px 0;
      content: '';
    }
  `,
})
export class PrivacyLineComponent {
  private readonly browser = inject(BrowserService);
  private readonly i18n = inject(I18nService);

  /** Translation keys. */
  readonly text = input('quenvo.core.modal.supportingDocument.rgpd');
  /**
   * Label of the button. It is separate from `text`, so a parent that explains another use of data
   * can replace the sentence and keep this default.
   */
  readonly link = input('quenvo.core.modal.supportingDocument.linkRGPD');

  protected open(): void {
    this.browser.open(this.i18n.returnLegalUrlAccordingToLanguage('rgpd'));
  }
}
