import { inject, Pipe, type PipeTransform } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import type DOMPurify from 'dompurify';

/** Allowed by the library, but an app has its own. */
const FORBID_TAGS = ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog'];

let purifier: Promise<typeof DOMPurify> | undefined;

/** The library comes with the first text; when it can't be had, with the next one. */
const loadPurifier = () =>
  (purifier ??= import('dompurify').then(
    ({ default: library }) => {
      library.addHook('afterSanitizeAttributes', (element) => {
        if (!element.hasAttribute('data-link')) return;
        element.setAttribute('role', 'link');
        element.setAttribute('tabindex', '0');
      });
      return library;
    },
    (error: unknown) => {
      purifier = undefined;
      throw error;
    },
  ));

/**
 * Markup from outside, made harmless. Unlike Angular's own cleaning it keeps `data-link` and `style`. The only place that
 * trusts such markup; show it by `app-rich-text`, which also takes care of its links.
 */
@Pipe({ name: 'richText' })
export class RichTextPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  async transform(html: string | null | undefined): Promise<SafeHtml> {
    const { sanitize } = await loadPurifier();
    return this.sanitizer.bypassSecurityTrustHtml(sanitize(html ?? '', { USE_PROFILES: { html: true }, FORBID_TAGS }));
  }
}
