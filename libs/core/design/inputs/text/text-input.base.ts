import { Directive, input, linkedSignal, viewChild } from '@angular/core';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { toTextField, type TextField } from './text-field';

/** Base of both text inputs. They differ in the name of one input and in the source of their label. */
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
      // A visible password has the type "text", but keeps its `autocomplete`: a browser would remember it like any other text.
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
