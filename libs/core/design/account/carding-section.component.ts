import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import { IconComponent } from '@core/design/icons/icon.component';
import type { AccountCardingEntry } from '@core/foundation/config/account-shortcuts';

/** A part of the account's home page: a title, which is a translation key, and shortcuts in rows of two. */
@Component({
  selector: 'app-ds-account-carding-section',
  imports: [DsSpinnerComponent, IconComponent, TranslatePipe],
  template: `
    @if (title(); as title) {
      <h2 [class.section-title]="underlined()">{{ title | translate }}</h2>
    }
    <div class="cards">
      @for (entry of cardingTabs(); track entry.id) {
        <button type="button" (click)="clickElement.emit(entry)">
          @if (entry === opening()) {
            <app-ds-spinner size="24px" />
          } @else {
            <app-icon [icon]="entry.icon" />
          }
          <span>{{ entry.text | translate }}</span>
          @if (entry === perch()) {
            <img alt="" [src]="img()" />
          }
        </button>
      }
    </div>
  `,
  styleUrl: './carding-section.component.scss',
  // Without this, a title="…" written in a template would also show as a tooltip.
  host: { '[attr.title]': 'null', '[style.background]': 'background()' },
})
export class DsAccountCardingSectionComponent {
  readonly title = input<string | null>();
  readonly cardingTabs = input<AccountCardingEntry[] | null>();
  readonly background = input<string | null>('var(--yd-back)');
  readonly underlined = input<boolean | null>(false);
  readonly img = input<string | null>();
  /** The shortcut whose page is being prepared. Shows a spinner. */
  readonly opening = input<AccountCardingEntry | null>();

  readonly clickElement = output<AccountCardingEntry>();

  /** The shortcut on whose edge the picture sits: the second one. Null if the list lacks the shortcut with the id 1. */
  protected readonly perch = computed(() => {
    const entries = this.cardingTabs() ?? [];
    const hasFirst = entries.some(({ id }) => id === 1);
    return this.img() && hasFirst ? (entries[1] ?? entries[0]) : null;
  });
}
