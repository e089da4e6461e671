/** What the page in view asks for itself goes first; all else follows so much later. */
const PAGE_FIRST_MS = 150;

/** For what the screen can do without at first: passengers with an old phone see the page before it. */
export async function afterPaint(): Promise<void> {
  // The frame after the first one: until then that one is still on its way to the screen.
  for (const _ of [1, 2]) await new Promise(requestAnimationFrame);
  await new Promise((done) => setTimeout(done));
}

/** For what a page wants least urgently. */
export async function afterFirstQuestions(): Promise<void> {
  await afterPaint();
  await new Promise((done) => setTimeout(done, PAGE_FIRST_MS));
}
