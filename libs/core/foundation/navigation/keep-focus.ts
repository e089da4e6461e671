import { findTitle, focusTitle } from './focus-title';

/** Milliseconds between two looks at a control that can't be pressed for now, and until that is given up. */
const [PAUSE_MS, PATIENCE_MS] = [200, 20_000];

const isNowhere = (): boolean => document.activeElement === document.body;
const nameOf = (control: Element): string => control.getAttribute('aria-label') ?? control.textContent.trim();
const isBlocked = (control: Element): boolean => control.matches(':disabled, [inert] *');
const hasGone = (part: Element): boolean => !part.isConnected || !part.getClientRects().length;

/**
 * What was pressed may go with what it has changed, or be of no use while something loads. A screen reader would then be nowhere:
 * the focus goes to the title of the next step, or to the same control once it is there again, or to the title of the part in
 * which it stood.
 */
export function keepFocus(): void {
  let title: Element | null = null;
  const remember = ({ target }: Event): void => {
    const frame = (target as Element).closest('.ion-page');
    title = frame && findTitle(frame);
  };
  document.addEventListener('click', remember, true);
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    const control = target as HTMLElement;
    const frame = control.closest('.ion-page');
    if (relatedTarget || !frame) return;
    const around: Element[] = [];
    for (let part = control.parentElement; part && frame.contains(part); part = part.parentElement) around.push(part);
    const look = (wasBlocked: boolean, leftMs: number): void => {
      if (!isNowhere() || hasGone(frame)) return;
      if (hasGone(control)) {
        if (title && (hasGone(title) || isBlocked(title))) focusTitle(frame);
        leadOn(control, around);
      } else if (isBlocked(control)) {
        if (leftMs > 0) setTimeout(() => look(true, leftMs - PAUSE_MS), PAUSE_MS);
      } else if (wasBlocked && !control.matches('input, textarea')) {
        control.focus({ preventScroll: true }); // a field would bring up a phone's keyboard
      }
    };
    setTimeout(() => look(false, PATIENCE_MS));
  });
}

/** From the nearest part outwards. */
function leadOn(control: Element, around: Element[]): void {
  for (const part of around.filter((one) => !hasGone(one))) {
    if (!isNowhere()) return;
    const again = [...part.querySelectorAll<HTMLElement>(control.tagName)].find((one) => nameOf(one) === nameOf(control));
    again?.focus({ preventScroll: true });
    if (isNowhere()) focusTitle(part);
  }
}
