import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { GuardsCheckEnd, NavigationCancel, NavigationEnd, NavigationError, Router, type Event } from '@angular/router';
import { ModalService } from '@core/foundation/modals/modal.service';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';

/** Between them only the page's file is waited for; the guards before may ask the passenger something. */
const STEPS = [GuardsCheckEnd, NavigationEnd, NavigationCancel, NavigationError];

/** On a slow line the file of a page or sheet takes its time: a tap that waits for one shows that it was felt. */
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
