/*
 * Shows a picture whose file name contains the value from `getCryptoValue`, and loads that value
 * again when the one from `followToday` changes.
 */
import { Component, inject, resource } from '@angular/core';
import { followToday } from '@core/foundation/language/today.base';
import { UserService } from '@core/identity/user/user.service';

/** The picture of the day. It is the same on every phone, so that inspectors recognise it. */
@Component({
  selector: 'app-stamp-daily-code',
  template: `
    @if (day.hasValue()) {
      <img
        alt="yd-compost"
        aria-hidden="true"
        [src]="'libs/core/assets/images/stamp-daily-code/yd-compost-' + day.value() + '.svg'"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      width: 75px;
      aspect-ratio: 1;
      border-radius: 50%;
      background: var(--yd-sun, #ffc83d);
      outline: 2px dotted var(--yd-black);
      outline-offset: -9px;
      place-items: center;
    }
    img {
      width: 66.7%;
    }
  `,
})
export class StampDailyCodeComponent {
  private readonly users = inject(UserService);
  /**
   * The loader ignores the params, which only trigger a new load. While it runs, or after it has
   * failed, `hasValue` is false and the disc stays empty.
   */
  protected readonly day = resource({ params: followToday(), loader: () => this.users.getCryptoValue() });
}
