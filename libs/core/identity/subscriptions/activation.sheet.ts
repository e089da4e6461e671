import type { Type } from '@angular/core';
import { sheet } from '@core/foundation/modals/sheet';

/** The answer of a service module's sheet. Modules have different names for a success. */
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

/** Makes a sheet from a service module's component, whose inputs aren't known here. */
export const activationSheet = (component: Type<unknown>) =>
  sheet<ActivationGiven, Activation>(async () => component as Type<never>, { cssClass: 'modal modal-service' });
