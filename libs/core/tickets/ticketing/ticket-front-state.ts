import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

export interface FrontState {
  state: 'notReady' | 'waitingValidation' | 'future' | 'offline' | 'invalid';
  icon: Icon;
  /** Translation keys: on the stub, and below the ticket. */
  button: string;
  text?: string;
}

/** What a ticket's card says of it. */
export const TicketFrontState = {
  NOT_READY: { state: 'notReady', icon: IconEnum.FAR.faClock, button: 'quenvo.core.shop.wallet.activate.actions.notReady' },
  WAITING_VALIDATION: {
    state: 'waitingValidation',
    icon: IconEnum.FAC.SWIPE,
    button: 'quenvo.core.shop.wallet.activate.actions.active',
  },
  FUTURE: {
    state: 'future',
    icon: IconEnum.FAR.faCalendarAlt,
    button: 'quenvo.core.shop.wallet.activate.actions.waitingActivation',
  },
  OFFLINE: { state: 'offline', icon: IconEnum.FAR.faClock, button: 'quenvo.core.shop.wallet.activate.actions.offline' },
  /** The passenger's documents can help. */
  INVALID: {
    state: 'invalid',
    icon: IconEnum.FAR.faIdCard,
    button: 'quenvo.core.shop.wallet.activate.actions.correction',
    text: 'quenvo.core.shop.wallet.activate.actions.pjMissing',
  },
} as const satisfies Record<string, FrontState>;

const REASONS: Partial<Record<string, string>> = {
  EnabledTicket: 'quenvo.core.shop.wallet.activate.errors.EnabledTicket',
  ValidDate: 'quenvo.core.shop.wallet.activate.errors.ValidDate',
  PassengerCount: 'quenvo.core.shop.wallet.activate.errors.PassengerCount',
  ValidationCount: 'quenvo.core.shop.wallet.activate.errors.ValidationCount',
};

/** Nothing that the passenger could send would help: the broken rule itself says why. */
export const brokenBy = (rule: string): FrontState => ({
  state: 'invalid',
  icon: IconEnum.FAR.faCircleXmark,
  button: 'quenvo.core.shop.wallet.activate.actions.refused',
  text: REASONS[rule],
});
