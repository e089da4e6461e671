import { Component, computed, input } from '@angular/core';
import { NoDataComponent } from '@core/design/frames/no-data.component';
import type { Loaded, Paged } from '@core/foundation/loading/loaded.base';
import { LoadMoreComponent } from './load-more.component';

/**
 * Shows the state of `loaded` or `paged`: placeholders, then the rows, or the failure with a button. Its content are the rows.
 * Content with the attribute `places` replaces the grey placeholders, content with `empty` is shown for an empty list.
 *
 * Angular creates all of this content at once. Put whatever needs the value into `@if (thing.value(); as value)`.
 */
@Component({
  selector: 'app-loaded',
  imports: [LoadMoreComponent, NoDataComponent],
  template: `
    @if (hasValue()) {
      <div class="rows" [class.old]="of().isOld()" [attr.inert]="of().isOld() || null"><ng-content /></div>
      @if (isEmpty()) {
        <ng-content select="[empty]" />
      }
      @if (pages()?.hasMore()) {
        <app-load-more
          [isLoading]="of().state() === 'loading'"
          [hasFailed]="of().state() === 'failed'"
          (loadMore)="of().more()"
        />
      }
    } @else if (of().state() === 'failed') {
      <app-no-data text="other.checkConnection" action="other.retry" [heading]="failure()" (acted)="of().more()" />
    } @else if (of().state() === 'gone') {
      <app-no-data heading="other.noAccess" />
    } @else if (of().state() === 'loading') {
      <div aria-hidden="true">
        <ng-content select="[places]">
          @for (row of [1, 2, 3, 4, 5, 6]; track row) {
            <div class="place is-loading"></div>
          }
        </ng-content>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    /* The rows take over the display and gap properties that a screen sets on this element. */
    .rows {
      display: inherit;
      gap: inherit;
    }
    .old {
      opacity: 0.4;
    }
    .place {
      height: var(--place-height, 60px);
      margin-bottom: 12px;
      border-radius: var(--yd-radius);
    }
  `,
  host: { '[attr.aria-busy]': "of().state() === 'loading' || null" },
})
export class LoadedComponent {
  readonly of = input.required<Loaded<unknown> | Paged<unknown>>();
  /** Translation key of the heading after a failure. */
  readonly failure = input('other.notLoaded');

  protected readonly hasValue = computed(() => this.of().value() !== undefined);
  protected readonly pages = computed(() => {
    const source = this.of();
    return 'items' in source ? source : undefined;
  });
  protected readonly isEmpty = computed(() => {
    const pages = this.pages();
    const rows = pages ? pages.items() : this.of().value();
    return Array.isArray(rows) && !rows.length && !pages?.hasMore() && !this.of().isOld();
  });
}
