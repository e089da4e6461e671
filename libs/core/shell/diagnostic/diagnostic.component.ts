/*
 * Runs the diagnostic inside a modal. The current step starts from the input and is then replaced
 * by whatever the steps component emits, with the picture step rendered here because the shared
 * steps don't include it.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { StatusbarService } from '@core/foundation/status-bar/statusbar.service';
import type { DiagnosticStep } from './diagnostic-record';
import { DiagnosticState } from './diagnostic-state.service';
import { DiagnosticStepsComponent } from './diagnostic-steps.component';
import { PictureComponent } from './steps/picture.component';

/** Leads through the check of the phone: position, then camera. */
@Component({
  selector: 'app-diagnostic',
  imports: [DiagnosticStepsComponent, ModalComponent, PictureComponent],
  template: `
    <app-modal class="diagnostic" [withIonContent]="false" [closeButton]="canClose()">
      <div class="steps">
        @if (current() === 'picture') {
          <app-picture step="picture" />
        } @else {
          <app-diagnostic-steps [step]="current()" (changeStep)="changeStep($event)" />
        }
      </div>
    </app-modal>
  `,
  styles: `
    .steps {
      display: flex;
      flex: 1 1 auto;
      flex-direction: column;
      overflow-y: auto;
    }
  `,
})
export class DiagnosticComponent {
  readonly stepDiagnostic = input<DiagnosticStep>();

  /**
   * Null, undefined and false all mean the beginning, hence || rather than ??.
   */
  protected readonly current = linkedSignal<DiagnosticStep>(() => this.stepDiagnostic() || 'starter');
  /**
   * The close button is offered only at these steps; during 'camera', for example, it is hidden.
   */
  protected readonly canClose = computed(() => ['starter', 'skipPicture'].includes(this.current() || 'starter'));

  constructor() {
    inject(StatusbarService).setStatusBar('#161b1f', true, false);
    // The result isn't needed here; the call makes sure that a record exists in storage.
    void inject(DiagnosticState).read();
  }

  protected changeStep(step: DiagnosticStep): void {
    // A test that ends without naming a next step leads back to the start.
    this.current.set(step || 'starter');
  }
}
