import { Directive, inject, input, ViewContainerRef } from '@angular/core';

/** Marks the place where a service module draws the secret code. */
@Directive({ selector: '[appSecretCodeHost]' })
export class SecretCodeHostDirective {
  readonly service = input<{ id: string } | null | undefined>(undefined, { alias: 'appSecretCodeHost' });
  readonly data = input<string | null>();
  readonly viewContainerRef = inject(ViewContainerRef);
}
