import type { ComponentFixture } from '@angular/core/testing';

/** Puts what a test has drawn into a sheet; `close` hears when it closes itself, and with what. */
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
