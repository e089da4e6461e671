const STEPS: Record<string, (at: number, count: number) => number> = {
  ArrowRight: (at, count) => (at + 1) % count,
  ArrowLeft: (at, count) => (at - 1 + count) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

/**
 * Moves the focus within a group of controls by arrow keys, Home and End. Only one control of such a group should be in the tab
 * order.
 */
export const moveFocus = (event: KeyboardEvent, controls: readonly HTMLElement[]): void => {
  const step = STEPS[event.key];
  const at = controls.indexOf(event.target as HTMLElement);
  if (!step || at < 0) return;
  event.preventDefault();
  controls[step(at, controls.length)].focus();
};
