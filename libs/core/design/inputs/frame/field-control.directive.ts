/*
 * Host bindings copy the field component's signals to the `ion-input`. The native input inside it
 * can only be reached through the promise of `getInputElement`, so focus, blur and `aria-invalid`
 * are set later, by asynchronous methods.
 */
import { afterNextRender, computed, Directive, effect, ElementRef, inject, input } from '@angular/core';
import type { FieldInput } from './field-input.base';

/** Sets classes, names and focus of an Ionic input, as the field component around it asks. */
@Directive({
  selector: '[appFieldControl]',
  host: {
    class: 'field__input',
    '[class]': 'classes()',
    '[id]': 'field().controlName()',
    '[attr.aria-label]': 'field().labelledBy() ? null : field().label()',
    '[attr.aria-labelledby]': 'field().labelledBy()',
    '[attr.aria-describedby]': 'field().describedBy()',
  },
})
export class FieldControlDirective {
  private readonly element = inject<ElementRef<HTMLIonInputElement>>(ElementRef).nativeElement;
  readonly field = input.required<FieldInput<unknown>>({ alias: 'appFieldControl' });
  protected readonly classes = computed(() => `${this.field().shadowStyle() ?? ''} ${this.field().customCssClass() ?? ''}`);

  constructor() {
    afterNextRender(() => {
      if (this.field().autofocus()) void this.setFocus();
    });
    effect(() => {
      // Read only to be tracked: `markValidity` reads the errors after an `await`, where an effect
      // no longer notices signals. Without this line `aria-invalid` would not follow them.
      this.field().shownErrors();
      void this.markValidity();
    });
  }

  async setFocus(): Promise<void> {
    (await this.element.getInputElement()).focus();
  }

  async leave(): Promise<void> {
    (await this.element.getInputElement()).blur();
  }

  private async markValidity(): Promise<void> {
    const input = await this.element.getInputElement();
    // Reads the errors after the wait, so the newest state is written.
    input.setAttribute('aria-invalid', `${!!this.field().shownErrors()}`);
  }
}
