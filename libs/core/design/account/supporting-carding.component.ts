/*
 * Draws the whole card as a single native button, so that a tap on its picture, title or link line
 * emits the same `clickElement`, which carries no value and leaves the next step to the caller.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';

/** A card that suggests a next step to the passenger. Its texts are translation keys. */
@Component({
  selector: 'app-ds-supporting-carding',
  imports: [IconComponent, TranslatePipe],
  template: `
    <button type="button" class="card" (click)="clickElement.emit()">
      @if (img(); as picture) {
        <img alt="" [src]="picture" />
      }
      <span class="texts">
        <span>{{ title() ?? '' | translate }}</span>
        <span class="link">
          <app-icon [icon]="icon()" />
          <span>{{ link() ?? '' | translate }}</span>
          <app-icon [icon]="iconEnum.FAR.farArrowRight" />
        </span>
      </span>
    </button>
  `,
  styleUrl: './supporting-carding.component.scss',
  host: { '[attr.title]': 'null' },
})
export class DsSupportingCardingComponent {
  /**
   * The host removes the `title` attribute, so a title written as plain text in a template doesn't
   * also show as a tooltip.
   */
  readonly title = input<string | null>();
  readonly link = input<string | null>();
  readonly icon = input<Icon | null>();
  /**
   * Decorative: its `alt` is empty, and without a picture no image element is made.
   */
  readonly img = input<string | null>();

  readonly clickElement = output();

  protected readonly iconEnum = IconEnum;
}
