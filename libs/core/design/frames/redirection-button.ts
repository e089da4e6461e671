import type { Icon } from '@core/design/icons/icon';

/** A further button above a sheet. */
export interface RedirectionButton {
  display: boolean;
  icon?: Icon;
  /** Translation key. */
  text?: string;
  callback?: () => void;
}
