/*
 * Picks the component for the current step and passes the step that component asks for up to the
 * parent. It never changes the step itself, so nothing moves until the parent sets a new input
 * value. A step without a case here, such as 'picture' or null, renders nothing, which also
 * destroys the component shown before.
 */
import { Component, input, output } from '@angular/core';
import { CameraComponent } from './camera/camera.component';
import type { DiagnosticStep } from './diagnostic-record';
import { GeolocationComponent } from './position/geolocation.component';
import { PaymentStepComponent } from './steps/payment.component';
import { StarterComponent } from './steps/starter.component';
import { ThanksComponent } from './steps/thanks.component';

/** The steps that the page and the sheet of the diagnostic have in common. */
@Component({
  selector: 'app-diagnostic-steps',
  imports: [CameraComponent, GeolocationComponent, PaymentStepComponent, StarterComponent, ThanksComponent],
  template: `
    @switch (step()) {
      @case ('starter') {
        <app-starter [changeStep]="begin" />
      }
      @case ('geolocation') {
        <app-geolocation step="geolocation" (changeStep)="changeStep.emit($event)" />
      }
      @case ('geolocation-from-starter') {
        <app-geolocation step="geolocation-from-starter" (changeStep)="changeStep.emit($event)" />
      }
      @case ('camera') {
        <app-camera step="camera" (callbackChangeStep)="changeStep.emit($event)" />
      }
      @case ('thanks-good') {
        <app-thanks step="thanks-good" [callback]="go" />
      }
      @case ('thanks-fail') {
        <app-thanks step="thanks-fail" [callback]="go" />
      }
      @case ('payment') {
        <app-payment />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex: 1 0 auto;
      flex-direction: column;
    }
  `,
})
export class DiagnosticStepsComponent {
  readonly step = input<DiagnosticStep>();
  readonly changeStep = output<DiagnosticStep>();

  /**
   * An arrow function in a field, because the template hands it to the closing step as a callback
   * and it must keep its this.
   */
  protected readonly go = (step: DiagnosticStep): void => this.changeStep.emit(step);
  /**
   * The whole check begins with the position; this variant of the step makes the position test
   * continue with the camera.
   */
  protected readonly begin = (): void => this.go('geolocation-from-starter');
}
