import { Component } from '@angular/core';

/** Warns a tester that the app talks to the pre-production backend. */
@Component({
  selector: 'app-preprod-header',
  template: `<p>
    <span>PREPROD</span> • <span>PREPROD</span> • <span>PREPROD</span> • <span>PREPROD</span> • <span>PREPROD</span> •
  </p>`,
  styles: `
    :host {
      position: absolute;
      inset: 0 0 auto;
      z-index: 20;
      display: flex;
      align-items: flex-end;
      height: calc(20px + env(safe-area-inset-top));
      overflow: hidden;
      background: var(--yd-cards-background-color);
      color: var(--yd-white);
      font-size: 17px;
      font-weight: 700;
      line-height: 20px;
      pointer-events: none;
    }
    p {
      margin: 0 0 0 -40px;
      white-space: nowrap;
    }
    span {
      color: transparent;
      -webkit-text-stroke: 1px var(--yd-white);
    }
  `,
})
export class PreprodHeaderComponent {}
