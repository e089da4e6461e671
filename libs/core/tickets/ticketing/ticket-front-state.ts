import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

export interface FrontState {
  state: 'notReady' | 'waitingValidation' | 'future' | 'offline' | 'invalid';
  icon: Icon;
  /** Translation key of the text on the stub. `text` is the key of the one below the ticket. */
  button: string;
  text?: string;
}

/** What the card of a ticket shows, by the ticket's state. */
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
  /** The ticket can't be used, but the passenger can send documents that change this. */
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

/** For a ticket that no document of the passenger can make valid. The text tells which rule it breaks. */
export const brokenBy = (rule: string): FrontState => ({
  state: 'invalid',
  icon: IconEnum.FAR.faCircleXmark,
  button: 'quenvo.core.shop.wallet.activate.actions.refused',
  text: REASONS[rule],
});
