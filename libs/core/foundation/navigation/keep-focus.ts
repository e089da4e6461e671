import { findTitle, focusTitle, isBelowSheet } from './focus-title';

/** How often a disabled control is looked at, to give the focus back to it, and for how long. */
const [PAUSE_MS, PATIENCE_MS] = [200, 20_000];

const isNowhere = (): boolean => document.activeElement === document.body;
const nameOf = (control: Element): string => control.getAttribute('aria-label') ?? control.textContent.trim();
const isBlocked = (control: Element): boolean => control.matches(':disabled, [inert] *');
const hasGone = (part: Element): boolean => !part.isConnected || !part.getClientRects().length;

/**
 * Finds a new place for the focus when the pressed control disappears or is disabled, for example while something loads.
 * Otherwise a screen reader begins again at the top of the app. The focus goes to the title of the next step, or to the same
 * control once it is drawn again or enabled, or to the title of the part in which the control was.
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
      if (!isNowhere() || hasGone(frame) || isBelowSheet(frame)) return;
      if (hasGone(control)) {
        if (title && (hasGone(title) || isBlocked(title))) focusTitle(frame);
        leadOn(control, around);
      } else if (isBlocked(control)) {
        if (leftMs > 0) setTimeout(() => look(true, leftMs - PAUSE_MS), PAUSE_MS);
      } else if (wasBlocked && !control.matches('input, textarea')) {
        control.focus({ preventScroll: true }); // a focused field would open the phone's keyboard
      }
    };
    setTimeout(() => look(false, PATIENCE_MS));
  });
}

/** Puts the focus on the same control or a title, looking in the nearest of the parts around it first. */
function leadOn(control: Element, around: Element[]): void {
  for (const part of around.filter((one) => !hasGone(one))) {
    if (!isNowhere()) return;
    const again = [...part.querySelectorAll<HTMLElement>(control.tagName)].find((one) => nameOf(one) === nameOf(control));
    again?.focus({ preventScroll: true });
    if (isNowhere()) focusTitle(part);
  }
}
