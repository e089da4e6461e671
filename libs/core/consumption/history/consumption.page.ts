/*
 * Wraps the list of uses as a page and refreshes it whenever the passenger sees the page again.
 */
import { Component, viewChild } from '@angular/core';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';
import { ConsumptionsComponent } from './consumptions.component';

/** The passenger's own uses. */
@Component({
  selector: 'app-consumption',
  imports: [ConsumptionsComponent],
  template: `<app-consumptions />`,
})
export class ConsumptionPage {
  private readonly consumptions = viewChild.required(ConsumptionsComponent);

  constructor() {
    // Read only inside the callback, since a required view child throws before the view exists.
    whenSeenAgain(() => this.consumptions().refresh());
  }
}
