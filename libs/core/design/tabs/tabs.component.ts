import { Component, computed, type ElementRef, input, linkedSignal, output, viewChildren } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { PictureIconComponent } from '@core/design/icons/picture-icon.component';
import { LineBadgeComponent } from '@core/design/lines/line-badge.component';
import type { LineColors } from '@core/design/lines/line-colors';
import { moveFocus } from './move-focus';
import { activeId, type TabDefinition } from './tab-definition';

/** The bar of tabs at the top of a page. Each tap emits a new list of tabs. The given list is never changed. */
@Component({
  selector: 'app-ds-tabs',
  imports: [IconComponent, LineBadgeComponent, PictureIconComponent, TranslatePipe],
  templateUrl: './tabs.component.html',
  styleUrl: './tabs.component.scss',
  host: { '[class.with-band]': 'withRadius()' },
})
export class DsTabsComponent {
  readonly tabs = input.required<TabDefinition[]>();
  readonly textColor = input<string | null>();
  readonly iconSize = input<number | null>();
  /** Whether the lower end of the page's header is drawn behind the bar. */
  readonly withRadius = input<boolean | null>(false);
  /** The line whose directions are the tabs. */
  readonly line = input<LineColors | null>();
  /** Has no effect. Kept for future editions. */
  readonly service = input<unknown>();
  /** Has no effect. Kept for future editions. */
  readonly bottomBarDisable = input<boolean | null>();

  readonly clickOnTab = output<TabDefinition[]>();

  protected readonly current = linkedSignal(() => this.choose(this.tabs(), activeId(this.tabs())));
  protected readonly color = computed(() => this.textColor() || 'var(--yd-ds-tabs)');
  /** Index of the chosen tab. Without one, -1 moves the stroke below the tabs out of view. */
  protected readonly activeIndex = computed(() => this.current().findIndex(({ active }) => active));
  private readonly buttons = viewChildren<ElementRef<HTMLButtonElement>>('tab');

  updabeTab(id: TabDefinition['id'] | undefined): TabDefinition[] {
    const tabs = this.choose(this.current(), id);
    this.current.set(tabs);
    return tabs;
  }

  protected pick(tab: TabDefinition): void {
    if (!tab.active && !tab.disabled) this.clickOnTab.emit(this.updabeTab(tab.id));
  }

  protected followArrows(event: KeyboardEvent): void {
    moveFocus(
      event,
      this.buttons().map((button) => button.nativeElement),
    );
  }

  /** Returns the path if the icon is a picture. Other icons are class names or drawings. */
  protected pictureOf(icon: TabDefinition['icon']): string | null {
    return typeof icon === 'string' && icon.includes('/') ? icon : null;
  }

  protected iconOf(icon: TabDefinition['icon']): Icon | null {
    return icon && !this.pictureOf(icon) ? icon : null;
  }

  private choose(tabs: TabDefinition[], id: TabDefinition['id'] | undefined): TabDefinition[] {
    return tabs.map((tab) => ({ ...tab, active: tab.id === id }));
  }
}
