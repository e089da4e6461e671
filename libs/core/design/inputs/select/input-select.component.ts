/*
 * Binds an Ionic select to one control of a form and keeps that control enabled or disabled as
 * `isReadOnly` says. The control is found through the form group and the name, both of which may
 * change later. The list can be opened from code, and going back in the browser closes it.
 */
import { Component, effect, input, output, untracked, viewChild } from '@angular/core';
import { ReactiveFormsModule, type FormGroup } from '@angular/forms';
import type { SelectCustomEvent } from '@ionic/angular';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { arrived } from '@core/foundation/loading/arrived.base';
import { TranslatePipe } from '@ngx-translate/core';
import { followControl } from '@core/design/inputs/frame/follow-control.base';
import type { SelectOption } from './select-option';

@Component({
  selector: 'app-input-select',
  imports: [IonSelect, IonSelectOption, ReactiveFormsModule, TranslatePipe],
  templateUrl: './input-select.component.html',
  styleUrl: './input-select.component.scss',
  host: { class: 'field-part', '(window:popstate)': 'closeList()' },
})
export class InputSelectComponent {
  readonly formGroup = input<FormGroup | null>();
  readonly formControlName = input<string | null>();
  readonly isReadOnly = input<boolean | null>();
  readonly label = input<string | null>();
  readonly shadowStyle = input<string | null | undefined>('no-shadow');
  readonly options = input<SelectOption[] | null>();
  readonly multiple = input<boolean | null>();

  readonly onItemSelect = output<SelectCustomEvent>();

  /**
   * Passes the signals themselves, not their values: Angular hasn't set the inputs yet when the
   * fields are initialised.
   */
  protected readonly control = followControl(this.formGroup, this.formControlName).control;
  private readonly list = viewChild<IonSelect>('list');
  /** Loads what only the deferred part of the template uses. */
  protected readonly listIsThere = arrived(() =>
    Promise.all([import('@ionic/angular/ion-select'), import('@ionic/angular/ion-select-option'), import('@ngx-translate/core')]),
  );

  constructor() {
    // Depends on the control and `isReadOnly` alone. Enabling or disabling notifies the form's
    // subscribers at once, and without `untracked`, signals read by them would trigger this effect
    // too. Null and undefined count as editable, so they enable the control.
    effect(() => {
      const control = this.control();
      const isReadOnly = this.isReadOnly();
      untracked(() => (isReadOnly ? control?.disable() : control?.enable()));
    });
  }

  /**
   * Does nothing while the template has no list.
   */
  async HandleArrowClick(event?: Event): Promise<void> {
    await this.list()?.open(event as UIEvent);
  }

  /** Closes the open list when the passenger goes back in the browser. Otherwise it would stay open over the next page. */
  protected closeList(): void {
    // Searches the whole document, since Ionic puts open action sheets and alerts outside this
    // component's element.
    void document.querySelector<HTMLIonActionSheetElement | HTMLIonAlertElement>('ion-action-sheet, ion-alert')?.dismiss();
  }
}
