import { Component, computed, input, linkedSignal, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '@core/design/icons/icon.component';
import { PictureIconComponent } from '@core/design/icons/picture-icon.component';
import type { TabDefinition } from '@core/design/tabs/tab-definition';

const COLUMNS = 12;
const PER_ROW = 4;

/** Small filter cards, in rows of four. */
@Component({
  selector: 'app-ds-tabs-carding',
  imports: [IconComponent, PictureIconComponent, TranslatePipe],
  templateUrl: './tabs-carding.component.html',
  styleUrl: './tabs-carding.component.scss',
  host: {
    role: 'group',
    '[id]': 'id',
    '[class.auto]': 'sizeAuto()',
    '[class.padded]': 'padding()',
    '[style.--card]': 'backgroundColor()',
    '[style.--card-active]': 'backgroundColorActive()',
    '[style.--icon]': 'iconColor()',
    '[style.--icon-active]': 'activeIconColor()',
  },
})
export class DsTabsCardingComponent {
  readonly tabs = input<TabDefinition[] | null>([]);
  /** Whether the tabs have an `Icon`. Otherwise `icon` is the path of a picture. */
  readonly isFontAwesome = input<boolean | null>();
  /** Colour of a border around each card. */
  readonly border = input<string | null>();
  /** Whether a new list of tabs replaces the shown one. By default the first list stays. */
  readonly needUpdate = input<boolean | null>(false);
  readonly padding = input<boolean | null>();
  /** Whether each card is as wide as its text. */
  readonly sizeAuto = input<boolean | null>();
  /** Width of each card, in twelfths of the row. */
  readonly size = input<number | null>();
  readonly backgroundColor = input('var(--yd-filter-tabs-background)');
  readonly backgroundColorActive = input('var(--yd-filter-tabs-background-active)');
  readonly iconColor = input('var(--yd-filter-tabs-icon)');
  readonly activeIconColor = input('var(--yd-filter-tabs-active-icon)');

  readonly clickOnTab = output<TabDefinition[]>();

  protected readonly id = `filter-tab-${Math.floor(Math.random() * Date.now())}`;
  protected readonly localTabs = linkedSignal<TabDefinition[], TabDefinition[]>({
    source: () => this.tabs() ?? [],
    computation: (tabs, shown) => (shown?.value.length && !untracked(this.needUpdate) ? shown.value : tabs),
  });
  protected readonly activeItem = linkedSignal<TabDefinition[], TabDefinition | undefined>({
    source: this.localTabs,
    computation: (tabs, former) => former?.value ?? tabs.find(({ active }) => active),
  });
  protected readonly width = computed(() => {
    if (this.sizeAuto()) return null;
    const count = this.localTabs().length;
    const size = this.size() || (count >= PER_ROW ? COLUMNS / PER_ROW : Math.floor(COLUMNS / count));
    return (size / COLUMNS) * 100;
  });

  /** Chooses the tapped tab. A disabled tab isn't chosen, but `clickOnTab` emits for it too. */
  clickElement(id: TabDefinition['id']): void {
    const tabs = this.localTabs().map((tab) => ({ ...tab, active: tab.id === id }));
    const chosen = tabs.find(({ active }) => active);
    if (!chosen?.disabled) {
      this.activeItem.set(chosen);
      this.localTabs.set(tabs);
    }
    this.clickOnTab.emit(tabs);
  }

  protected asPicture({ icon }: TabDefinition): string | undefined {
    return typeof icon === 'string' ? icon : undefined;
  }
}
