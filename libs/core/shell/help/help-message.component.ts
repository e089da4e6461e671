import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The contact form. */
@Component({
  selector: 'app-help-message',
  imports: [TranslatePipe],
  template: `<h1>{{ 'help.newRequest' | translate }}</h1>`,
})
export class HelpMessageComponent {
  /** The service that answers; the app's own people when there is none. */
  readonly service = input<string | null>();
}
