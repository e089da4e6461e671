import { afterRenderEffect, Component, type ElementRef, input, output, viewChildren } from '@angular/core';
import { IconComponent } from '@core/design/icons/icon.component';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { TranslatePipe } from '@ngx-translate/core';

/** Buttons for the modes of travel, of which several can be active. Four stand side by side; a longer row can be swiped. */
@Component({
  selector: 'app-mode-tabs',
  imports: [IconComponent, TranslatePipe],
  template: `
    @for (tab of tabs(); track tab.id) {
      <button
        #button
        type="button"
        [class.active]="tab.active"
        [attr.aria-pressed]="tab.active"
        [attr.aria-disabled]="tab.disabled || null"
        [attr.aria-label]="tab.ariaLabel ? (tab.ariaLabel | translate) : null"
        (click)="picked.emit(tab)"
      >
        @if (tab.icon) {
          <app-icon [icon]="tab.icon" />
        } @else {
          {{ tab.text | translate }}
        }
      </button>
    }
  `,
  styleUrl: './mode-tabs.component.scss',
  host: { role: 'group', '[style.--shown]': 'tabs().length === 3 ? 3 : 4' },
})
export class ModeTabsComponent {
  readonly tabs = input.required<TabDefinition[]>();
  readonly picked = output<TabDefinition>();

  private readonly buttons = viewChildren<ElementRef<HTMLElement>>('button');

  constructor() {
    afterRenderEffect(() => {
      const active = this.tabs().findIndex((tab) => tab.active);
      this.buttons()[active]?.nativeElement.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'smooth' });
    });
  }
}
