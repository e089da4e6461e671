/*
 * Draws an empty state from its inputs and keeps no state of its own. The heading is required,
 * while the paragraph and the button each appear only for a text that is not empty: null,
 * undefined and '' all leave them out. A click goes out through `acted`, and what happens next is
 * up to the parent. The host has the role `status`, so that screen readers can announce the
 * message when it changes.
 */
import { Component, inject, input, output } from '@angular/core';
import { ConfigService } from '@core/foundation/config/config.service';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';

/**
 * Shown where there is no data: says what is missing, offers one button, and shows a picture, by default of the mascot Zibo.
 * Texts are translation keys.
 */
@Component({
  selector: 'app-no-data',
  imports: [DsButtonComponent, TranslatePipe],
  template: `
    <div class="words">
      <h2>{{ heading() | translate }}</h2>
      @if (text(); as text) {
        <p>{{ text | translate }}</p>
      }
      @if (action(); as action) {
        <app-ds-button background="var(--yd-button)" [text]="action | translate" (clickElement)="acted.emit()" />
      }
    </div>
    <img alt="" [src]="picture() || offline" />
    <div class="ground"></div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      padding: 16px 16px 0;
      overflow: hidden;
      text-align: center;
    }
    /* In a card that is higher than its content, the words stand in the middle. */
    .words {
      display: flex;
      flex: 1 0 auto;
      flex-direction: column;
      justify-content: center;
      width: 100%;
      margin-bottom: 16px;
    }
    h2 {
      line-height: 1.2;
    }
    p {
      margin: 4px 0 0;
      color: var(--soft);
    }
    app-ds-button {
      width: min(100%, 240px);
      margin: 16px auto 0;
    }
    img {
      height: 130px;
      margin-bottom: -4px;
    }
    /* Screens without room for the picture set this variable to "none". */
    img,
    .ground {
      display: var(--no-data-picture);
    }
    .ground {
      align-self: stretch;
      height: 14px;
      margin: 0 -16px;
      border-top: 3px solid var(--ink);
      background: var(--yd-back2);
    }
  `,
  host: { class: 'card', role: 'status' },
})
export class NoDataComponent {
  readonly heading = input.required<string>();
  readonly text = input<string | null>();
  readonly action = input<string | null>();
  /** Path of another picture than the mascot Zibo with his torn cable. */
  readonly picture = input<string | null>();

  /**
   * Carries no value and fires only from the button, so it stays silent as long as `action` is
   * empty.
   */
  readonly acted = output();

  /**
   * Read once, when the component is created. The template falls back to it with `||`, so an empty
   * `picture` gets it as well as a missing one.
   */
  protected readonly offline = inject(ConfigService).getConfig('global.image.zibo').ZIBO_OFFLINE;
}
