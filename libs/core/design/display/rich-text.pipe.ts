import { inject, Pipe, type PipeTransform } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { loadOnce } from '@core/foundation/loading/load-once';

/** Tags that DOMPurify allows. With them, a text could imitate the app's own forms or change its styles. */
const FORBID_TAGS = ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog'];

export const loadPurifier = loadOnce(async () => {
  const { default: library } = await import('dompurify');
  library.addHook('afterSanitizeAttributes', (element) => {
    if (!element.hasAttribute('data-link')) return;
    element.setAttribute('role', 'link');
    element.setAttribute('tabindex', '0');
  });
  return library;
});

/**
 * Removes all that is dangerous from markup. Unlike Angular's own sanitizer, this keeps `data-link` and `style`. Nothing else may
 * trust markup from outside: show it by `app-rich-text`, which also opens its links.
 */
@Pipe({ name: 'richText' })
export class RichTextPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  async transform(html: string | null | undefined): Promise<SafeHtml> {
    const { sanitize } = await loadPurifier();
    return this.sanitizer.bypassSecurityTrustHtml(sanitize(html ?? '', { USE_PROFILES: { html: true }, FORBID_TAGS }));
  }
}
