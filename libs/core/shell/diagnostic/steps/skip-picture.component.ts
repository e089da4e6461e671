/*
 * Draws a diagnostic screen with three answers placed inside it: a button to add the picture after
 * all, the button that skips, and a line about privacy. The first answer runs a function handed in
 * by the parent, so no step is changed here. The second gets no callback, so a tap on it closes
 * the sheet, and it is switched to have no spinner, so it can be tapped at once.
 */
import { Component, input } from '@angular/core';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenComponent } from './screen.component';
import { SkipComponent } from './skip.component';

/** Asks once more whether the passenger really wants to add the picture later. */
@Component({
  selector: 'app-skip-picture',
  imports: [DsButtonComponent, PrivacyLineComponent, ScreenComponent, SkipComponent, TranslatePipe],
  template: `
    <app-diagnostic-screen heading="diagnostic.profil.skipTitle" text="diagnostic.profil.skipText">
      <app-ds-button
        answers
        background="var(--yd-primary)"
        subText=" (~2min)"
        [text]="'diagnostic.profil.addProfil' | translate"
        [imageUrl]="iconEnum.FAC.EDIT_PHOTO"
        (clickElement)="changePicture()()"
      />
      <app-skip answers [withSpinner]="false" />
      <app-privacy-line answers text="diagnostic.camera.explain" link="account.authentification.partials.login.cgv" />
    </app-diagnostic-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SkipPictureComponent {
  /**
   * A function passed as an input, not an output. The template therefore calls twice: the first
   * call reads the signal, the second runs the function in it.
   */
  readonly changePicture = input.required<() => void>();

  /**
   * Templates reach only members of their class, so the imported enum needs this field.
   */
  protected readonly iconEnum = IconEnum;
}
