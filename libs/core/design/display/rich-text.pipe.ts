import { inject, Pipe, type PipeTransform } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { loadOnce } from '@core/foundation/loading/load-once';

/** Allowed by the library, but an app has its own. */
const FORBID_TAGS = ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog'];

const loadPurifier = loadOnce(async () => {
  const { default: library } = await import('dompurify');
  library.addHook('afterSanitizeAttributes', (element) => {
    if (!element.hasAttribute('data-link')) return;
    element.setAttribute('role', 'link');
    element.setAttribute('tabindex', '0');
  });
  return library;
});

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
