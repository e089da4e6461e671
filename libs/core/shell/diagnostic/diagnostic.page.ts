/*
 * Lists the tests with their results and opens one of them in place. Entering the page takes the
 * step from the link and publishes the stored record; the counters and the list entries are
 * computed from that record, so a save during a test updates them without further work. Leaving
 * the page clears the step, which ends a running test.
 */
import { ChangeDetectorRef, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { isSeveral } from '@core/foundation/language/is-several';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { diagnosticLink } from './diagnostic-link';
import { type DiagnosticStep, NOTHING_TESTED } from './diagnostic-record';
import { DiagnosticState } from './diagnostic-state.service';
import { DiagnosticStepsComponent } from './diagnostic-steps.component';

const { DIAGNOSTIC } = IconEnum;
/**
 * Ties each field of the record to its step, title and pictures. The counters and the list both
 * run over this table, so a test added here appears in both.
 */
const TESTS = [
  {
    field: 'GEOLOCATION',
    step: 'geolocation',
    title: 'diagnostic.page.geolocation',
    pictures: { ok: DIAGNOSTIC.GEOLOC_OK, ko: DIAGNOSTIC.GEOLOC_KO, toDo: DIAGNOSTIC.GEOLOC_TODO },
  },
  {
    field: 'CAMERA',
    step: 'camera',
    title: 'diagnostic.page.validation',
    pictures: { ok: DIAGNOSTIC.CAMERA_OK, ko: DIAGNOSTIC.CAMERA_KO, toDo: DIAGNOSTIC.CAMERA_TODO },
  },
] as const;

/** The tests that were done on this phone, and a button for each. */
@Component({
  selector: 'app-diagnostic',
  imports: [DiagnosticStepsComponent, DsButtonComponent, HeaderPageClassicComponent, IconComponent, IonContent, TranslatePipe],
  templateUrl: './diagnostic.page.html',
  styleUrl: './diagnostic.page.scss',
})
export class DiagnosticPage {
  private readonly state = inject(DiagnosticState);
  private readonly pages = inject(PagesService);
  private readonly statusbar = inject(StatusbarService);
  private readonly env = inject(EnvService);
  private readonly view = inject(ChangeDetectorRef);

  protected readonly iconEnum = IconEnum;
  protected readonly isSeveral = isSeveral;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_DIAGNOSTIC;
  protected readonly stepDiagnostic = signal<DiagnosticStep>(null);
  private readonly published = toSignal(this.state.getState());
  /**
   * Stands in until the record has been read, so the page first shows the tests as not done.
   */
  private readonly diagnostic = computed(() => this.published() ?? NOTHING_TESTED);
  private readonly states = computed(() => TESTS.map(({ field }) => this.diagnostic()[field].state));
  /**
   * Passed and failed both count as done. With a failed position test and an untouched camera
   * test, the states are false and null, giving 1 done and 1 to do.
   */
  protected readonly diagnosticDone = computed(() => this.states().filter((state) => typeof state === 'boolean').length);
  protected readonly diagnosticTodo = computed(() => this.states().filter((state) => state === null).length);
  protected readonly tests = computed(() =>
    TESTS.map(({ field, pictures, ...test }) => {
      const { state } = this.diagnostic()[field];
      // Null must be told apart from false: null is a test still to do, false one that failed.
      const look = state === null ? 'toDo' : state === true ? 'ok' : 'ko';
      return { ...test, look, picture: pictures[look], result: state === null ? '0 / 1' : '1 / 1' };
    }),
  );

  async ionViewWillEnter(): Promise<void> {
    // Set on each entry, not once in the constructor, since Ionic can keep a page alive and show
    // it again.
    this.stepDiagnostic.set(this.pages.enter(diagnosticLink).stepDiagnostic);
    this.state.setState(await this.state.read());
  }

  /** Ends the test: its camera must not stay on while another page shows. */
  ionViewWillLeave(): void {
    // Without a step the test component is destroyed, and its destroy hook stops the camera.
    this.stepDiagnostic.set(null);
    this.view.detectChanges(); // Ionic doesn't update a page that was left
  }

  protected changeStep(step: DiagnosticStep): void {
    this.stepDiagnostic.set(step);
    // Only a return to the list goes on from here, to restore the status bar of the app's
    // environment.
    if (step) return;
    const { statusBar, lightContent } = this.env.getEnv();
    this.statusbar.setStatusBar(statusBar, lightContent, true);
  }

  protected openStarterDiagnostic(): void {
    this.changeStep('geolocation-from-starter');
    // Colours for the running check; changeStep puts the usual ones back once the step is empty
    // again.
    this.statusbar.setStatusBar('#F3F6FF', false, true);
  }
}
