/*
 * Shows a widget's heading and, when a link key is given, a button beside it. The button doesn't
 * navigate: it emits `opened`, and the parent decides what happens.
 */
import { Component, inject, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';

/** Heading of a home page widget with an optional link. `text` and `link` are translation keys. */
@Component({
  selector: 'app-widget-title',
  imports: [IconComponent, TranslatePipe],
  template: `
    <h2 [class.section-title]="titleUnderlined">{{ text() | translate }}</h2>
    @if (link(); as link) {
      <button type="button" [attr.aria-label]="spokenLink()" (click)="opened.emit()">
        {{ link | translate }}
        <app-icon [icon]="iconEnum.FAC.BTN_AFTER" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0 12px;
      min-height: 44px;
    }
    button {
      min-height: 44px;
      margin-left: auto;
      color: var(--yd-primary);
      font: 700 var(--t14) / 1.35 var(--font);
    }
    app-icon {
      margin-left: 4px;
    }
  `,
})
export class WidgetTitleComponent {
  protected readonly iconEnum = IconEnum;
  /**
   * Read once when the component is created, so a later change of the configuration doesn't reach
   * a heading that is already shown.
   */
  protected readonly titleUnderlined = inject(ConfigService).getConfig('home.h2.underlined');

  readonly text = input.required<string>();
  /**
   * Null, undefined and an empty string all leave the button out, and then `opened` can't fire.
   */
  readonly link = input<string | null>();
  /** Text of the link for screen readers, if `link` alone isn't clear enough. */
  readonly spokenLink = input<string | null>();
  /**
   * Emits without a value, so a parent with several headings needs a handler for each.
   */
  readonly opened = output();
}
