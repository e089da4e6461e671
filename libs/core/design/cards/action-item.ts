import type { Icon } from '@core/design/icons/icon';

/** A button in `app-actions`. */
export interface ActionItem {
  id?: string | number;
  /** An icon, or the path of a picture. */
  icon?: Icon | string | null;
  /** A translation key, or a translated text. */
  title: string;
  /** A translation key, or a translated text. */
  ariaLabel?: string;
  callback: () => unknown;
  /** Whether the button is pale and announced as disabled. The callback runs all the same, and decides what the tap means. */
  noClickable?: boolean;
}
