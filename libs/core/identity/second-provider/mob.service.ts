import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { MobTokenService, type MobTokenPair } from './mob-token.service';

const PAGE_OPTIONS =
  'hideurlbar=yes,location=no,hidenavigationbuttons=yes,toolbar=no,clearcache=no,cleardata=no,clearsessioncache=no,fullscreen=no';

/** The browser window that a phone opens inside the app. */
interface InAppPage {
  addEventListener(event: 'loadstart', listener: (load: { url: string }) => void): void;
  close(): void;
}

/** Signs in to a public mobility account. Its identity provider is another one than the app's, with its own pages. */
@Service()
export class MobService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly tokens = inject(MobTokenService);
  private readonly env = inject(EnvService);
  private readonly device = inject(DeviceService);
  private readonly browser = inject(BrowserService);
  private readonly statusbar = inject(StatusbarService);
  private readonly router = inject(Router);
  private page?: InAppPage | null;

  /** Kept for future editions; none uses it. */
  readonly loadingToken = this.tokens.loadingToken;
  readonly getToken = this.tokens.getToken;
  readonly logout = (): Promise<void> => this.tokens.logout();

  /** Returns the access token, alone or with the refresh token. Rejects if nobody is signed in at the second provider. */
  getMobToken(asPair?: false): Promise<string>;
  getMobToken(asPair: true): Promise<MobTokenPair>;
  async getMobToken(asPair = false): Promise<string | MobTokenPair> {
    const pair = await this.tokens.getPair();
    return asPair ? pair : pair.access_token;
  }

  /** Kept for future editions; none uses it. */
  async openMobPage(register = false, onDone?: () => void): Promise<void> {
    const { url_website } = this.tokens.getSettings();
    if (register) {
      this.browser.open(`${url_website.replace(/\/$/, '')}/inscription/formulaire`);
      return;
    }
    const address = this.tokens.getSignInAddress();
    if (this.device.isNative) return this.followPage(address, onDone);
    this.browser.open(address);
    const code = this.window?.prompt('Entrer le code MOB', '');
    if (!code) return;
    await this.getToken(code);
    onDone?.();
  }

  closeMOBPage(callback?: () => void): void {
    const { statusBar, lightContent } = this.env.getEnv();
    this.page?.close();
    this.page = null;
    this.statusbar.setStatusBar(statusBar, lightContent, true);
    callback?.();
  }

  redirectTo(address: string, external = false): void {
    if (external) this.browser.open(address);
    else void this.router.navigateByUrl(address);
  }

  private followPage(address: string, onDone?: () => void): void {
    const page = this.window?.open(address, '_blank', PAGE_OPTIONS) as unknown as InAppPage | null;
    this.page = page;
    page?.addEventListener('loadstart', ({ url }) => {
      if (this.page !== page) return;
      const code = this.tokens.readCode(url);
      if (code) {
        void this.getToken(code);
        this.closeMOBPage();
      }
      onDone?.();
    });
  }
}
