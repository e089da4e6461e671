import { Service } from '@angular/core';
import { isStopAreaAccessible, isStopPointAccessible } from '@core/foundation/addresses/wheelchair-access';

/** Tells where a passenger in a wheelchair can get on. Waits for an edition to come. */
@Service()
export class PMRAccessService {
  readonly hasPMRAccessInStopPoint = isStopPointAccessible;
  readonly hasPMRAccessInStopArea = isStopAreaAccessible;
}
