/*
 * Lays out one yes-or-no question on the shared diagnostic screen, with a further button for
 * trying again. It keeps no state of its own: the parent supplies the picture and the question,
 * and each click goes straight back to it as an event.
 */
import { Component, input, output } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ScreenComponent } from '@core/shell/diagnostic/steps/screen.component';
import { TranslatePipe } from '@ngx-translate/core';

/** Asks for a reason why the camera may not work. The passenger answers yes or no, or tries the camera again. */
@Component({
  selector: 'app-camera-question',
  imports: [DsButtonComponent, DsButtonLightComponent, ScreenComponent, TranslatePipe],
  template: `
    <app-diagnostic-screen heading="diagnostic.camera.oh" heading2="diagnostic.camera.findProblem" [picture]="picture()">
      <h2 answers>{{ question() | translate }}</h2>
      <div answers class="choice">
        <app-ds-button background="var(--yd-error)" [text]="'other.no' | translate" (clickElement)="answered.emit(false)" />
        <app-ds-button background="var(--yd-success)" [text]="'other.yes' | translate" (clickElement)="answered.emit(true)" />
      </div>
      <app-ds-button-light
        answers
        color="var(--yd-primary)"
        [text]="'diagnostic.retry' | translate"
        (clickElement)="retried.emit()"
      />
    </app-diagnostic-screen>
  `,
  styleUrl: './camera.component.scss',
})
export class QuestionComponent {
  /**
   * Name without folder or ending, since the screen component adds both.
   */
  readonly picture = input.required<string>();
  /**
   * A translation key, not the finished text: the template translates it.
   */
  readonly question = input.required<string>();
  /**
   * True for yes and false for no, whatever the question is.
   */
  readonly answered = output<boolean>();
  readonly retried = output();
}
