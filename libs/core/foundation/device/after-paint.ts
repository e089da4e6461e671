/** For what the screen can do without at first: passengers with an old phone see the page before it. */
export const afterPaint = (): Promise<void> => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
