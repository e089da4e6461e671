/*
 * Turns the configured table into the sections and entries that suit the current situation, and
 * follows a tapped entry. The sections are computed again when the situation or the table's signal
 * changes. Opening or closing a group changes the entry within the table itself, so the same table
 * is then set once more to bring about that new computation.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import type { MenuItem } from '@core/foundation/config/menu-items';
import { isInactive, shouldDisplayElement, type MenuSituation } from './menu-entry';
import { MenuNavigationService } from './menu-navigation.service';

/** The sections of the menu that come from the edition's configuration. */
@Component({
  selector: 'app-menu-sections',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './menu-sections.component.html',
  styleUrl: './menu-sections.component.scss',
})
export class MenuSectionsComponent {
  private readonly config = inject(ConfigService);
  private readonly navigation = inject(MenuNavigationService);
  private readonly browser = inject(BrowserService);

  readonly situation = input.required<MenuSituation>();

  protected readonly icons = IconEnum;
  protected readonly isUnderlined = this.config.getConfig('main.menu.titles_underlined');
  protected readonly isBold = this.config.getConfig('main.menu.subtitles_bold');
  /** The configuration's own table, not a copy: a group that the passenger closes stays closed for the whole run. */
  private readonly table = signal(this.config.getConfig('main.menu.items'), { equal: () => false });
  /**
   * A section is left out only because of its own `needLogin`. If all its entries are hidden, it
   * stays, with an empty `entries`.
   */
  protected readonly sections = computed(() =>
    this.table()
      .filter(({ needLogin }) => !needLogin || this.situation().isConnected)
      .map((section) => ({ title: section.title, entries: this.present(section.arrayElementsParent) })),
  );

  protected openSection(group: MenuItem): void {
    group.isOpen = !group.isOpen;
    // Sets the same array again. With the usual comparison the signal would see no change and
    // `sections` would keep the old `isOpen`; the `equal` that returns false makes it notify.
    this.table.set(this.table());
  }

  protected async follow(entry: MenuItem): Promise<void> {
    // The order decides if an entry has several targets: a modal goes before an outside link, and
    // both go before the entry's own page.
    if (entry.modal) await this.navigation.openModal(entry.modal);
    else if (entry.externalRedirect) this.browser.open(entry.externalRedirect);
    else await this.navigation.goToPage(entry, entry.title);
  }

  /**
   * Copies `isOpen` into a new object, with false for an entry that has never been opened. A
   * section without entries gives an empty list, and a group stays even if none of its children
   * may be shown.
   */
  private present(entries: MenuItem[] = []): { item: MenuItem; isOpen: boolean; isInactive: boolean; children: MenuItem[] }[] {
    return entries
      .filter((item) => shouldDisplayElement(item, this.situation()))
      .map((item) => ({
        item,
        isOpen: !!item.isOpen,
        isInactive: isInactive(item, this.situation()),
        children: (item.arrayElements ?? []).filter((child) => shouldDisplayElement(child, this.situation())),
      }));
  }

  /**
   * For children, which `present` returns as plain items without this flag.
   */
  protected isInactive(item: MenuItem): boolean {
    return isInactive(item, this.situation());
  }
}
