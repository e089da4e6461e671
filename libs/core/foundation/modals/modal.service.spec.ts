/*
 * Tests `ModalService` with a simulated `ModalController`, whose sheets have only the members that
 * a test needs. Their dismissal promises decide when a sheet counts as closed, so the tests use
 * some that never settle, settle at once or settle on demand. `toDisplay.value.status` is read as
 * whether a sheet is open.
 */
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { provideTranslateService } from '@ngx-translate/core';
import { ModalService } from './modal.service';
import type { Sheet } from './sheet';

/**
 * For sheets that stay open during the whole test: whatever waits for their dismissal never goes
 * on.
 */
const never = () => new Promise(() => undefined);
const neverDismissed = { onWillDismiss: never, onDidDismiss: never };

it('opens one sheet for two quick taps, and another one later', async () => {
  // Returns a new object at each call, so that `toBe` can tell a shared sheet from a second one.
  const create = vi.fn(async () => ({ ...neverDismissed, present: async () => undefined }));
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: ModalController, useValue: { create } }],
  });
  const open = () => TestBed.inject(ModalService).presentModal({ component: 'app-menu' });
  // Both calls are made before either has settled, like two quick taps. The third call below comes
  // after that and gets its own sheet, so three calls create two.
  const [first, second] = await Promise.all([open(), open()]);
  expect(second).toBe(first);
  expect(await open()).not.toBe(first);
  expect(create).toHaveBeenCalledTimes(2);
});

it.each([
  ['closes', true, 1],
  ['keeps open', false, 0],
])('%s a sheet at the browser’s back button if a tap beside it may close it: %s', async (_, backdropDismiss, times) => {
  const sheet = {
    backdropDismiss,
    dismiss: vi.fn(),
    ...neverDismissed,
    present: async () => undefined,
  };
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: ModalController, useValue: { create: async () => sheet } }],
  });
  await TestBed.inject(ModalService).presentModal({ component: 'app-terms', backdropDismiss });
  // The browser sends this event at its back button. The sheet's own `backdropDismiss` decides:
  // one `dismiss` if true, none if false.
  dispatchEvent(new PopStateEvent('popstate'));
  expect(sheet.dismiss).toHaveBeenCalledTimes(times);
});

it('reports a sheet as closed if it was dismissed while it was opening', async () => {
  const present = () => new Promise((resolve) => setTimeout(resolve));
  // The dismissal settles at once, but `present` only after a timer. The end of the opening must
  // not set the status back to true.
  const create = async () => ({ ...neverDismissed, onWillDismiss: async () => ({}), present });
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: ModalController, useValue: { create } }],
  });
  const modals = TestBed.inject(ModalService);
  await modals.presentModal({ component: 'app-menu' });
  expect(modals.toDisplay.value.status).toBe(false);
});

it('reports a sheet as open until it is closed itself, and not only the sheet above it', async () => {
  const closings: (() => void)[] = [];
  // Each sheet adds its own function to `closings`, so the test can close them one by one.
  const onWillDismiss = () => new Promise((resolve) => closings.push(() => resolve({})));
  const create = async () => ({ ...neverDismissed, onWillDismiss, present: async () => undefined });
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: ModalController, useValue: { create } }],
  });
  const modals = TestBed.inject(ModalService);
  for (const component of ['app-cart', 'app-cards']) await modals.presentModal({ component });
  const isOpenAfter = async (close?: () => void) => {
    close?.();
    // Lets the callbacks that wait for the dismissal run before the status is read.
    await new Promise((resolve) => setTimeout(resolve));
    return modals.toDisplay.value.status;
  };
  // `pop` takes the sheet opened last. With 'app-cards' closed, 'app-cart' is still open, so the
  // status is true; it becomes false after the second.
  expect([await isOpenAfter(closings.pop()), await isOpenAfter(closings.pop())]).toEqual([true, false]);
});

it('closes all sheets after a sign-out, even one that a payment holds open', async () => {
  const held = Object.assign(document.createElement('ion-modal'), {
    canDismiss: false,
    // Removes the element only if `canDismiss` has become true, so calling `dismiss` alone would
    // leave the sheet on the page.
    dismiss: async () => void (held.canDismiss && held.remove()),
  });
  document.body.append(held);
  TestBed.configureTestingModule({ providers: [provideTranslateService(), { provide: ModalController, useValue: {} }] });
  await TestBed.inject(ModalService).closeAllBut({ load: never, id: 'sign-in' } as Sheet<never, unknown>);
  expect(held.isConnected).toBe(false);
});
