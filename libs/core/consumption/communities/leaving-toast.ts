import type { ZiboPictures } from '@core/foundation/pictures/zibo-images';
import { ToastType, type Toast } from '@core/foundation/toasts/toast';

export const TOLD = { time: 5000 } satisfies Partial<Toast>;

/** Returns the toast that asks for confirmation before somebody leaves a community or deletes it. */
export const askToLeave = (content: string, { ZIBO_ASK }: Pick<ZiboPictures, 'ZIBO_ASK'>, leave: () => void): Toast => ({
  id: 'community-remove-ask',
  type: ToastType.CONFIRM,
  image: ZIBO_ASK,
  time: 5000,
  content,
  actions: [{ text: 'other.no' }, { text: 'other.yes', callback: leave }],
});
