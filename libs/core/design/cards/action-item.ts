import type { Icon } from '@core/design/icons/icon';

/** A button of an action row. */
export interface ActionItem {
  id?: string | number;
  /** An icon, or the path of a picture. */
  icon?: Icon | string | null;
  /** A translation key, or a finished text. */
  title: string;
  /** A translation key, or a finished text. */
  ariaLabel?: string;
  callback: () => unknown;
  /** Veiled. The callback still runs: it decides what a tap means then. */
  noClickable?: boolean;
}
