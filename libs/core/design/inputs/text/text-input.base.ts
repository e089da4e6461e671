import { Directive, input, linkedSignal, viewChild } from '@angular/core';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { toTextField, type TextField } from './text-field';

/** Both text inputs: they differ in the name of one input and in where their label comes from. */
@Directive()
export abstract class TextInput extends FieldInput {
  readonly type = input<string | null>();
  readonly maxLength = input<number | null>();
  readonly placeholder = input<string | null>();

  protected readonly errorKind: string = 'form-error';
  protected readonly field = linkedSignal<string | null | undefined, TextField>({
    source: this.type,
    computation: (type, former) => {
      const { autocomplete } = former?.value ?? {};
      // A password that is shown is still none of the texts that a browser remembers.
      return {
        ...toTextField(type, this.controlName()),
        ...(type === 'text' && autocomplete?.endsWith('password') && { autocomplete }),
      };
    },
  });
  private readonly element = viewChild(FieldControlDirective);

  async setFocus(): Promise<void> {
    await this.element()?.setFocus();
  }
}
