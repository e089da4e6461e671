/*
 * Shows the proposal for a profile picture with a skip button and a privacy line. It has no logic
 * of its own and reports nothing to its parent.
 */
import { Component, input } from '@angular/core';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import type { DiagnosticStep } from '@core/shell/diagnostic/diagnostic-record';
import { ScreenComponent } from './screen.component';
import { SkipComponent } from './skip.component';

/** Proposes to add a profile picture, which some tickets require. */
@Component({
  selector: 'app-picture',
  imports: [PrivacyLineComponent, ScreenComponent, SkipComponent],
  template: `
    @if (step() === 'picture') {
      <app-diagnostic-screen heading="diagnostic.profil.title" text="diagnostic.profil.text" picture="flash">
        <app-skip answers />
        <app-privacy-line answers text="diagnostic.camera.explain" link="account.authentification.partials.login.cgv" />
      </app-diagnostic-screen>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class PictureComponent {
  /**
   * Nothing is rendered unless this is 'picture', so leaving the input out gives an empty
   * component.
   */
  readonly step = input<DiagnosticStep>();
}
