import { computed, effect, inputBinding, untracked, type Type, type ViewContainerRef } from '@angular/core';

/** Shows the component that a service's module brings for a place. Its inputs follow those of the place. */
export function fillSlot(
  anchor: () => { viewContainerRef: ViewContainerRef },
  findComponent: () => Type<unknown>,
  inputs: Record<string, () => unknown>,
): void {
  const component = computed(findComponent);
  effect(() => {
    const type = component();
    untracked(() => {
      const { viewContainerRef } = anchor();
      viewContainerRef.clear();
      const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, value));
      viewContainerRef.createComponent(type, { bindings });
    });
  });
}
