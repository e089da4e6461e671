/** What the page in view asks for itself goes first; all else follows so much later. */
const PAGE_FIRST_MS = 150;

/** For what the screen can do without at first: passengers with an old phone see the page before it. */
export const afterPaint = (): Promise<void> => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));

/** For what a page wants least urgently. */
export async function afterFirstQuestions(): Promise<void> {
  await afterPaint();
  await new Promise((done) => setTimeout(done, PAGE_FIRST_MS));
}
