import { inject, Service } from '@angular/core';
import { BarcodeFormat, BarcodeScanner } from '@capacitor-mlkit/barcode-scanning';
import { DeviceService } from '@core/foundation/device/device.service';

/** The passenger's answer when the phone asks for permission to use the camera. After "denied", the phone doesn't ask again. */
export type CameraAnswer = 'authorized' | 'denied' | 'refused';

/** The phone's scanner. It shows the camera picture behind the page. Browsers have no scanner. */
@Service()
export class QrScannerService {
  readonly isAvailable = inject(DeviceService).isNative;

  async prepare(): Promise<CameraAnswer> {
    const { camera } = await BarcodeScanner.requestPermissions();
    if (camera === 'granted' || camera === 'limited') return 'authorized';
    return camera === 'denied' ? 'denied' : 'refused';
  }

  /** Starts the camera, and resolves once its picture shows. `read` gets only the first code. */
  async scan(read: (text: string) => void): Promise<void> {
    let isOver = false;
    await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => {
      const text = barcodes[0]?.rawValue;
      if (isOver || !text) return;
      isOver = true;
      read(text);
    });
    await BarcodeScanner.startScan({ formats: [BarcodeFormat.QrCode] });
  }

  async setLight(isOn: boolean): Promise<void> {
    await (isOn ? BarcodeScanner.enableTorch() : BarcodeScanner.disableTorch());
  }

  /** Ends the scan, and frees the light and the camera. */
  async release(): Promise<void> {
    if (!this.isAvailable) return;
    await BarcodeScanner.removeAllListeners();
    await BarcodeScanner.stopScan();
  }
}
