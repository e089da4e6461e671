import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Text on the home page about a meeting point nearby. */
@Component({
  selector: 'app-covoit-home-body',
  imports: [TranslatePipe],
  template: `<p>{{ 'covoit.meetingPoint' | translate }}</p>`,
  styles: `
    p {
      padding: var(--s4) var(--s16) var(--s16);
    }
  `,
})
export class CovoitHomeBodyComponent {}
