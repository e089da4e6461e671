import { Component, computed, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import type { Icon } from './icon';

/** An icon as high as the text around it. Screen readers skip it: the button or link around it has the name. */
@Component({
  selector: 'app-icon',
  template: `
    @if (classes(); as classes) {
      <i [class]="classes"></i>
    } @else if (drawing(); as svg) {
      <i class="drawing" [innerHTML]="svg"></i>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      line-height: 1;
      vertical-align: -0.125em;
    }
    .drawing {
      display: block;
      width: 1em;
      height: 1em;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class IconComponent {
  private readonly sanitizer = inject(DomSanitizer);

  readonly icon = input<Icon | null>();
  protected readonly classes = computed(() => {
    const icon = this.icon();
    return typeof icon === 'string' ? icon : '';
  });
  protected readonly drawing = computed(() => {
    const icon = this.icon();
    // Safe to trust, since all drawings are constants of the app.
    return typeof icon === 'object' && icon?.svg ? this.sanitizer.bypassSecurityTrustHtml(icon.svg) : undefined;
  });
}
