/*
 * Calls handleReorder() with hand-made events in place of a real drag, and checks the emitted
 * order and the stored positions.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SelectedComponent, type SelectedElement } from './selected.component';

it('reports a new list after a widget was dragged, and numbers the widgets by their new position', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const widgets: SelectedElement[] = ['a', 'b', 'c', 'd', 'e'].map((name) => ({ name }));
  // A second array with the same objects. It shows that the component leaves the order of its
  // input alone, although it writes positions into the shared objects.
  const given = [...widgets];
  const dragged = vi.fn<(event: { elements: SelectedElement[]; type: string }) => void>();
  const fixture = TestBed.createComponent(SelectedComponent, {
    bindings: [
      inputBinding('elements', () => given),
      inputBinding('type', () => 'widgets'),
      outputBinding('callbackDrag', dragged),
    ],
  });
  await fixture.whenStable();
  const drop = (from: number, to: number) =>
    fixture.componentInstance.handleReorder(
      new CustomEvent('ionReorderEnd', { detail: { from, to, complete: () => undefined } }),
    );
  // A row dropped where it was must not be reported.
  drop(1, 1);
  expect(dragged).not.toHaveBeenCalled();
  drop(2, 0);
  const { elements, type } = dragged.mock.calls[0][0];
  // Taking out index 2 leaves "abde"; inserting "c" at index 0 gives "cabde".
  expect([type, elements.map(({ name }) => name).join('')]).toEqual(['widgets', 'cabde']);
  // Still in the original order: "a" is now at 1, "b" at 2 and "c" at 0.
  expect(widgets.map(({ position }) => position)).toEqual([1, 2, 0, 3, 4]);
  expect(given).toEqual(widgets);
});
