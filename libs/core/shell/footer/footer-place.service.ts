import { Service, signal } from '@angular/core';

/** A page that is read downwards can lower the tabs, and has their room for itself. */
@Service()
export class FooterPlaceService {
  readonly isLowered = signal(false);
}
