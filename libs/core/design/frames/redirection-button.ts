import type { Icon } from '@core/design/icons/icon';

/** An additional button above a sheet. */
export interface RedirectionButton {
  display: boolean;
  icon?: Icon;
  /** Translation key. */
  text?: string;
  callback?: () => void;
}
