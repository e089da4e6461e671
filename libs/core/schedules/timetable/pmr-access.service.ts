import { Service } from '@angular/core';
import { isStopAreaAccessible, isStopPointAccessible } from '@core/foundation/addresses/wheelchair-access';

/** Tells whether a stop or platform is accessible by wheelchair. Kept for future editions; none uses it. */
@Service()
export class PMRAccessService {
  readonly hasPMRAccessInStopPoint = isStopPointAccessible;
  readonly hasPMRAccessInStopArea = isStopAreaAccessible;
}
