/*
 * Builds the opening screen of a test from its name and a few inputs. Starting is reported to the
 * parent as an event, while postponing runs a function that the parent hands in and that goes on
 * to the skip button.
 */
import { Component, input, output } from '@angular/core';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import type { Icon } from '@core/design/icons/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenComponent } from './screen.component';
import { SkipComponent } from './skip.component';

/** Explains what a test is for and how long it takes. */
@Component({
  selector: 'app-diagnostic-intro',
  imports: [DsButtonComponent, PrivacyLineComponent, ScreenComponent, SkipComponent, TranslatePipe],
  template: `
    <app-diagnostic-screen
      [heading]="'diagnostic.' + test() + '.title'"
      [text]="'diagnostic.' + test() + '.text'"
      [picture]="picture()"
    >
      <app-ds-button
        answers
        background="var(--yd-primary)"
        [subText]="duration()"
        [text]="'diagnostic.' + test() + '.test' | translate"
        [imageUrl]="icon()"
        (clickElement)="begun.emit()"
      />
      <app-skip answers [callback]="doItLater()" />
      <app-privacy-line answers link="account.authentification.partials.login.cgv" [text]="privacy()" />
    </app-diagnostic-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class IntroComponent {
  /**
   * Part of the translation keys: 'camera' gives diagnostic.camera.title, .text and .test. A
   * further test therefore needs these three keys.
   */
  readonly test = input.required<'camera' | 'geolocation'>();
  readonly picture = input.required<string>();
  readonly duration = input.required<string>();
  readonly icon = input.required<Icon>();
  readonly privacy = input.required<string>();
  /**
   * A function rather than an output, because the skip button takes a callback. It is called
   * detached from its owner, so it must not depend on this.
   */
  readonly doItLater = input.required<() => void>();
  readonly begun = output();
}
