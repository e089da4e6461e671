import type { ActionItem } from '@core/design/cards/action-item';
import { IconEnum } from '@core/design/icons/icon-enum';

/** The star in the row of actions of a stop or line. */
export const starAction = (isFavorite: boolean, callback: () => unknown): ActionItem => ({
  id: 'favorite',
  icon: isFavorite ? IconEnum.FAS.faStar : IconEnum.FAL.falStar,
  title: 'oneStop.favorites',
  ariaLabel: isFavorite ? 'aria.list.removeFavorite' : 'aria.list.addFavorite',
  callback,
});
