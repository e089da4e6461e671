import type { Type } from '@angular/core';
import { sheet } from '@core/foundation/modals/sheet';

/** What the sheet of a service's module hands over when it closes; modules use either word. */
interface Activation {
  success?: boolean;
  activationSuccess?: boolean;
  activationFailed?: boolean;
}

interface ActivationGiven {
  service: { id: string };
  withFooter: boolean;
  onSuccessRoute: string;
}

/** A module's component tells nothing about its inputs here. */
export const activationSheet = (component: Type<unknown>) =>
  sheet<ActivationGiven, Activation>(async () => component as Type<never>, { cssClass: 'modal modal-service' });
