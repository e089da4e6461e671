import { pageLink } from '@core/foundation/navigation/page-link';

/** Why the passenger needs a card, if getting one is a step in the activation of a mobility service. */
export interface CardErrand {
  /** Id of the mobility service that is being activated. */
  activatingServiceId?: string;
  /** Whether the activation goes on when the passenger returns to the service. */
  openModalOnWayBack?: boolean;
}

export const cardsLink = pageLink<CardErrand>('/account/cards/list');
export const addCardLink = pageLink<CardErrand>('/account/cards/add');
export const linkCardLink = pageLink<CardErrand>('/account/cards/link');
/** The list of mobility services, where the activation goes on. */
export const servicesLink = pageLink<CardErrand>('/mobility/home');
