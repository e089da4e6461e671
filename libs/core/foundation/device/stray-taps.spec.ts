/*
 * Sends made-up pointer and click events through the listeners on the window, and counts which
 * controls still receive their click. The listeners are added once and remember the last tap
 * across tests, so all tests share one clock that only moves forward.
 */
import { dropStrayTaps } from './stray-taps';

const counted: string[] = [];
let time = 0;
let shown: HTMLElement[] = [];

/** Draws these controls side by side, in place of the former ones. */
function show(...names: string[]): void {
  document.body.replaceChildren(
    ...(shown = names.map((name) => {
      const control = document.createElement('button');
      // Taps land on this child, so the code has to find the control around it.
      control.append(document.createElement('b'));
      control.toggleAttribute('data-single-tap', name === 'star');
      control.addEventListener('click', () => counted.push(name));
      return control;
    })),
  );
}

/** Taps the control with this index. Each is 60 pixels wide. */
function tap(index: number, { afterMs = 300, pointerType = 'touch', detail = 1 } = {}): void {
  const target = shown[index].firstElementChild!;
  const send = (event: Event) => {
    Object.defineProperty(event, 'timeStamp', { value: time });
    target.dispatchEvent(event);
  };
  time += afterMs;
  const place = { bubbles: true, cancelable: true, clientX: index * 60 + 30, clientY: 10 };
  send(Object.assign(new MouseEvent('pointerdown', place), { pointerType }));
  send(new MouseEvent('click', { ...place, detail }));
}

beforeAll(() => {
  // Replaces the layout: x = 90 gives index 1, the second control.
  document.elementFromPoint = (x) => shown[Math.floor(x / 60)] ?? document.body;
  dropStrayTaps();
});
beforeEach(() => {
  // Longer than the 500 ms limit, so the former test's last tap can't make the next one stray.
  time += 1000;
  counted.length = 0;
});

it('ignores a quick second tap at the same place after the first one has opened something', () => {
  show('row');
  tap(0);
  show('page', 'beside');
  tap(0);
  tap(0);
  expect(counted).toEqual(['row']);
  // Lies 60 pixels away, beyond the limit of 40, so it counts after only 300 ms.
  tap(1);
  tap(0, { afterMs: 600 });
  expect(counted).toEqual(['row', 'beside', 'page']);
});

it('ignores a quick second tap on a star, which would undo the first one', () => {
  show('star');
  // An ignored tap renews the end time: the third is dropped 600 ms after the first, while the
  // fourth comes 600 ms after the third and counts.
  for (const afterMs of [300, 300, 300, 600]) tap(0, { afterMs });
  expect(counted).toEqual(['star', 'star']);
});

it('accepts quick taps on the same control and single mouse clicks, but not a double click across two pages', () => {
  show('1', '2');
  for (const key of [0, 0, 1, 0]) tap(key, { afterMs: 80 });
  expect(counted).toEqual(['1', '1', '2', '1']);
  tap(0, { pointerType: 'mouse' });
  show('page');
  tap(0, { pointerType: 'mouse', detail: 2 });
  expect(counted).toHaveLength(5);
  // Time and place still match the former control, but `detail` is 1, so the mouse click passes.
  tap(0, { pointerType: 'mouse' });
  expect(counted.at(-1)).toBe('page');
});
