/*
 * Lists links to the demos and lets the reader switch the language of the texts. The links are
 * built from the same ids as the routes, so both sides stay in step as long as they share DEMOS.
 * The choice of language goes to the language service, not to this page, and therefore still holds
 * in the demo opened next.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { I18nService } from '@core/foundation/language/i18n.service';
import { IonContent } from '@ionic/angular/ion-content';
import { DEMOS } from './demos';

@Component({
  selector: 'app-demo-list',
  imports: [IonContent, RouterLink],
  template: `
    <ion-content>
      <div>
        <h1>Components</h1>
        <p>
          Texts in
          @for (code of languages; track code) {
            <button type="button" [attr.aria-pressed]="code === i18n.getLang().code" (click)="i18n.setLang(code)">
              {{ code }}
            </button>
          }
        </p>
        <ul>
          @for (demo of demos; track demo.id) {
            <li>
              <a [routerLink]="'/demo/' + demo.id">{{ demo.title }}</a>
            </li>
          }
        </ul>
      </div>
    </ion-content>
  `,
  styles: `
    div {
      max-width: 600px;
      margin: 0 auto;
      padding: 24px 16px;
    }
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
      border-radius: var(--yd-radius);
      background: var(--yd-white);
      box-shadow: var(--card-shadow);
    }
    li + li {
      border-top: 1px solid var(--line);
    }
    a {
      display: block;
      padding: 12px 16px;
      color: var(--yd-primary);
      font-weight: 700;
      text-decoration: none;
    }
    button {
      min-width: 44px;
      min-height: 44px;
      background: none;
      color: var(--yd-primary);
      font: inherit;
    }
    button[aria-pressed='true'] {
      font-weight: 900;
      text-decoration: underline;
    }
  `,
})
export class DemoListPage {
  /**
   * The template reads getLang() to mark the pressed button and calls setLang() on a click.
   */
  protected readonly i18n = inject(I18nService);
  /**
   * toSorted() returns a copy; sort() would reorder the shared DEMOS array itself.
   */
  protected readonly demos = DEMOS.toSorted((a, b) => a.title.localeCompare(b.title));
  /**
   * Compared as they are with getLang().code, so a code must be spelt exactly as there for its
   * button to be marked.
   */
  protected readonly languages = ['fr', 'frv', 'en'];
}
