import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';

/** The title of an account page or of a part of it, with an introduction and a link. All texts are translation keys. */
@Component({
  selector: 'app-ds-account-page-title',
  imports: [DsButtonLightComponent, TranslatePipe],
  template: `
    @if (title() || link()) {
      <div>
        @if (title(); as title) {
          <h2 [class.section-title]="underlined() !== false" [class.beside-link]="link()">{{ title | translate }}</h2>
        }
        @if (link(); as link) {
          <app-ds-button-light color="var(--yd-primary)" [text]="link | translate" (clickElement)="clickLink.emit()" />
        }
      </div>
    }
    <p>{{ text() ?? '' | translate }}</p>
  `,
  styles: `
    :host {
      display: block;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      align-items: baseline;
      justify-content: space-between;
      gap: 0 var(--s12);
    }
    .beside-link {
      max-width: 11.25rem;
    }
    p {
      margin: var(--s4) 0 15px;
      color: var(--soft);
    }
  `,
  // Without this, a title="…" written in a template would also show as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class DsAccountPageTitleComponent {
  readonly title = input<string | null>();
  readonly text = input<string | null>();
  readonly link = input<string | null>();
  readonly underlined = input<boolean | null>();

  readonly clickLink = output();
}
