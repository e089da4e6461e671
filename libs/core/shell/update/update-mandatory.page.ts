/*
 * Shows an update and carries it out, through the phone's store or as a live-update bundle. The
 * update arrives with the link when the page is entered, and a bundle is downloaded as soon as the
 * page is shown. The bundle's id then joins the `update` signal, and `openStore` needs it to
 * switch.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { EnvService } from '@core/foundation/environment/env.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { LiveUpdateService } from './live-update.service';
import { storeAddress } from './store-address';
import type { MandatoryUpdate } from './update-descriptor';
import { updateMandatoryLink } from './update-mandatory-link';

/** Keeps the passenger until the new version is installed. Only if its download fails, they can go on without it. */
@Component({
  selector: 'app-update-mandatory',
  imports: [DsButtonComponent, IonContent, TranslatePipe],
  templateUrl: './update-mandatory.page.html',
  styleUrl: './update-mandatory.page.scss',
})
export class UpdateMandatoryPage {
  private readonly pages = inject(PagesService);
  private readonly router = inject(Router);
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly browser = inject(BrowserService);
  private readonly liveUpdates = inject(LiveUpdateService);
  private readonly backButton = backButtonBlocker();

  protected readonly icons = IconEnum;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_ASK;
  protected readonly update = signal<MandatoryUpdate | null>(null);
  protected readonly isLoading = signal(false);
  protected readonly hasFailed = signal(false);

  ionViewWillEnter(): void {
    // Has to happen before `ionViewDidEnter`, whose download reads this signal.
    this.update.set(this.pages.enter(updateMandatoryLink).update ?? null);
  }

  ionViewDidEnter(): void {
    this.backButton.block();
    void this.download();
  }

  ionViewWillLeave(): void {
    this.backButton.free();
  }

  protected async download(): Promise<void> {
    const update = this.update();
    // A store update, or a bundle without an address, has nothing to download and leaves both
    // flags as they are.
    if (update?.from !== 'codepush' || !update.url) return;
    // Clears the failure of an earlier attempt, so the download can be started again.
    this.hasFailed.set(false);
    this.isLoading.set(true);
    try {
      const id = await this.liveUpdates.download(update.newVersion, update.url);
      // Until the id is set here, `openStore` does nothing for a bundle.
      this.update.set({ ...update, id });
    } catch (error) {
      console.error(error);
      this.hasFailed.set(true);
    }
    // Also reached after a failure, since the error is caught above.
    this.isLoading.set(false);
  }

  protected async openStore(): Promise<void> {
    const update = this.update();
    if (update?.from === 'codepush') {
      // A success reloads the app, so only a failure needs handling; it sets the same flag as a
      // failed download.
      if (update.id) await this.liveUpdates.switchNow(update.id).catch(() => this.hasFailed.set(true));
      return;
    }
    this.browser.open(storeAddress(this.env.getEnv(), this.device.getPlatformDevice()));
  }

  protected leave(): Promise<boolean> {
    // Replaces the history entry, so going back from the home page doesn't lead here again.
    return this.router.navigateByUrl('/home', { replaceUrl: true });
  }
}
