/*
 * Runs one scan from the opened sheet to its end: permission, camera, first code, callback,
 * release, close. Both `dismiss` and the destruction of the component go through `release`, which
 * does its work only once and sets `isClosed`. The steps that wait for the permission or the
 * camera look at this flag afterwards, because the sheet may have gone in the meantime.
 */
import { Component, DestroyRef, DOCUMENT, inject, input, signal } from '@angular/core';
import { SETTINGS } from '@core/foundation/environment/settings.token';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { QrScannerService, type CameraAnswer } from './qr-scanner.service';

/** CSS class that makes everything but the scanner's sheet transparent. The camera picture lies behind the page. */
const HAS_CAMERA = 'has-camera';

/**
 * The type demands a message for each answer but 'authorized', so a new kind of answer won't
 * compile without one.
 */
const REFUSALS: Record<Exclude<CameraAnswer, 'authorized'>, string> = {
  denied: 'camera permission was permanently denied',
  refused: 'permission was denied',
};

/**
 * Reads one QR code, passes its text to `getQrData` and closes. In a browser, which has no scanner, the text is `qrText` of the
 * settings.
 */
@Component({
  selector: 'app-qrcode-scanner',
  imports: [IconComponent, ModalComponent, TranslatePipe],
  templateUrl: './qrcode-scanner.component.html',
  styleUrl: './qrcode-scanner.component.scss',
})
export class QrcodeScannerComponent {
  private readonly scanner = inject(QrScannerService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly settings = inject(SETTINGS);
  private readonly page = inject(DOCUMENT).body;

  readonly getQrData = input.required<(text: string) => unknown>();

  protected readonly iconEnum = IconEnum;
  protected readonly cameraActive = signal(false);
  protected readonly hasFlash = signal(false);
  private isClosed = false;

  constructor() {
    // Covers a sheet that goes without `dismiss`. After `dismiss`, this second call returns at
    // once.
    inject(DestroyRef).onDestroy(() => void this.release());
  }

  /** Called by Ionic once the sheet is open. Before that, it couldn't be closed. */
  async ionViewDidEnter(): Promise<void> {
    if (!this.scanner.isAvailable) {
      this.getQrData()(this.settings.qrText);
      await this.dismiss();
      return;
    }
    // A failed request counts as 'refused', so the passenger gets a message.
    const answer = await this.scanner.prepare().catch((): CameraAnswer => 'refused');
    if (this.isClosed) return;
    if (answer !== 'authorized') {
      this.toaster.enabled({ content: REFUSALS[answer] });
      return;
    }
    await this.startCamera();
  }

  protected async switchFlash(): Promise<void> {
    this.hasFlash.update((isOn) => !isOn);
    await this.scanner.setLight(this.hasFlash());
  }

  async dismiss(): Promise<void> {
    // Comes first, so that the camera is freed and the page visible again before the sheet closes.
    await this.release();
    await this.sheet.close();
  }

  private async startCamera(): Promise<void> {
    // Set before the start, so that the page is already transparent when the picture shows. A
    // failed start takes it back.
    this.page.classList.add(HAS_CAMERA);
    try {
      await this.scanner.scan((text) => void this.finish(text));
      this.cameraActive.set(true);
    } catch {
      this.page.classList.remove(HAS_CAMERA);
      if (!this.isClosed) this.toaster.enabled({ content: REFUSALS.refused });
    }
    // The sheet was closed while the camera was starting.
    if (this.isClosed) await this.scanner.release();
  }

  private async finish(text: string): Promise<void> {
    // With the light on, this turns `hasFlash` to false, so `release` doesn't switch it a second
    // time.
    if (this.hasFlash()) await this.switchFlash();
    this.cameraActive.set(false);
    try {
      this.getQrData()(text);
    } finally {
      // Closes the sheet even if the callback throws.
      await this.dismiss();
    }
  }

  private async release(): Promise<void> {
    if (this.isClosed) return;
    // Set before the first `await`, so that a second call during the release finds it.
    this.isClosed = true;
    this.page.classList.remove(HAS_CAMERA);
    try {
      if (this.hasFlash()) await this.switchFlash();
      await this.scanner.release();
    } catch (error) {
      // Logged and not thrown, so that `dismiss` still goes on to close the sheet.
      console.error(error);
    }
  }
}
