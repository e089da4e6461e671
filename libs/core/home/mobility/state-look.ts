import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

interface StateLook {
  /** CSS class that sets the colours. */
  name: string;
  /** Icon for the state, so that it can be told without the colour. */
  mark: Icon;
}

const { FAR, FAS } = IconEnum;
const pending: StateLook = { name: 'pending', mark: FAR.faClock };

/** Class and icon for the state of a passenger's subscription to a mobility service. */
export const STATE_LOOKS: Record<ServiceSubscriptionState, StateLook> = {
  [ServiceSubscriptionState.DISABLED]: { name: 'locked', mark: FAS.faPlus },
  [ServiceSubscriptionState.IN_CHECK]: pending,
  [ServiceSubscriptionState.IN_PROGRESS]: pending,
  [ServiceSubscriptionState.ENABLED]: { name: 'available', mark: FAS.faCheck },
  [ServiceSubscriptionState.SUSPENDED]: { name: 'suspended', mark: FAS.faPause },
  [ServiceSubscriptionState.BLOCKED]: { name: 'banned', mark: FAS.faBan },
};
