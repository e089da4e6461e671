/*
 * Loads the class of a demo and renders it under a title and a link back to the list. The demo
 * arrives from the route as an input, the resource calls its load(), and the outlet creates the
 * class once it is there. Styles are not encapsulated, because the grid has to reach the demo's
 * host element and its sections, which belong to another component.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, input, resource, ViewEncapsulation } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import type { Demo } from './demos';

/** Shows one demo. Its sections stand below one another on a phone, side by side where there is room. */
@Component({
  selector: 'app-demo-frame',
  imports: [IonContent, NgComponentOutlet, RouterLink],
  template: `
    <ion-content>
      <div class="demo">
        <a routerLink="/">Components</a>
        <h1>{{ demo().title }}</h1>
        @if (component.hasValue()) {
          <ng-container *ngComponentOutlet="component.value()" />
        }
      </div>
    </ion-content>
  `,
  styles: `
    .demo {
      padding: 12px 16px 48px;

      > a {
        display: inline-block;
        padding: 12px 0;
        color: var(--yd-primary);
        font-size: var(--t14);
        font-weight: 700;
      }

      > h1 {
        margin: 0 0 12px;
        font-size: var(--t26);
        font-weight: 900;
      }

      > h1 + * {
        display: grid;
        grid-template-columns: repeat(auto-fill, minmax(min(340px, 100%), 1fr));
        gap: 24px 16px;

        > section {
          min-width: 0;

          > h2 {
            margin: 0 0 8px;
            color: var(--soft);
            font-size: var(--t14);
            font-weight: 400;
          }
        }
      }
    }
  `,
  encapsulation: ViewEncapsulation.None,
})
export class DemoFramePage {
  /**
   * Filled from the route's `data: { demo }`, so the router must bind route data to inputs;
   * reading it unset throws.
   */
  readonly demo = input.required<Demo>();
  /**
   * Loads again when the input changes. The template asks hasValue() first: while loading or after
   * a failure, only the link and the title show.
   */
  protected readonly component = resource({ params: () => this.demo(), loader: ({ params }) => params.load() });
}
