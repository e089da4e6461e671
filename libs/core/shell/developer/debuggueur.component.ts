/*
 * Collects four yes-or-no answers in a form and sends them as one report together with the device
 * id. Submitting runs in a fixed order: connection check, form values, optional trial requests,
 * device id, report, closing the sheet, confirmation page. The trial requests only yield booleans,
 * so a failing backend is recorded in the report instead of stopping it.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PrivacyLineComponent } from '@core/account/documents/privacy-line.component';
import { LinesFetchService } from '@core/api/lines/lines-fetch.service';
import { NetworksFetchService } from '@core/api/networks/networks-fetch.service';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { SentryService } from '@core/foundation/errors/sentry.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { TranslatePipe } from '@ngx-translate/core';
import { debuggueurLink } from './debuggueur-link';

/**
 * The same four names as the controls of formDebug, whose values go into the report under these
 * keys.
 */
const TESTS = ['user', 'shop', 'mTicket', 'lines'] as const;

/** Reports to support what doesn't work. If the passenger names the lines, some of their requests are tried at once. */
@Component({
  selector: 'app-debuggueur',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    IonToggle,
    ModalComponent,
    PrivacyLineComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './debuggueur.component.html',
  styleUrls: ['./debuggueur.component.scss', '../diagnostic/steps/toggles.scss'],
})
export class DebuggueurComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly sheet = thisSheet();
  private readonly pages = inject(PagesService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly device = inject(DeviceService);
  private readonly reports = inject(SentryService);
  private readonly networks = inject(NetworksFetchService);
  private readonly lines = inject(LinesFetchService);
  /**
   * Read once when the sheet is created, so both trial requests ask for the same network.
   */
  private readonly networkId = inject(NetworkService).getId();

  protected readonly iconEnum = IconEnum;
  protected readonly tests = TESTS;
  /**
   * Non-nullable controls make getRawValue return plain booleans, with false for each one left
   * untouched.
   */
  protected readonly formDebug = new FormGroup({
    user: new FormControl(false, { nonNullable: true }),
    shop: new FormControl(false, { nonNullable: true }),
    mTicket: new FormControl(false, { nonNullable: true }),
    lines: new FormControl(false, { nonNullable: true }),
  });

  /** Sends the report, then opens the page that confirms it. Needs a connection, or that confirmation would be wrong. */
  protected readonly submit = busy(async () => {
    // Ends here with a toast when the check fails: nothing is sent and the sheet stays open with
    // its answers.
    if (!this.internet.checkNetworkState()) return this.toaster.enabled({ content: 'other.needConnection' });
    const tests = this.formDebug.getRawValue();
    // Without the "lines" answer no request is made, and the report carries an empty object rather
    // than two false values.
    const reads = tests.lines ? await this.read() : {};
    const uuid = await this.device.readDeviceId();
    // Closing the sheet doesn't stop this function, so it has to look for itself after the waits.
    // Without this line a cancelled test would still send its report and open the confirmation.
    if (this.destroyRef.destroyed) return; // cancelled on a slow connection
    this.reports.sendEvent('Quick test', { uuid, tests, reads }, 'info');
    // The sheet is closed before the page opens, so that it doesn't lie over the confirmation.
    await this.sheet.close();
    await this.pages.open(debuggueurLink, { uuid });
  });

  protected async closeModal(): Promise<void> {
    await this.sheet.close();
  }

  /** Returns whether the network and its lines can be loaded. */
  private async read(): Promise<{ network: boolean; lines: boolean }> {
    // Turns the outcome into a boolean: fulfilled gives true, rejected gives false. The content of
    // an answer isn't looked at.
    const works = (answer: Promise<unknown>) =>
      inTime(answer).then(
        () => true,
        () => false,
      );
    // Both requests start before either is awaited, so they run side by side. As works turns a
    // rejection into false, one failure doesn't hide the result of the other: a loaded network
    // with failing lines gives { network: true, lines: false }.
    const [network, lines] = await Promise.all([works(this.requestNetwork()), works(this.requestPassengerInfo())]);
    return { network, lines };
  }

  private requestNetwork(): Promise<unknown> {
    return this.networks.getById({ id: this.networkId, withParent: true });
  }

  private requestPassengerInfo(): Promise<unknown> {
    // Asks for the first 25 lines without a search text; the lines themselves are dropped after
    // the test.
    return this.lines.getAll({ limit: 25, networkId: this.networkId, offset: 0, search: null });
  }
}
