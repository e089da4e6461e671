import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Icon } from '@core/design/icons/icon';
import { IconComponent } from '@core/design/icons/icon.component';
import { PictureIconComponent } from '@core/design/icons/picture-icon.component';
import type { ActionItem } from './action-item';

/** A card with a few actions side by side. */
@Component({
  selector: 'app-actions',
  imports: [IconComponent, PictureIconComponent, TranslatePipe],
  templateUrl: './actions.component.html',
  styleUrl: './actions.component.scss',
})
export class ActionsComponent {
  readonly listItems = input<ActionItem[] | null>([]);
  /** Whether the items have an `Icon`. Otherwise `icon` is the path of a picture. */
  readonly isFontAwesome = input<boolean | null>();
  protected readonly nbLinks = computed(() => Math.floor(100 / (this.listItems()?.length || 1)));

  protected asIcon(item: ActionItem): Icon | null {
    return item.icon ?? null;
  }

  protected asPicture(item: ActionItem): string | undefined {
    return typeof item.icon === 'string' ? item.icon : undefined;
  }
}
