/*
 * Checks `DynamicComponent` with a small card that counts how often it is constructed. The test
 * renders it, changes the attributes and clicks the new button, so it covers replacement, inputs
 * and forwarded outputs in one go.
 */
import { Component, input, inputBinding, output, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DynamicComponent } from './dynamic.component';

/**
 * Rises with each card, so 2 at the end means one for "Bus" and one for "Tram".
 */
let created = 0;

@Component({ selector: 'app-card', template: `<button (click)="bought.emit(3)">{{ name() }}</button>` })
class CardComponent {
  readonly name = input('');
  readonly bought = output<number>();
  constructor() {
    created++;
  }
}

it('creates the component again when its attributes change, and passes on the requested outputs', async () => {
  const attributes = signal({ name: 'Bus' });
  const events = vi.fn();
  const fixture = TestBed.createComponent(DynamicComponent, {
    bindings: [
      inputBinding('component', () => CardComponent),
      inputBinding('attributes', attributes),
      inputBinding('listenedEvents', () => LISTENED),
      outputBinding('dispatchedEvents', events),
    ],
  });
  const buttons = async () => {
    await fixture.whenStable();
    return [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  };
  expect((await buttons()).map((button) => button.textContent)).toEqual(['Bus']);
  attributes.set({ name: 'Tram' });
  const [tram, ...others] = await buttons();
  tram.click();
  // No other button is left, so the first card was removed and not just joined by a second.
  expect([tram.textContent, others.length, created]).toEqual(['Tram', 0, 2]);
  expect(events).toHaveBeenCalledExactlyOnceWith({ type: 'bought', data: 3 });
});

/**
 * The card has no output "sold", which must be passed over silently. A constant keeps the array
 * the same at each check; a new array would count as a change and create the card again.
 */
const LISTENED = ['bought', 'sold'];
