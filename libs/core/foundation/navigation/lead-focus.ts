import { focusTitle, hasLostFocus } from './focus-title';
import { keepFocus } from './keep-focus';

/** Fields don't get the focus back at a return to the page: on a phone, that would open the keyboard. */
const FIELDS = 'input, textarea';

/** Whether the element belongs to a page. Tabs, toasts and sheets lie outside of the pages. */
const isOfPage = (element: Element | null): boolean => !!element?.closest('ion-router-outlet');

/**
 * Moves the focus at each change of page. Otherwise a screen reader begins again at the top of the app. On a new page the focus
 * goes to the title, which is read aloud. When the passenger goes back, it returns to the element that had it. It stays on a tab,
 * in an open sheet, and in a field that the page itself has focused.
 *
 * `getOpeningId` changes at each opening of a page, but not when the passenger returns to it.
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
    // Ionic keeps a page after the passenger has left it, and may use it again for another stop.
    const isReturn = !openings.has(target) || openings.get(target) === getOpeningId();
    openings.set(target, getOpeningId());
    if (!hasLostFocus(target)) return;
    const former = isReturn ? left.get(target) : undefined;
    if (former?.isConnected) former.focus({ preventScroll: true });
    else focusTitle(target);
  };
  /**
   * Moves the focus to the page's title after a sheet has closed, if the button that opened the sheet has gone (for example after
   * a sign-in from the menu) or is on the page before.
   */
  const leadFromSheet = (): void => {
    if (page && hasLostFocus(page)) focusTitle(page);
  };
  // Ionic's events don't bubble, so they are caught in the capture phase.
  document.addEventListener('ionViewWillLeave', remember, true);
  document.addEventListener('ionViewDidEnter', lead, true);
  // Only after this event, Ionic gives the focus back to the button that opened the sheet.
  document.addEventListener('ionModalDidDismiss', () => setTimeout(leadFromSheet));
  keepFocus();
}
