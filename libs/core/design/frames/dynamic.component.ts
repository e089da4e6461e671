/*
 * Places a component given as a class into its own view and links it to the outside by name. An
 * effect reads the three inputs and hands them to `createElement`, which empties the anchor,
 * creates the component, subscribes to the requested outputs and then sets the inputs. The
 * subscriptions go back to the effect, which ends them before its next run and on destruction.
 */
import {
  Component,
  effect,
  input,
  output,
  reflectComponentType,
  untracked,
  viewChild,
  ViewContainerRef,
  type OutputRef,
  type OutputRefSubscription,
  type Type,
} from '@angular/core';

export interface DynamicEvent {
  /** Name of the output that fired. */
  type: string;
  data: unknown;
}

/** Shows a component that is chosen at run time. Attributes that aren't inputs of it are ignored. Any change creates it again. */
@Component({
  selector: 'app-dynamic-component',
  template: `<ng-container #anchor />`,
})
export class DynamicComponent {
  readonly component = input<Type<unknown> | null>();
  /**
   * Compared by identity: a changed entry in the same object goes unnoticed, and an equal new
   * object creates the component again, losing its state.
   */
  readonly attributes = input<Record<string, unknown> | null>({});
  /**
   * Property names of outputs on the component's class. Names without an output are skipped.
   */
  readonly listenedEvents = input<string[]>([]);
  readonly dispatchedEvents = output<DynamicEvent>();

  private readonly anchor = viewChild.required('anchor', { read: ViewContainerRef });

  constructor() {
    effect((onCleanup) => {
      const [component, attributes, events] = [this.component(), this.attributes(), this.listenedEvents()];
      // Untracked, because signals read while the component is constructed would otherwise become
      // triggers of this effect and create it again.
      const subscriptions = untracked(() => this.createElement(component, attributes ?? {}, events));
      onCleanup(() => subscriptions.forEach((subscription) => subscription.unsubscribe()));
    });
  }

  private createElement(
    component: Type<unknown> | null | undefined,
    attributes: Record<string, unknown>,
    events: string[],
  ): OutputRefSubscription[] {
    const anchor = this.anchor();
    // Comes before the check for a component, so that null empties the place.
    anchor.clear();
    if (!component) return [];
    const created = anchor.createComponent(component);
    const outputs = created.instance as Partial<Record<string, OutputRef<unknown>>>;
    // Subscribes before the inputs are set, so nothing emitted from then on is missed. What the
    // constructor emits is already gone.
    const subscriptions = events.flatMap((type) => {
      const subscription = outputs[type]?.subscribe((data) => this.dispatchedEvents.emit({ type, data }));
      return subscription ?? [];
    });
    // `templateName` is the public name, which may be an alias. `setInput` expects this one, so
    // `attributes` must use it too.
    const known = reflectComponentType(component)?.inputs.map(({ templateName }) => templateName);
    for (const [name, value] of Object.entries(attributes)) if (known?.includes(name)) created.setInput(name, value);
    return subscriptions;
  }
}
