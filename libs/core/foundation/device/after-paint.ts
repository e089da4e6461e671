/** What the page in view asks for itself goes first; all else follows so much later. */
const PAGE_FIRST_MS = 150;

/**
 * Resolves once the page is on the screen. What that can do without at first waits for it, so that an old phone shows the page
 * sooner.
 */
export async function afterPaint(): Promise<void> {
  // The frame after the first one: until then that one is still on its way to the screen.
  for (const _ of [1, 2]) await new Promise(requestAnimationFrame);
  await new Promise((done) => setTimeout(done));
}

/** Resolves after the page's own first questions have gone out: for what it wants least urgently. */
export async function afterFirstQuestions(): Promise<void> {
  await afterPaint();
  await new Promise((done) => setTimeout(done, PAGE_FIRST_MS));
}
