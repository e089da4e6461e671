import type { Type } from '@angular/core';
import type { SIGNAL } from '@angular/core/primitives/signals';
import type { ModalOptions } from '@ionic/angular';

/** A component with an input for each thing that its sheet is given. */
type Shows<Given> = {
  readonly [Input in keyof Given]-?: {
    readonly [SIGNAL]: { transformFn: ((given: Exclude<Given[Input], undefined>) => unknown) | undefined };
  };
};

type SheetOptions = Pick<ModalOptions, 'id' | 'backdropDismiss'> & {
  /** "modal" and its kind, which `design/styles/modals.scss` knows. */
  cssClass?: string;
};

/** What there is to know of a sheet before it opens. `ModalService.ask` opens it. */
export interface Sheet<Given = object, Answer = never> extends SheetOptions {
  readonly load: () => Promise<Type<unknown>>;
  /** For the compiler only. */
  readonly types?: (given: Given) => Answer;
}

/** Stands in a file of its own, so that the component is fetched when the sheet opens, not before the first screen. */
export function sheet<Given = object, Answer = never>(
  load: () => Promise<Type<Shows<NoInfer<Given>>>>,
  options: SheetOptions = {},
): Sheet<Given, Answer> {
  return { load, cssClass: 'modal', ...options };
}
