/** From the end of one tap to the beginning of the next one. */
const TWICE_MS = 500;
/** How far apart a thumb sets down twice on a jolting bus. */
const SAME_PLACE_PX = 40;
const CONTROLS = 'button, a, label, input';

interface Tap {
  control: Element;
  x: number;
  y: number;
  endedAt: number;
}

/**
 * Many people tap twice. The second tap then meets whatever the first one has opened, and would lead on from there: it counts
 * only as long as the control that took the first one is still at its place.
 */
export function dropStrayTaps(): void {
  let last: Tap | undefined;
  let current: Tap | undefined;
  let isMouse = false;
  let isStray = false;

  const isGone = ({ control, x, y }: Tap) => !control.contains(document.elementFromPoint(x, y));
  const isSecond = (tap: Tap, { clientX, clientY, timeStamp }: PointerEvent) =>
    timeStamp - tap.endedAt < TWICE_MS && Math.hypot(clientX - tap.x, clientY - tap.y) < SAME_PLACE_PX;

  const begin = (event: PointerEvent): void => {
    const { target, clientX: x, clientY: y } = event;
    isMouse = event.pointerType === 'mouse';
    isStray = !!last && isSecond(last, event) && isGone(last);
    // A third tap is as stray as the second one.
    if (isStray) current = last;
    else if (target instanceof Element) current = { control: target.closest(CONTROLS) ?? target, x, y, endedAt: 0 };
  };
  /** Neither a click nor the focus, which would open the keyboard. Of a mouse the browser itself tells a double click. */
  const end = (event: MouseEvent): void => {
    const isByKey = !event.detail;
    if (isByKey) return;
    if (isStray && (!isMouse || event.detail > 1)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    if (event.type === 'click' && current) last = { ...current, endedAt: event.timeStamp };
  };
  addEventListener('pointerdown', begin, true);
  addEventListener('mousedown', end, true);
  addEventListener('click', end, true);
}
