import { AsyncPipe } from '@angular/common';
import { Component, inject, input, ViewEncapsulation } from '@angular/core';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { arrived } from '@core/foundation/loading/arrived.base';
import { loadPurifier, RichTextPipe } from './rich-text.pipe';

/**
 * Shows a text with markup, from which `richText` has removed all that is dangerous. Links open in the system browser, or in a
 * new tab.
 */
@Component({
  selector: 'app-rich-text',
  imports: [AsyncPipe, RichTextPipe],
  template: `<div [innerHTML]="isPurifierThere() ? (html() | richText | async) : null"></div>`,
  styles: `
    app-rich-text {
      position: relative;
      display: block;
      overflow-x: auto;
      overflow-wrap: anywhere;
      contain: inline-size layout paint style;
    }
    app-rich-text > div > :first-child {
      margin-top: 0;
    }
    app-rich-text > div > :last-child {
      margin-bottom: 0;
    }
    app-rich-text img {
      max-width: 100%;
      height: auto;
    }
    app-rich-text a,
    app-rich-text [data-link] {
      color: var(--yd-primary);
      font-weight: 700;
      text-decoration: underline;
      pointer-events: auto;
      cursor: pointer;
    }
  `,
  encapsulation: ViewEncapsulation.None,
  host: { '(click)': 'openLink($event)', '(keydown.enter)': 'openLink($event)' },
})
export class RichTextComponent {
  private readonly browser = inject(BrowserService);

  readonly html = input<string | null>();

  protected readonly isPurifierThere = arrived(loadPurifier);

  /** Opens a tapped link. Other taps are left to the elements around the text. */
  protected openLink(event: Event): void {
    const link = (event.target as Element).closest<HTMLElement>('[data-link], a[href]');
    if (!link) return;
    event.preventDefault();
    event.stopPropagation();
    this.browser.open(link.dataset['link'] ?? link.getAttribute('href'));
  }
}
