import { computed, effect, inputBinding, reflectComponentType, untracked, type Type, type ViewContainerRef } from '@angular/core';

/**
 * Shows the component that a service module has for a place in a core screen, if there is one. `inputs` are bound to the
 * component's inputs of the same names; others are ignored.
 */
export function fillSlot(
  anchor: () => { viewContainerRef: ViewContainerRef },
  findComponent: () => Type<unknown> | undefined,
  inputs: Record<string, () => unknown>,
): void {
  const component = computed(findComponent);
  effect(() => {
    const type = component();
    untracked(() => {
      const { viewContainerRef } = anchor();
      viewContainerRef.clear();
      if (!type) return;
      const taken = Object.entries(inputsOf(type, inputs));
      const bindings = taken.map(([name, value]) => inputBinding(name, value));
      viewContainerRef.createComponent(type, { bindings });
    });
  });
}

/** Returns the values for which the component has an input. */
export function inputsOf<Value>(type: Type<unknown>, given: Record<string, Value>): Record<string, Value> {
  const known = reflectComponentType(type)?.inputs.map(({ templateName }) => templateName);
  return Object.fromEntries(Object.entries(given).filter(([name]) => known?.includes(name)));
}
