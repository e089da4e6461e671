import { Component, computed, input } from '@angular/core';
import { NgIcon } from '@ng-icons/core';
import type { Icon } from './icon';

/** One icon as high as the text around it. It is mute: the control that holds it has the name. */
@Component({
  selector: 'app-icon',
  imports: [NgIcon],
  template: `
    @if (classes(); as classes) {
      <i [class]="classes"></i>
    } @else if (drawing(); as svg) {
      <ng-icon [svg]="svg" />
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      line-height: 1;
      vertical-align: -0.125em;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class IconComponent {
  readonly icon = input<Icon | null>();
  protected readonly classes = computed(() => {
    const icon = this.icon();
    return typeof icon === 'string' ? icon : '';
  });
  protected readonly drawing = computed(() => {
    const icon = this.icon();
    return typeof icon === 'object' ? icon?.svg : undefined;
  });
}
