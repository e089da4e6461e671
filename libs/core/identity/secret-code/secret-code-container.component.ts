/*
 * Draws one service's secret code by looking up the component that the service's module has
 * registered for this slot, and falls back to SecretCodeDefaultComponent if the lookup finds none.
 * The service and data inputs are handed on as signals, not as values.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import { fillSlot } from '@core/foundation/service-modules/fill-slot.base';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { SecretCodeDefaultComponent } from './secret-code-default.component';
import { SecretCodeHostDirective } from './secret-code-host.directive';

/** The passenger's code for a mobility service. The service's module draws it, if there is one. */
@Component({
  selector: 'app-secret-code-container',
  imports: [SecretCodeHostDirective],
  template: `<ng-template [appSecretCodeHost]="service()" [data]="data()" />`,
})
export class SecretCodeContainerComponent {
  private readonly modules = inject(SharedComponentService);
  private readonly anchor = viewChild.required(SecretCodeHostDirective);

  readonly service = input.required<{ id: string }>();
  readonly data = input<string | null>();

  constructor() {
    // A function, because the required input has no value yet while the constructor runs: reading
    // it here directly would throw.
    const findCode = () => this.modules.findComponent(this.service().id, SharedComponentSlot.SECRET_CODE_COMPONENT);
    fillSlot(this.anchor, () => findCode() ?? SecretCodeDefaultComponent, { service: this.service, data: this.data });
  }
}
