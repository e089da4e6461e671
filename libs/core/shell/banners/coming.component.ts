import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { GuardsCheckEnd, NavigationCancel, NavigationEnd, NavigationError, Router, type Event } from '@angular/router';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';

/**
 * Navigation events that begin and end the wait for a page's file. The guards run before: they may ask the passenger something.
 */
const STEPS = [GuardsCheckEnd, NavigationEnd, NavigationCancel, NavigationError];

/**
 * Loading bar at the top of the screen. On a slow connection it shows that the app has noticed a tap and is loading a page or
 * sheet.
 */
@Component({
  selector: 'app-coming',
  imports: [TranslatePipe],
  template: `
    @if (isWaiting()) {
      <div class="is-loading" role="progressbar" [attr.aria-label]="'other.loadData' | translate"></div>
    }
  `,
  styles: `
    div {
      position: absolute;
      inset: env(safe-area-inset-top) 0 auto;
      z-index: 30000;
      height: 5px;
      border-radius: 0;
      background: var(--yd-color-bar);
      pointer-events: none;
      animation: fade-in 200ms 250ms both;

      &::after {
        animation-duration: 2s;
      }
    }
  `,
})
export class ComingComponent {
  private readonly router = inject(Router);
  private readonly sheetIsComing = inject(ModalService).isComing;
  private readonly pageIsComing = toSignal(
    this.router.events.pipe(
      filter((event: Event) => STEPS.some((step) => event instanceof step)),
      map((event) => event instanceof GuardsCheckEnd && event.shouldActivate),
    ),
  );
  protected readonly isWaiting = computed(() => this.pageIsComing() || this.sheetIsComing());
}
