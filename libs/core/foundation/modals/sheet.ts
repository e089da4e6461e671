import type { Type } from '@angular/core';
import type { SIGNAL } from '@angular/core/primitives/signals';
import type { ModalOptions } from '@ionic/angular';

/** A component that has an input for each thing that its sheet is given. */
type Shows<Given> = {
  readonly [Input in keyof Given]-?: {
    readonly [SIGNAL]: { transformFn: ((given: Exclude<Given[Input], undefined>) => unknown) | undefined };
  };
};

type SheetOptions = Pick<ModalOptions, 'id' | 'backdropDismiss'> & {
  /** "modal" and a class for the kind of sheet, from `design/styles/modals.scss`. */
  cssClass?: string;
};

/** A sheet: what it is given, what it answers, and its looks. `ModalService.ask` opens it. */
export interface Sheet<Given = object, Answer = never> extends SheetOptions {
  readonly load: () => Promise<Type<unknown>>;
  /** Never set: carries the types for the compiler. */
  readonly types?: (given: Given) => Answer;
}

/**
 * Describes a sheet, in a `.sheet.ts` file beside its component. The component is only fetched when the sheet opens, which keeps
 * it out of the first load. Example: `sheet<{ address: UserAddress }>(async () => (await
 * import('./address-type.component')).AddressTypeComponent)`.
 */
export function sheet<Given = object, Answer = never>(
  load: () => Promise<Type<Shows<NoInfer<Given>>>>,
  options: SheetOptions = {},
): Sheet<Given, Answer> {
  return { load, cssClass: 'modal', ...options };
}
