/*
 * Tests the scanner's sheet against a faked scanner, toaster and closing function that write into
 * one log, so that a single comparison checks both which steps ran and in what order. `open`
 * starts `ionViewDidEnter` without waiting for it and returns its promise, which lets a test act
 * while the permission is still pending.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { putIntoSheet } from '@core/foundation/modals/sheet.fixture';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { QrScannerService, type CameraAnswer } from './qr-scanner.service';
import { QrcodeScannerComponent } from './qrcode-scanner.component';

/** Opens the sheet with a faked scanner, which logs each of its steps. */
const open = async (isAvailable: boolean, answer: CameraAnswer | Promise<CameraAnswer> = 'authorized') => {
  const log: string[] = [];
  const note = (what: string) => {
    log.push(what);
    return Promise.resolve();
  };
  // Does nothing until `scan` stores the component's callback here.
  let read: (text: string) => void = () => undefined;
  const scanner = {
    isAvailable,
    // An `async` function also waits for a promise given as the answer, so a test can hold the
    // permission back.
    prepare: async () => answer,
    scan: (receiver: typeof read) => {
      read = receiver;
      return note('scan');
    },
    setLight: (isOn: boolean) => note(isOn ? 'light' : 'dark'),
    release: () => note('release'),
  };
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideTranslateService(),
      { provide: QrScannerService, useValue: scanner },
      { provide: ToasterService, useValue: { enabled: ({ content }: { content: string }) => note(content) } },
      { provide: SETTINGS, useValue: { qrText: 'from the settings' } },
    ],
  });
  const fixture = TestBed.createComponent(QrcodeScannerComponent, {
    bindings: [inputBinding('getQrData', () => (text: string) => void note(`"${text}"`))],
  });
  putIntoSheet(fixture, () => note('close'));
  await fixture.whenStable();
  // Called by hand, in place of Ionic's hook.
  const entered = fixture.componentInstance.ionViewDidEnter();
  const hasCamera = () => document.body.classList.contains('has-camera');
  // `read` is wrapped because `scan` replaces the variable only later. Returned directly, it would
  // still be the empty function.
  return { fixture, log, entered, hasCamera, read: (text: string) => read(text) };
};

it('switches the light off after a scan, returns the text, releases the camera and closes', async () => {
  const { fixture, log, entered, hasCamera, read } = await open(true);
  await entered;
  await fixture.whenStable();
  expect(hasCamera()).toBe(true);
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('.light')?.click();
  read('ticket:42');
  // The component doesn't hand out the promise of its work after a scan, so the test polls the
  // log. 'dark' appears once, although `release` looks at the light too: by then it is already
  // off.
  await vi.waitFor(() => expect(log).toEqual(['scan', 'light', 'dark', '"ticket:42"', 'release', 'close']));
  expect(hasCamera()).toBe(false);
});

it('returns the text from the settings in a browser, which has no scanner', async () => {
  const { log, entered } = await open(false);
  await entered;
  // 'release' is left out, since the real service does nothing for it in a browser.
  expect(log.filter((step) => step !== 'release')).toEqual(['"from the settings"', 'close']);
});

it.each<[CameraAnswer, string]>([
  ['denied', 'camera permission was permanently denied'],
  ['refused', 'permission was denied'],
])('shows a message and stays open if the camera is %s', async (answer, toast) => {
  const { log, entered, hasCamera } = await open(true, answer);
  await entered;
  expect([log, hasCamera()]).toEqual([[toast], false]);
});

it('doesn’t start the camera if the sheet was closed during the permission prompt', async () => {
  let allow: (answer: CameraAnswer) => void = () => undefined;
  const { fixture, log, entered, hasCamera } = await open(true, new Promise((resolve) => (allow = resolve)));
  fixture.destroy();
  // The answer comes only after the component is destroyed.
  allow('authorized');
  await entered;
  // 'release' comes from the destroy hook. Neither 'scan' nor a message may follow it.
  expect([log, hasCamera()]).toEqual([['release'], false]);
});
