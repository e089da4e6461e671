/** Longest time from the end of a tap to the beginning of an accidental second one. */
const TWICE_MS = 500;
/** Greatest distance of an accidental second tap: in a moving bus, a thumb doesn't hit the same place twice. */
const SAME_PLACE_PX = 40;
const CONTROLS = 'button, a, label, input';
/** Marks a control whose second tap would undo the first one. */
const SINGLE = '[data-single-tap]';

interface Tap {
  control: Element;
  x: number;
  y: number;
  endedAt: number;
}

/**
 * Ignores the second of two quick taps at the same place when the control that took the first one has gone, or has the attribute
 * `data-single-tap`. Many people tap twice, and the second tap would press something on the page that the first one has opened,
 * or undo the first one.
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
    isStray = !!last && isSecond(last, event) && (last.control.matches(SINGLE) || isGone(last));
    // Keeps the first control, so that a third quick tap is ignored too.
    if (isStray) current = last;
    else if (target instanceof Element) current = { control: target.closest(CONTROLS) ?? target, x, y, endedAt: 0 };
  };
  /**
   * Stops the click of an ignored tap, and the focus, which would open the keyboard. With a mouse, the browser's own count of
   * clicks (`detail`) decides.
   */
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
