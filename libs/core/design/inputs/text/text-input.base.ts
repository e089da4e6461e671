import { computed, Directive, input, viewChild } from '@angular/core';
import { FieldControlDirective } from '../frame/field-control.directive';
import { FieldInput } from '../frame/field-input.base';
import { toTextField } from './text-field';

/** Both text inputs: they differ in the name of one input and in where their label comes from. */
@Directive()
export abstract class TextInput extends FieldInput {
  readonly type = input<string | null>();
  readonly maxLength = input<number | null>();
  readonly placeholder = input<string | null>();

  protected readonly errorKind: string = 'form-error';
  protected readonly field = computed(() => toTextField(this.type()));
  private readonly element = viewChild(FieldControlDirective);

  async setFocus(): Promise<void> {
    await this.element()?.setFocus();
  }
}
