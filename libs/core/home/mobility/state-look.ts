import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

interface StateLook {
  /** Of the style that gives the colour. */
  name: string;
  /** Says the same without the colour. */
  mark: Icon;
}

const { FAR, FAS } = IconEnum;
const pending: StateLook = { name: 'pending', mark: FAR.faClock };

/** How a mobility service stands with the passenger, the same on tabs, cards and in the tutorial. */
export const STATE_LOOKS: Record<ServiceSubscriptionState, StateLook> = {
  [ServiceSubscriptionState.DISABLED]: { name: 'locked', mark: FAS.faPlus },
  [ServiceSubscriptionState.IN_CHECK]: pending,
  [ServiceSubscriptionState.IN_PROGRESS]: pending,
  [ServiceSubscriptionState.ENABLED]: { name: 'available', mark: FAS.faCheck },
  [ServiceSubscriptionState.SUSPENDED]: { name: 'suspended', mark: FAS.faPause },
  [ServiceSubscriptionState.BLOCKED]: { name: 'banned', mark: FAS.faBan },
};
