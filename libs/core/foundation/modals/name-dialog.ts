/** What a screen reader calls a sheet. The kit takes its name only once, before anything stands in it. */
export function nameDialog(modal: HTMLIonModalElement | null, name: string): void {
  const dialog = modal?.shadowRoot?.querySelector('[role=dialog]');
  if (name && dialog?.getAttribute('aria-label') !== name) dialog?.setAttribute('aria-label', name);
}
