/*
 * Takes the passenger through the camera test: an introduction, the live preview, questions that
 * look for a cause, and finally the saved result. The inner step decides what shows, and the
 * answers gathered on the way are merged into the stored record by sendReport. Asking for
 * permission and starting the preview are both delayed work, so displayCamera and removeCamera
 * share an attempt number and a timer, with which leaving the test cancels whatever is still
 * pending.
 */
import { Component, DestroyRef, type ElementRef, inject, input, linkedSignal, output, signal, viewChild } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { CameraPermissionService } from '@core/foundation/device/camera-permission.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { DiagnosticStep } from '@core/shell/diagnostic/diagnostic-record';
import { ConsentComponent } from '@core/shell/diagnostic/steps/consent.component';
import { IntroComponent } from '@core/shell/diagnostic/steps/intro.component';
import { ScreenComponent } from '@core/shell/diagnostic/steps/screen.component';
import { testStep } from '@core/shell/diagnostic/test-step.base';
import { TranslatePipe } from '@ngx-translate/core';
import { CameraPreviewService } from './camera-preview.service';
import { QuestionComponent } from './question.component';

/** Time after which the area for the preview no longer moves. The preview is placed over it only once. */
const SETTLED_MS = 701;

/** Tests whether the phone's camera shows a picture, and looks for the reason if it doesn't. */
@Component({
  selector: 'app-camera',
  imports: [ConsentComponent, DsButtonComponent, IntroComponent, QuestionComponent, ScreenComponent, TranslatePipe],
  templateUrl: './camera.component.html',
  styleUrl: './camera.component.scss',
})
export class CameraComponent {
  private readonly permission = inject(CameraPermissionService);
  private readonly preview = inject(CameraPreviewService);
  private readonly toaster = inject(ToasterService);
  private readonly test = testStep('camera');
  private readonly area = viewChild<ElementRef<HTMLElement>>('area');

  readonly step = input<DiagnosticStep>('camera');
  readonly callbackChangeStep = output<DiagnosticStep>();

  protected readonly iconEnum = IconEnum;
  /**
   * Follows the step input but can be moved on locally; a new input value puts it back to that
   * step.
   */
  protected readonly innerStep = linkedSignal<DiagnosticStep | 'test-camera' | 'diagnostic' | 'notWorking' | 'sendReport'>(() =>
    this.step(),
  );
  protected readonly useData = signal(false);
  /** The passenger's answers, kept when they try again. */
  private answers: { acceptPermission?: boolean; hardwareIsGood?: boolean } = {};
  /**
   * Set from the moment a preview is scheduled until removeCamera clears it, so it also tells
   * whether there is anything to stop.
   */
  private timer?: ReturnType<typeof setTimeout>;
  /**
   * Raised by each new attempt and by each removal, which makes an older attempt recognisable as
   * outdated.
   */
  private attempt = 0;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.removeCamera());
  }

  protected async displayCamera(): Promise<void> {
    this.innerStep.set('test-camera');
    const attempt = ++this.attempt;
    const isGranted = await this.permission.ask().catch(() => false);
    // The test may have been left while the permission dialog was open. If attempt 1 is waiting
    // and removeCamera raises the number to 2, 1 no longer matches and no camera is started.
    if (attempt !== this.attempt) return;
    if (!isGranted) {
      this.toaster.enabled({ content: 'errors.picture.autorisationDenied' });
      await this.test.sheet.close();
      return;
    }
    this.timer = setTimeout(() => {
      const area = this.area()?.nativeElement;
      if (area) this.preview.start(area.getBoundingClientRect());
    }, SETTLED_MS);
  }

  protected cameraDiagnostic(): void {
    this.removeCamera();
    this.innerStep.set('diagnostic');
  }

  protected acceptPermission(acceptPermission: boolean): void {
    this.answers = { ...this.answers, acceptPermission };
    this.innerStep.set('notWorking');
  }

  protected checkHardware(hardwareIsGood: boolean): void {
    this.answers = { ...this.answers, hardwareIsGood };
    this.innerStep.set('sendReport');
  }

  protected readonly sendReport = busy(async (isPassed: boolean): Promise<void> => {
    this.removeCamera();
    this.test.tell(isPassed);
    if (!isPassed && this.useData()) this.test.report(this.answers);
    // Later spreads win: answers of this round replace stored ones, questions that weren't asked
    // keep their stored answer, and the state is always overwritten.
    await this.test.save((found) => ({ ...found, CAMERA: { ...found.CAMERA, ...this.answers, state: isPassed } }));
    // On the page an undefined step leads back to the list of tests; in the sheet a closing step
    // follows.
    if (this.test.isOnPage()) this.callbackChangeStep.emit(undefined);
    else this.callbackChangeStep.emit(isPassed ? 'thanks-good' : 'thanks-fail');
  });

  protected readonly doItLater = async (): Promise<void> => {
    if (this.test.isOnPage()) this.callbackChangeStep.emit(undefined);
    else await this.test.sheet.close();
  };

  /** Stops the preview, or cancels one that hasn't started yet. */
  private removeCamera(): void {
    this.attempt++;
    clearTimeout(this.timer);
    // The timer keeps its value after it has fired, so this covers a running preview as well as
    // one that was only scheduled.
    if (this.timer) this.preview.stop();
    this.timer = undefined;
  }
}
