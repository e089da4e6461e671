import { focusTitle, hasLostFocus } from './focus-title';
import { keepFocus } from './keep-focus';

/** On a phone, a focused field would open the keyboard. */
const FIELDS = 'input, textarea';

/** Tabs, toasts and sheets are not. */
const isOfPage = (element: Element | null): boolean => !!element?.closest('ion-router-outlet');

/**
 * A page that opens takes the focus from the one before; else a screen reader would begin again with the whole app. Its title is
 * read aloud; at a return the focus is where it was. The tabs keep the focus, and so do an open sheet and a field that the page
 * has chosen. `getOpeningId` is another one unless the way leads back.
 */
export function leadFocusToPages(getOpeningId: () => unknown): void {
  const left = new WeakMap<EventTarget, HTMLElement>();
  const openings = new WeakMap<EventTarget, unknown>();
  let page = document.querySelector('ion-router-outlet > .ion-page:not(.ion-page-hidden)');
  const remember = ({ target }: Event): void => {
    const active = document.activeElement as HTMLElement | null;
    if (target && active && isOfPage(active) && !active.matches(FIELDS)) left.set(target, active);
  };
  const lead = ({ target }: Event): void => {
    if (!(target instanceof HTMLElement) || !isOfPage(target)) return;
    page = target;
    // A left page is used again, also for something else.
    const isReturn = !openings.has(target) || openings.get(target) === getOpeningId();
    openings.set(target, getOpeningId());
    if (!hasLostFocus(target)) return;
    const former = isReturn ? left.get(target) : undefined;
    if (former?.isConnected) former.focus({ preventScroll: true });
    else focusTitle(target);
  };
  /** The button that opened the last sheet has gone, as after a sign-in from the menu, or stands on the page before. */
  const leadFromSheet = (): void => {
    if (page && hasLostFocus(page)) focusTitle(page);
  };
  // The kit's events don't rise: they are heard on their way down.
  document.addEventListener('ionViewWillLeave', remember, true);
  document.addEventListener('ionViewDidEnter', lead, true);
  // Only then has the kit led the focus back to that button.
  document.addEventListener('ionModalDidDismiss', () => setTimeout(leadFromSheet));
  keepFocus();
}
