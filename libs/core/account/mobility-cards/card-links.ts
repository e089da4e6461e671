import { pageLink } from '@core/foundation/navigation/page-link';

/** Where the passenger comes from: a card may be one step of something else. */
export interface CardErrand {
  /** The mobility service that is being activated. */
  activatingServiceId?: string;
  /** Its activation goes on when the passenger is back. */
  openModalOnWayBack?: boolean;
}

export const cardsLink = pageLink<CardErrand>('/account/cards/list');
export const addCardLink = pageLink<CardErrand>('/account/cards/add');
export const linkCardLink = pageLink<CardErrand>('/account/cards/link');
/** The mobility services, with the one that is being activated. */
export const servicesLink = pageLink<CardErrand>('/mobility/home');
