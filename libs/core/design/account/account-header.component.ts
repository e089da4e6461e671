import { Component, input } from '@angular/core';

/** The passenger's name on two lines. */
@Component({
  selector: 'app-ds-account-header',
  template: `
    @if (loading()) {
      <h1>
        <span>{{ firstText() }}</span>&ngsp;
        <span>{{ secondText() }}</span>
      </h1>
    } @else {
      <div class="is-loading"></div>
      <div class="is-loading second"></div>
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
    h1 {
      color: var(--yd-account-header);
      overflow-wrap: anywhere;
    }
    span {
      display: block;
    }
    .is-loading {
      width: 50%;
      height: 24px;
    }
    .second {
      width: 60%;
      margin-top: 5px;
    }
  `,
})
export class DsAccountHeaderComponent {
  readonly firstText = input<string | null>();
  readonly secondText = input<string | null>();
  /** True once the name is loaded, unlike what "loading" says. Until then two grey bars hold its place. */
  readonly loading = input<boolean | null>(false);
}
