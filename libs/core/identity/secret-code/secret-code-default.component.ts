import { Component, input } from '@angular/core';

/** Shown if no service module draws the secret code. */
@Component({
  selector: 'app-secret-code-default',
  template: `<p>
    (Secret code) Pas de module de service implémenté pour : <b>{{ service()?.id }}</b>
  </p>`,
})
export class SecretCodeDefaultComponent {
  readonly service = input<{ id: string } | null>();
  readonly data = input<string | null>();
}
