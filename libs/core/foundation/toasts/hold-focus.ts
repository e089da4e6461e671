/** Ionic lets the focus leave an open sheet that has this class. */
const OPEN_TRAP = 'ion-disable-focus-trap';

/** Moves the focus to a question, even out of an open sheet. The returned function gives it back to the button that had it. */
export const holdFocus = (question: HTMLElement): (() => void) => {
  const former = document.activeElement?.closest('button');
  const sheets = document.querySelectorAll('ion-modal');
  for (const sheet of sheets) sheet.classList.add(OPEN_TRAP);
  question.focus({ preventScroll: true });
  return () => {
    for (const sheet of sheets) sheet.classList.remove(OPEN_TRAP);
    former?.focus({ preventScroll: true });
  };
};
