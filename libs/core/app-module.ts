import type { Injector } from '@angular/core';

/** Reaches the root injector from places that injection doesn't, such as a method marker. */
export class AppModule {
  static injector: Injector;
}
