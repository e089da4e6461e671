import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';

const NAMES: Record<string, string | undefined> = {
  'Select a date': 'aria.date.day',
  'Select a day': 'aria.date.day',
  'Select a month': 'aria.date.month',
  'Select a year': 'aria.date.year',
  'Select an hour': 'aria.date.hour',
  'Select a minute': 'aria.date.minute',
  'Show year picker': 'aria.date.showYears',
  'Hide year picker': 'aria.date.hideYears',
};
const BUTTONS = { previous: 'aria.date.previousMonth', next: 'aria.date.nextMonth' };
const TODAY = /^Today(?=,)/;

/**
 * Translates what screen readers say in `ion-datetime`: Ionic names the parts of the calendar and of the time wheels in English
 * only. Also sets the language in which `ion-datetime` writes dates.
 */
@Directive({ selector: 'ion-datetime' })
export class SpokenDateDirective {
  private readonly i18n = inject(I18nService);

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLIonDatetimeElement>>(ElementRef);
    nativeElement.locale = this.i18n.returnKnownLanguage() === 'en' ? 'en-GB' : 'fr-FR';
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      const root = nativeElement.shadowRoot;
      if (!root) return;
      const observer = new MutationObserver(() => this.translate(root));
      observer.observe(root, { subtree: true, childList: true, attributeFilter: ['aria-label', 'class'] });
      destroyed.onDestroy(() => observer.disconnect());
      this.translate(root);
    });
  }

  /**
   * Replaces the English names. Ionic's own elements accept another name only once they are drawn (`hydrated`). Its buttons move
   * their `aria-label` to an element inside, so they are found by their `part` instead.
   */
  private translate(root: ShadowRoot): void {
    for (const part of root.querySelectorAll('[aria-label]:not(ion-picker-column:not(.hydrated))')) {
      const name = part.getAttribute('aria-label') ?? '';
      const key = NAMES[name];
      const translated = key ? this.i18n.instant(key) : name.replace(TODAY, () => this.i18n.instant('aria.date.today'));
      if (translated !== name) part.setAttribute('aria-label', translated);
    }
    for (const [way, key] of Object.entries(BUTTONS)) {
      root.querySelector(`.hydrated[part~=${way}-button]:not([aria-label])`)?.setAttribute('aria-label', this.i18n.instant(key));
    }
  }
}
