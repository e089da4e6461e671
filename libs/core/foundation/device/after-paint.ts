/** How long after the first frame less urgent requests wait, so that those of the page go first. */
const PAGE_FIRST_MS = 150;

/**
 * Resolves once the page is on the screen. Work that the page doesn't need at first waits for this, so that an old phone shows it
 * sooner.
 */
export async function afterPaint(): Promise<void> {
  // The first frame is on the screen only when the second one begins.
  for (const _ of [1, 2]) await new Promise(requestAnimationFrame);
  await new Promise((done) => setTimeout(done));
}

/** Resolves after the page in view has sent its first requests. For requests that are less urgent. */
export async function afterFirstQuestions(): Promise<void> {
  await afterPaint();
  await new Promise((done) => setTimeout(done, PAGE_FIRST_MS));
}
