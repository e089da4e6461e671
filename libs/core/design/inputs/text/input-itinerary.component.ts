/*
 * Renders a bare Ionic input for one control of the given form, and nothing but the wrapper until
 * that control is found. The control's name doubles as the element's id and name, and the
 * placeholder as its label for screen readers. The parent learns of focus and blur through
 * functions that it passes in, not through outputs.
 */
import { Component, input } from '@angular/core';
import { ReactiveFormsModule, type FormGroup } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { followControl } from '@core/design/inputs/frame/follow-control.base';

/** The field for origin or destination of a journey. It has no frame. */
@Component({
  selector: 'app-input-itinerary',
  imports: [IonInput, ReactiveFormsModule],
  template: `
    <div class="field">
      @if (control(); as control) {
        <ion-input
          [class]="'field__input ' + (hasShadow() ?? '') + ' ' + (customCssClass() ?? '')"
          [formControl]="control"
          [id]="inputModel()"
          [name]="inputModel() ?? ''"
          [placeholder]="placeholder() ?? ''"
          [required]="!!isRequired()"
          [attr.aria-label]="placeholder()"
          (ionFocus)="inputOnFocusCallback()?.()"
          (ionBlur)="inputOnLoseFocusCallback()?.()"
        />
      }
    </div>
  `,
  styleUrl: './input-itinerary.component.scss',
})
export class InputItineraryComponent {
  readonly inputForm = input<FormGroup | null>();
  /**
   * Has to be unique on the page, since it also becomes an element id.
   */
  readonly inputModel = input<string | null>();
  readonly isRequired = input<boolean | null>();
  /**
   * A class name, not a flag: the template adds it to the class list as it stands.
   */
  readonly hasShadow = input<string | null>();
  readonly customCssClass = input<string | null>();
  readonly placeholder = input<string | null>();
  /**
   * Called without arguments and without `this`, so a method that needs its object must be bound
   * first.
   */
  readonly inputOnFocusCallback = input<(() => void) | null>();
  readonly inputOnLoseFocusCallback = input<(() => void) | null>();

  protected readonly control = followControl(this.inputForm, this.inputModel).control;
}
