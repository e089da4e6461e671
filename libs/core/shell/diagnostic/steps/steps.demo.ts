/*
 * Shows three of the diagnostic steps below one another, outside the real flow. Only the
 * skip-picture step is wired to something here: its button raises a counter shown below it.
 */
import { Component, signal } from '@angular/core';
import { PaymentStepComponent } from './payment.component';
import { PictureComponent } from './picture.component';
import { SkipPictureComponent } from './skip-picture.component';

@Component({
  selector: 'app-diagnostic-steps-demo',
  imports: [PaymentStepComponent, PictureComponent, SkipPictureComponent],
  template: `
    <section>
      <h2>Picture</h2>
      <app-picture step="picture" />
    </section>
    <section>
      <h2>Picture put off</h2>
      <app-skip-picture [changePicture]="count" />
      <p>Asked for a picture: {{ asked() }}</p>
    </section>
    <section>
      <h2>Payment</h2>
      <app-payment />
    </section>
  `,
})
export class DiagnosticStepsDemo {
  protected readonly asked = signal(0);
  /**
   * An arrow function in a field keeps its "this" when the step calls it later as a plain
   * function.
   */
  protected readonly count = (): void => this.asked.update((times) => times + 1);
}
