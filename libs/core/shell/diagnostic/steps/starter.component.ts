/*
 * Draws the first screen of the check, with a list of the two tests, position and camera, and one
 * button to begin. The list goes into the screen's place marked "before", the button into the one
 * marked "answers". The component keeps no state and doesn't know which step follows: a tap runs
 * the function that the parent has passed in.
 */
import { Component, input } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenComponent } from './screen.component';

/** Lists what the whole check will test. */
@Component({
  selector: 'app-starter',
  imports: [DsButtonComponent, IconComponent, ScreenComponent, TranslatePipe],
  template: `
    <app-diagnostic-screen heading="diagnostic.starter.title" text="diagnostic.starter.text" picture="starter">
      <div before>
        {{ 'diagnostic.starter.seeSteps' | translate }}
        <ul>
          <li><app-icon [icon]="iconEnum.FAR.faLocationDot" /> {{ 'diagnostic.starter.geolocation' | translate }}</li>
          <li><app-icon [icon]="iconEnum.FAR.faCamera" /> {{ 'diagnostic.starter.camera' | translate }}</li>
        </ul>
      </div>
      <app-ds-button
        answers
        background="var(--yd-primary)"
        [text]="'diagnostic.starter.go' | translate"
        [imageUrl]="iconEnum.FAC.GO_TUTO"
        (clickElement)="changeStep()()"
      />
    </app-diagnostic-screen>
  `,
  styles: `
    :host {
      display: contents;
    }
    ul {
      display: grid;
      gap: var(--s12);
      margin: var(--s12) 0 0;
    }
    li {
      display: flex;
      gap: var(--s12);
      align-items: center;
      font-weight: 700;
    }
    app-icon {
      display: grid;
      width: 44px;
      height: 44px;
      border-radius: 50%;
      background: var(--yd-light-primary);
      color: var(--yd-primary);
      font-size: 22px;
      place-items: center;
    }
  `,
})
export class StarterComponent {
  /**
   * Required, since the button has no other effect. The input holds the function itself, so the
   * template reads the signal first and then calls the result, as in changeStep()(). With a single
   * call, a tap would only read the function and the check wouldn't begin.
   */
  readonly changeStep = input.required<() => void>();

  /**
   * Gives the template access to the icons, for the list as well as for the button.
   */
  protected readonly iconEnum = IconEnum;
}
