import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { readAddress } from '@core/foundation/addresses/written-address';
import { I18nService } from '@core/foundation/language/i18n.service';

/**
 * An address field for a form that is sent to the backend. The form only gets an address that is chosen from the suggestions or
 * written out, and only with its street and postcode: the address may be one to which something is sent.
 */
@Component({
  selector: 'app-picked-address',
  imports: [FormInputComponent],
  template: `
    <app-form-input
      inputType="address"
      [inputForm]="typed()"
      [inputModel]="name()"
      [inputLabel]="label()"
      [inputIcon]="icon()"
      [isRequired]="true"
      [isServiceForm]="isServiceForm()"
      [showErrors]="false"
      [error]="error() || half()"
      (withLoseFocus)="isLeft.set(true)"
      (withTextChange)="keep($event)"
    />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class PickedAddressComponent {
  private readonly i18n = inject(I18nService);

  readonly form = input.required<FormGroup>();
  /** Name of the form's control. */
  readonly name = input('address');
  readonly label = input<string>();
  readonly icon = input<Icon>(IconEnum.FAR.faCity);
  readonly error = input('');
  /** Whether the form belongs to a mobility service. An address that it has from the start can't be changed then. */
  readonly isServiceForm = input(false);

  private readonly control = computed(() => this.form().get(this.name()));
  protected readonly typed = computed(
    () => new FormGroup({ [this.name()]: new FormControl(this.control()?.value ?? '', Validators.required) }),
  );
  private readonly isHalf = signal(false);
  protected readonly isLeft = signal(false);
  protected readonly half = computed(() => (this.isHalf() && this.isLeft() ? this.i18n.instant('form.missing.address') : ''));

  constructor() {
    effect((onCleanup) => {
      const subscription = this.typed().valueChanges.subscribe((value) => {
        this.control()?.reset('');
        this.isHalf.set(!!value[this.name()]);
        this.isLeft.set(false);
      });
      onCleanup(() => subscription.unsubscribe());
    });
  }

  protected keep(address: string): void {
    const isWhole = !!readAddress(address);
    this.control()?.setValue(isWhole ? address : '');
    this.control()?.markAsDirty();
    this.isHalf.set(!isWhole);
  }
}
