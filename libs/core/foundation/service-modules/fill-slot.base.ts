import { computed, effect, inputBinding, reflectComponentType, untracked, type Type, type ViewContainerRef } from '@angular/core';

/** Shows the component that a service's module brings for a place, if there is one. Those inputs that it has follow the place's. */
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

/** Those of the given values for which the component has an input. */
export function inputsOf<Value>(type: Type<unknown>, given: Record<string, Value>): Record<string, Value> {
  const known = reflectComponentType(type)?.inputs.map(({ templateName }) => templateName);
  return Object.fromEntries(Object.entries(given).filter(([name]) => known?.includes(name)));
}
