import { DOCUMENT, inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { StatusBar, Style } from '@capacitor/status-bar';
import { filter } from 'rxjs';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { EnvService } from '@core/foundation/environment/env.service';
import { SKY, StatusBarRouteColors } from './status-bar-colors';

/** The part of the toast view that the status bar needs, to keep its colour while a toast shows. */
export interface ToastQueue {
  getCurrentQueue(): number;
}

@Service()
export class StatusbarService {
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);

  private toaster?: ToastQueue;
  /** Whether the saved colour is still to be shown, after the last toast. */
  private isWaiting = false;
  currentColor = '';
  currentLightContent = true;

  initStatusBar(toaster: ToastQueue): void {
    this.toaster = toaster;
    if (!this.device.isNative) return;
    void this.orWarn(StatusBar.setOverlaysWebView({ overlay: false }));
    this.paintRoute(this.router.url);
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe((event) => this.paintRoute(event.urlAfterRedirects));
  }

  /** Colours the status bar. With `save`, this colour returns after a sheet has closed. */
  setStatusBar(color: string, lightContent: boolean, save: boolean): void {
    if (save) this.saveStatusBarColor(color, lightContent);
    this.isWaiting = save && !!this.toaster?.getCurrentQueue();
    if (!this.device.isNative || this.isWaiting) return;
    if (this.device.getPlatformDevice() === PlatformEnum.ANDROID) {
      void this.orWarn(StatusBar.setBackgroundColor({ color }));
    }
    // The plugin names its styles after the background: `Dark` has light icons.
    void this.orWarn(StatusBar.setStyle({ style: lightContent ? Style.Dark : Style.Light }));
    const wrapper = this.document.querySelector<HTMLElement>('.main-wrapper');
    if (wrapper) wrapper.style.background = color;
  }

  /** Shows the colour that has waited for the last toast to go. */
  paintWaiting(): void {
    if (this.isWaiting) this.setStatusBar(this.currentColor, this.currentLightContent, false);
  }

  saveStatusBarColor(color: string, lightContent: boolean): void {
    this.currentColor = color;
    this.currentLightContent = lightContent;
  }

  private paintRoute(url: string): void {
    const color = StatusBarRouteColors[url];
    if (color) return this.setStatusBar(color, color !== SKY, true);
    const { statusBar, lightContent } = this.env.getEnv();
    this.setStatusBar(statusBar, lightContent, true);
  }

  /** Newer Android versions refuse these calls. There, the coloured `.main-wrapper` shows behind the status bar. */
  private orWarn(call: Promise<void>): Promise<void> {
    return call.catch((error: unknown) => console.warn('[STATUS BAR]', error));
  }
}
