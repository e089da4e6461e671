import { Component, input } from '@angular/core';
import { DsSpinnerComponent } from './ds-spinner.component';

/** The spinner for a whole page or card. In smaller places, give the element a width. */
@Component({
  selector: 'app-spinner',
  imports: [DsSpinnerComponent],
  template: `<app-ds-spinner [color]="color()" [background]="background()" size="100%" />`,
  styles: `
    :host {
      display: block;
      width: min(20vw, 90vh);
      margin-inline: auto;
      line-height: 0;
    }
  `,
})
export class SpinnerComponent {
  readonly color = input('var(--yd-primary)');
  readonly background = input('var(--yd-white)');
}
