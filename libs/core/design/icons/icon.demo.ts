/*
 * Lists the icons of the chosen groups with their names, to compare them at a glance. Groups made
 * of picture paths are left out, since `app-icon` would take a path for class names.
 */
import { Component } from '@angular/core';
import type { Icon } from './icon';
import { IconEnum } from './icon-enum';
import { IconComponent } from './icon.component';

const groups = ['FAR', 'FAS', 'FAL', 'FAC', 'SERVICES', 'MOBILITIES', 'NOTIFICATIONS', 'DOCUMENTS'] as const;

/**
 * Drops keys without an icon and nested tables such as `MULTINETWORK`, which has no `svg` of its
 * own. The check for null comes before `in`, which would throw on it.
 */
const isIcon = (value: unknown) => typeof value === 'string' || (typeof value === 'object' && !!value && 'svg' in value);

@Component({
  selector: 'app-icon-demo',
  imports: [IconComponent],
  template: `
    @for (group of groups; track group.name) {
      <section>
        <h2>{{ group.name }}</h2>
        <ul>
          @for (entry of group.icons; track entry.name) {
            <li><app-icon [icon]="entry.icon" />{{ entry.name }}</li>
          }
        </ul>
      </section>
    }
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(96px, 1fr));
      gap: 12px 8px;
      font-size: var(--t12);
      text-align: center;
      overflow-wrap: anywhere;
    }
    app-icon {
      display: block;
      margin-bottom: 4px;
      font-size: 24px;
    }
  `,
})
export class IconDemo {
  protected readonly groups = groups.map((name) => ({
    name,
    icons: Object.entries(IconEnum[name])
      .filter((entry): entry is [string, Icon] => isIcon(entry[1]))
      .map(([entry, icon]) => ({ name: entry, icon })),
  }));
}
