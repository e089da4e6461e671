import { DOCUMENT, inject, Service } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { StatusBar, Style } from '@capacitor/status-bar';
import { filter } from 'rxjs';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { EnvService } from '@core/foundation/environment/env.service';
import { SKY, StatusBarRouteColors } from './status-bar-colors';

/** What the status bar asks of the toast view: a saved colour waits while a toast shows. */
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
  /** A saved colour waits for the end of a toast. */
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

  /** A saved colour is the one to come back to after a modal. */
  setStatusBar(color: string, lightContent: boolean, save: boolean): void {
    if (save) this.saveStatusBarColor(color, lightContent);
    this.isWaiting = save && !!this.toaster?.getCurrentQueue();
    if (!this.device.isNative || this.isWaiting) return;
    if (this.device.getPlatformDevice() === PlatformEnum.ANDROID) {
      void this.orWarn(StatusBar.setBackgroundColor({ color }));
    }
    // The plugin names its styles after the ground: "dark" has light figures.
    void this.orWarn(StatusBar.setStyle({ style: lightContent ? Style.Dark : Style.Light }));
    const wrapper = this.document.querySelector<HTMLElement>('.main-wrapper');
    if (wrapper) wrapper.style.background = color;
  }

  /** Called when the last toast is gone: shows the colour that waited for it. */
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

  /** Newer Android versions refuse these calls; the painted wrapper serves there. */
  private orWarn(call: Promise<void>): Promise<void> {
    return call.catch((error: unknown) => console.warn('[STATUS BAR]', error));
  }
}
