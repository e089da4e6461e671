import type { ComponentFixture } from '@angular/core/testing';

/** Puts what a test has drawn into a sheet. `close` is called when the component closes its sheet, with the answer. */
export function putIntoSheet(
  { nativeElement }: ComponentFixture<unknown>,
  close: (dismissal?: { data?: unknown }) => unknown,
): void {
  const host = nativeElement as HTMLElement;
  const sheet = Object.assign(document.createElement('ion-modal'), {
    dismiss: async (dismissal?: object) => !!(await close(dismissal)),
  });
  host.replaceWith(sheet);
  sheet.append(host);
}
