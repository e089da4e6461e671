/** Sets the name by which a screen reader announces a sheet. Ionic reads the name only once, before the sheet has any content. */
export function nameDialog(modal: HTMLIonModalElement | null, name: string): void {
  const dialog = modal?.shadowRoot?.querySelector('[role=dialog]');
  if (name && dialog?.getAttribute('aria-label') !== name) dialog?.setAttribute('aria-label', name);
}
