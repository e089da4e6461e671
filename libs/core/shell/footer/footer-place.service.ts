import { Service, signal } from '@angular/core';

/** Lets a page lower the tabs while the passenger scrolls down, and use their room. */
@Service()
export class FooterPlaceService {
  readonly isLowered = signal(false);
}
