import { Component, viewChild } from '@angular/core';
import { ConsumptionsComponent } from './consumptions.component';

/** The passenger's own uses. */
@Component({
  selector: 'app-consumption',
  imports: [ConsumptionsComponent],
  template: `<app-consumptions />`,
})
export class ConsumptionPage {
  private readonly consumptions = viewChild.required(ConsumptionsComponent);

  ionViewWillEnter(): void {
    this.consumptions().refresh();
  }
}
