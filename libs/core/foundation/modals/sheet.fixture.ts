import type { ComponentFixture } from '@angular/core/testing';

/** Puts what a test has drawn into a sheet; `close` hears when it closes itself. */
export function putIntoSheet({ nativeElement }: ComponentFixture<unknown>, close: () => unknown): void {
  const host = nativeElement as HTMLElement;
  const sheet = Object.assign(document.createElement('ion-modal'), { dismiss: async () => !!(await close()) });
  host.replaceWith(sheet);
  sheet.append(host);
}
