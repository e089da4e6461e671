import { Component, computed, input, output } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';

/** A button that looks like a link. The icon is only shown with `subText`, and follows it. */
@Component({
  selector: 'app-ds-button-light',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      [style.color]="color()"
      [attr.aria-label]="spokenName()"
      [attr.aria-disabled]="hasLoader() || null"
      (click)="press($event)"
    >
      <span
        >{{ text() }}
        @if (subText()) {
          <span class="sub">{{ subText() }} <app-icon [icon]="icon() || imageUrl()" /></span>
        }
      </span>
    </button>
  `,
  styleUrl: './button-light.component.scss',
})
export class DsButtonLightComponent {
  readonly text = input<string | null>();
  readonly subText = input<string | null>();
  readonly icon = input<Icon | null>();
  readonly ariaText = input<string | null>();
  readonly color = input('var(--yd-white)');
  readonly hasLoader = input<boolean | null>(false);
  /** Another name for `icon`. */
  readonly imageUrl = input<Icon | null>();
  /** Has no effect: the icon always follows `subText`. Kept for future editions. */
  readonly iconPosition = input<string | null>();

  readonly clickElement = output();

  protected readonly spokenName = computed(() => this.ariaText() || null);

  protected press(event: Event): void {
    if (this.hasLoader()) {
      event.preventDefault();
      event.stopPropagation();
      return;
    }
    this.clickElement.emit();
  }
}
